/*
 * Chooses the language, loads its table into dict and looks texts up there. InIt must run before
 * the first lookup; until then dict is empty and the language is English. A switch stores the
 * choice and runs InIt again, so the setting is the one source of the language.
 */
#include "game/app/panels/LocalizationManager.h"

#include <sstream>

#include "engine/assets/Bundle.h"
#include "engine/gui/text/Text.h"
#include "engine/platform/System.h"
#include "game/app/dormant/LocalizitionImage.h"

// The store counts the languages the other way round than the game does.
static const char* const languageKey = "UseLanguage";
static constexpr int storedChinese = 0;
static constexpr int storedEnglish = 1;

static void store(UseLanguage language)
{
    // Chinese is 1 in the enum but stored as 0, so a cast would swap the two.
    Settings::get().set(languageKey, language == UseLanguage::Chinese ? storedChinese : storedEnglish);
}

// A table has one line a text, so a text's own new lines are written as \n there.
static std::string withNewLines(std::string text)
{
    // The step of one passes the new line just put in, which takes the place of two characters.
    for (size_t at = 0; (at = text.find("\\n", at)) != std::string::npos; ++at)
        text.replace(at, 2, "\n");
    return text;
}

void LocalizationManager::InIt()
{
    // Only the first start asks the device; from then on the stored choice holds.
    if (!Settings::get().has(languageKey))
        store(System::get().language() == "zh" ? UseLanguage::Chinese : UseLanguage::English);
    const bool isChinese = Settings::get().getInt(languageKey) == storedChinese;
    useLanguage = isChinese ? UseLanguage::Chinese : UseLanguage::English;

    // On a switch, keys that the new table lacks would otherwise keep their text in the old
    // language.
    dict.clear();
    const auto table =
        AssetSource::get().file("resources", isChinese ? "language/Chinese" : "language/English");
    std::istringstream lines(table ? table->text : "");
    // Only the first equals sign divides: "a=b=c" gives the key "a" and the text "b=c". Lines
    // without one are skipped, and of a repeated key the last line counts.
    for (std::string line; std::getline(lines, line);)
        if (const size_t equals = line.find('='); equals != std::string::npos)
            dict[line.substr(0, equals)] = withNewLines(line.substr(equals + 1));
}

void LocalizationManager::OnclickChinaEnglish(UseLanguage language)
{
    store(language);
    InIt();
    for (Text* text : World::get().root().componentsBelow<Text>())
        text->translate();
    for (LocalizitionImage* image : World::get().root().componentsBelow<LocalizitionImage>())
        image->Translate();
    // Comes last, so that whoever listens already gets the new texts.
    Switched();
}

std::string LocalizationManager::GetValue(const std::string& key,
                                          std::initializer_list<std::string> values) const
{
    // What shows no words has no key.
    if (key.empty())
        return "";
    const auto row = dict.find(key);
    if (row == dict.end()) {
        log::error("There is no text \"" + key + "\"");
        return "";
    }

    std::string text = row->second;
    int number = 0;
    // "{0}/{1}" with "3" and "10" becomes "3/{1}", then "3/10". Stepping over the inserted value
    // keeps one that contains its own place from being replaced forever.
    for (const std::string& value : values) {
        const std::string place = "{" + std::to_string(number++) + "}";
        for (size_t at = 0; (at = text.find(place, at)) != std::string::npos; at += value.size())
            text.replace(at, place.size(), value);
    }
    return text;
}

std::string localText(const std::string& key, std::initializer_list<std::string> values)
{
    return LocalizationManager::Instance().GetValue(key, values);
}

bool hasLocalText(const std::string& key)
{
    return LocalizationManager::Instance().Has(key);
}

bool speaksChinese()
{
    return LocalizationManager::Instance().useLanguage == UseLanguage::Chinese;
}
