/*
 * Checks which picture is put on an image for a level in the normal mode and for a chosen scene in
 * the endless one.
 */
#include "engine/gui/Image.h"
#include "game/app/ModeChoice.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/battle/field/SceneModeManager.h"
#include "tests/game/GameTest.h"

using BackdropTest = GameTest;

TEST_F(BackdropTest, ShowsTheSceneryOfTheLevel)
{
    Start();
    Image& image = Object::create("Backdrop", World::get().find("Canvas")).add<Image>();

    PanelBlurEffect::RenderChange(image, 10);
    ASSERT_TRUE(image.sprite());
    EXPECT_EQ(image.sprite()->name, "XuHua_1sp");
    PanelBlurEffect::RenderChange(image, 11);
    EXPECT_EQ(image.sprite()->name, "XuHua_2sp");
    ModeChoice::CurModeType = ModeType::endlessType;
    // In the endless mode the scene decides: level 11 now gives another picture than before.
    SceneModeManager::Instance().ChangeHallScene(1);
    PanelBlurEffect::RenderChange(image, 11);
    EXPECT_EQ(image.sprite()->name, "XuHua_nightsp");
    // The mode is shared by the whole program, so it is put back for the tests that follow.
    ModeChoice::CurModeType = ModeType::nomalType;
}
