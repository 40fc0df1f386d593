#include "engine/gui/Text.h"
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
    for (const Case& c : {Case{"zh", UseLanguage::Chinese, 0}, Case{"ja", UseLanguage::English, 1}}) {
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
    label.object().setActive(false);

    languages.OnclickChinaEnglish(UseLanguage::Chinese);
    EXPECT_EQ(label.text(), "小兵进行曲");
    EXPECT_EQ(languages.GetValue("time-hours", {"3"}), "3时");
    languages.OnclickChinaEnglish(UseLanguage::English);
    EXPECT_EQ(label.text(), "Tinkermarch");
    EXPECT_EQ(languages.GetValue("no such key"), "");
}
