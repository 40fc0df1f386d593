/*
 * Gathers the slots, the army levels and the boosts' remaining seconds into one JSON object, or
 * gives null while there is no profile.
 */
#include "game/merge/boardState.h"

#include "game/app/core/Utils.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"

GameState::Json boardState()
{
    // The loader has not read the profile yet.
    if (!Utils::Instance())
        return nullptr;

    GameState::Json slots = GameState::Json::array();
    int cards = 0;
    for (const BoardCard& card : BoardCards::cards) {
        // A card of kind 2 at level 7 becomes "2_7". An empty slot stays in the list as an empty
        // string, so that positions still match the board.
        slots.push_back(card.IsEmpty() ? "" : std::to_string(card.kind) + "_" + std::to_string(card.level));
        cards += card.IsEmpty() ? 0 : 1;
    }
    // The seconds are read from the stored settings, under the same keys that the two boosts count
    // with.
    const Settings& settings = Settings::get();
    return {{"slots", slots},
            {"cards", cards},
            {"minerLevel", ArmyLevels::Of(0)},
            {"warriorLevel", ArmyLevels::Of(1)},
            {"archerLevel", ArmyLevels::Of(2)},
            {"mageLevel", ArmyLevels::Of(3)},
            {"buyLevel", CardLevels::spawnBtnLevel()},
            {"autoSeconds", settings.getInt("autoCoinsComposite")},
            {"incomeSeconds", settings.getInt("doubleCoinsTimer")}};
}
