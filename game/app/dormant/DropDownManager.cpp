/*
 * Ties a drop-down to the language: a choice is looked up in the table and passed to the
 * LocalizationManager, and at the start the control is set to the current language.
 */
#include "game/app/dormant/DropDownManager.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/controls/Dropdown.h"
#include "game/app/panels/LocalizationManager.h"

// The place in this table is the drop-down's value, so its order has to match the control's
// options and the 0 and 1 in start.
static constexpr std::pair<UseLanguage, const char*> entries[] = {{UseLanguage::Chinese, "Chinese"},
                                                                  {UseLanguage::English, "English"}};

void DropDownManager::start()
{
    LocalizationManager& languages = LocalizationManager::Instance();
    Dropdown& dropDownObj = Canvas::get().object().get<Dropdown>("Switchlanguage");
    dropDownObj.onValueChanged = [&languages](size_t value) {
        // An option beyond the table changes nothing.
        if (value >= std::size(entries))
            return;
        const auto& [language, name] = entries[value];
        log::info(name);
        languages.OnclickChinaEnglish(language);
    };
    dropDownObj.setValue(languages.useLanguage == UseLanguage::Chinese ? 0 : 1);
}
