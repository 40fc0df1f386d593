/*
 * Shows an image whose key picks a sprite from the list of the current language. Keys count from
 * 0, so 1 is the second name.
 */
#include "game/app/panels/LocalizationManager.h"
#include "tests/game/ui/UiTest.h"

using LocalizitionImageTest = UiTest;

TEST_F(LocalizitionImageTest, FollowsTheLanguage)
{
    LocalizationManager::Instance().OnclickChinaEnglish(UseLanguage::Chinese);
    const Image& image = Show("<resource-manager chinese='coin gear' english='coin globe'/>"
                              "<Object name='Sign'> <image/> <localizition-image key='1'/> </Object>")
                             .get<Image>("Sign");
    // The first sprite is checked after a step, whereas a later change of language shows at once.
    step();
    ASSERT_TRUE(image.sprite());
    EXPECT_EQ(image.sprite()->name, "gearsp");
    LocalizationManager::Instance().OnclickChinaEnglish(UseLanguage::English);
    EXPECT_EQ(image.sprite()->name, "globesp");
}
