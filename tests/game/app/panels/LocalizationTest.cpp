/*
 * Checks how LocalizationManager settles on a language, stores it and finds the words for a key.
 * With nothing stored the device's language decides; later the player's choice, made by a call or
 * through the drop-down, changes the words that are shown. Settings keeps 0 for Chinese and 1 for
 * English.
 */
#include "engine/assets/Assets.h"
#include "engine/gui/text/Text.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/System.h"
#include "game/app/panels/LocalizationManager.h"
#include "tests/game/GameTest.h"

class LocalizationTest : public GameTest
{
protected:
    LocalizationManager& languages = LocalizationManager::Instance();
};

TEST_F(LocalizationTest, BeginsWithTheDevicesLanguage)
{
    struct Case
    {
        const char* device;
        UseLanguage language;
        int stored;
    };
    // A device set to "ja" stands for those with a language the game does not offer: it gets
    // English, which is stored as 1.
    for (const Case& c : {Case{"zh", UseLanguage::Chinese, 0}, Case{"ja", UseLanguage::English, 1}}) {
        // The round before has stored its result; without it InIt has only the device to go by.
        Settings::get().remove("UseLanguage");
        System::get().setLanguage(c.device);
        languages.InIt();
        EXPECT_EQ(languages.useLanguage, c.language) << c.device;
        EXPECT_EQ(Settings::get().getInt("UseLanguage"), c.stored) << c.device;
    }
    System::get().setLanguage(DeviceLanguage());
}

TEST_F(LocalizationTest, EverythingFollowsThePlayersChoice)
{
    Start();
    Text& label = Object::create("Label", World::get().find("Canvas")).add<Text>();
    label.setKey("title");
    // A hidden label must follow too, or it would come up later with the words of the old
    // language.
    label.object().setActive(false);

    languages.OnclickChinaEnglish(UseLanguage::Chinese);
    EXPECT_EQ(label.text(), "小兵进行曲");
    EXPECT_EQ(languages.GetValue("time-hours", {"3"}), "3时");
    languages.OnclickChinaEnglish(UseLanguage::English);
    EXPECT_EQ(label.text(), "Tinkermarch");

    // What shows no words has no key; a key without words is a mistake.
    EXPECT_EQ(languages.GetValue(""), "");
    EXPECT_FALSE(languages.Has("no such key"));
    // The empty key and the question with Has log nothing, so the one error belongs to GetValue
    // below.
    expectErrors(1);
    EXPECT_EQ(languages.GetValue("no such key"), "");
    EXPECT_EQ(log::lastError(), "There is no text \"no such key\"");
}

TEST_F(LocalizationTest, ADropDownShowsAndChoosesTheLanguage)
{
    Start();
    const Template dropDown("Switchlanguage", R"(
        <Button name="Switchlanguage" box="100 100 400 100"> <dropdown/> <drop-down-manager/> <Text name="Text"/>
            <Object name="List" box="0 100 400 200">
                <Button name="Zh" box="0 0 400 100"> <Text name="Text" text="中文"/> </Button>
                <Button name="En" box="0 100 400 100"> <Text name="Text" text="English"/> </Button>
            </Object>
        </Button>)");
    Object& shown = dropDown.instantiate(World::get().find("Canvas"));
    // An instance may carry another name than its template, as the "(Clone)" in other paths shows;
    // the taps below need the plain one.
    shown.rename("Switchlanguage");
    step();
    EXPECT_EQ(sight::text(shown), "English");

    // English is shown at first, so beginning with Chinese makes both rounds a real change.
    for (const auto& [entry, language] :
         {std::pair("Zh", UseLanguage::Chinese), {"En", UseLanguage::English}}) {
        // The first tap opens the list, the second chooses from it.
        Tap("Canvas/Switchlanguage");
        Tap(std::string("Canvas/Switchlanguage/List/") + entry);
        EXPECT_EQ(languages.useLanguage, language);
        EXPECT_EQ(sight::text(shown), shown.get("List").get(entry).get<Text>("Text").text());
    }
}
