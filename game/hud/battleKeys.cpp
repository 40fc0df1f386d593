#include "game/hud/battleKeys.h"

#include "engine/platform/Input.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/camera/ShakeCamera.h"
#include "game/hud/GUI_GamePanel.h"

static void bossBarKeys(GUI_GamePanel& screen, const Input& input)
{
    static constexpr std::pair<Key, float> hits[] = {{Key::A, 0}, {Key::S, 460}, {Key::D, 30}, {Key::R, 40}};
    if (input.wasKeyPressed(Key::A) || input.wasKeyPressed(Key::R))
        screen.InitBossHp("boss-ape", 5, 450);
    for (const auto& [key, damage] : hits)
        if (input.wasKeyPressed(key))
            screen.UpdateBossHpShow(damage);
}

void battleKeys()
{
    GUI_GamePanel* const screen = GUI_GamePanel::Get();
    ModeLogicBase* const battle = screen ? screen->LiveBattle() : nullptr;
    if (!battle)
        return;
    const Input& input = Input::get();
    bossBarKeys(*screen, input);
    if (input.wasKeyPressed(Key::N))
        ShakeCamera::Shake();

    const bool wins = input.wasKeyPressed(Key::Space) || input.wasKeyPressed(Key::Z);
    if (wins || input.wasKeyPressed(Key::F)) {
        battle->IsEnd = false;
        battle->isWon = wins;
        screen->EndGame(wins);
    } else if (input.wasKeyPressed(Key::O)) {
        battle->Lose(battle->enemy);
    }
}
