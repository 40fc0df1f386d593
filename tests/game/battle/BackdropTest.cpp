#include "engine/gui/Image.h"
#include "game/app/ModeChoice.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "tests/game/GameTest.h"

using BackdropTest = GameTest;

TEST_F(BackdropTest, ShowsTheSceneryThatThePlayerHasJustSeen)
{
    Start();
    PlayerDate::mPlayLevel = 11;
    Image& image = Object::create("Backdrop", World::get().find("Canvas")).add<Image>();

    PanelBlurEffect::RenderChange(image, true);
    ASSERT_TRUE(image.sprite());
    EXPECT_EQ(image.sprite()->name, "XuHua_1sp");
    PanelBlurEffect::RenderChange(image);
    EXPECT_EQ(image.sprite()->name, "XuHua_2sp");
    ModeChoice::CurModeType = ModeType::endlessType;
    SceneModeManager::Instance().ChangeHallScene(1);
    PanelBlurEffect::RenderChange(image);
    EXPECT_EQ(image.sprite()->name, "XuHua_nightsp");
    ModeChoice::CurModeType = ModeType::nomalType;
}
