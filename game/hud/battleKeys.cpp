/*
 * Turns the key presses of one tick into actions on the running battle. battleKeys looks up the
 * screen and its live battle and does nothing without both; then barKeys serves the two health
 * bars, and the remaining keys shake the camera or end the fight. Of the keys that decide the
 * battle, one at most takes effect per tick.
 */
#include "game/hud/battleKeys.h"

#include "engine/platform/Input.h"
#include "engine/scene/Object.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/ShakeCamera.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/MultiHpBar.h"
#include "game/hud/dormant/SlowHpBar.h"

// The bars answer only while they are shown.
static void barKeys(const Object& screen, const Input& input)
{
    if (auto& bar = screen.get<MultiHpBar>("Root_Top/Top/HpShow/hpBar"); bar.object().isActive()) {
        if (input.wasKeyPressed(Key::A))
            bar.Init(100, 450);
        if (input.wasKeyPressed(Key::R))
            bar.InitWithSub(100, 450, 40);
        if (input.wasKeyPressed(Key::S))
            bar.SubHp(460);
        if (input.wasKeyPressed(Key::D))
            bar.SubHp(30);
    }
    if (auto& bar = screen.get<SlowHpBar>("Root_Top/Top/SlowHp"); bar.object().isActive()) {
        if (input.wasKeyPressed(Key::Z))
            bar.Init(200, 200);
        if (input.wasKeyPressed(Key::X))
            bar.SubHp(40);
    }
}

void battleKeys()
{
    GUI_GamePanel* const screen = GUI_GamePanel::Get();
    ModeLogicBase* const battle = screen ? screen->LiveBattle() : nullptr;
    if (!battle)
        return;
    const Input& input = Input::get();
    barKeys(*screen->resource, input);
    if (input.wasKeyPressed(Key::N))
        ShakeCamera::Shake();

    // Z also reaches the slow bar in barKeys while that is shown. A winning key beats F in the
    // same tick, and O counts only without either.
    const bool wins = input.wasKeyPressed(Key::Space) || input.wasKeyPressed(Key::Z);
    if (wins || input.wasKeyPressed(Key::F)) {
        battle->Conclude(wins);
    } else if (input.wasKeyPressed(Key::O)) {
        battle->Lose(battle->enemy);
    }
}
