/*
 * Draws the player's level among its neighbours and moves the row by one place after a battle.
 * UpdateLevelInfo takes a snapshot of the level, the mode and the bosses, and runStops turns it
 * into the four stops drawn on Item0 to Item3. Slide then plays the move for that snapshot and,
 * when the clip is over, updates again with Move::None. It has to follow an update with Forward or
 * Back, or it does nothing.
 */
#include "game/hub/levels/LevelRun.h"

#include "engine/anim/Animator.h"
#include "engine/gui/text/Text.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/ui/showSprite.h"

static void draw(Object& item, const RunStop& stop)
{
    const bool hasIcon = stop.icon != RunStop::Icon::None;
    const bool isBoss = stop.icon == RunStop::Icon::Boss;
    // A stop with neither icon nor number is hidden, such as the left neighbour of level 1.
    item.setActive(hasIcon || stop.level > 0);
    item.get<Text>("txt_level").setText(hasIcon ? "" : std::to_string(stop.level));

    Object& icon = item.get("txt_level/level_award");
    icon.setActive(hasIcon);
    showSprite(icon, isBoss ? "level_boss" : "level_award");
    item.get<Animator>("").play(!hasIcon ? "normal" : isBoss ? "boss" : "chibang");
}

void LevelRun::UpdateLevelInfo(Move move)
{
    // A slide that is still waiting to end would otherwise replace the new state with one at rest.
    CoroutineHelper::Stop(*this);
    const auto [isBoss, isBossNext] = LevelIncreNumManager::Instance().GetIsBossLevel();
    state = {.level = PlayerDate::mPlayLevel,
             .isSliding = move != Move::None,
             .isWon = move == Move::Forward,
             .isRewardMode = ModeChoice::CurModeType == ModeType::rewardType,
             .isBoss = isBoss,
             .isBossNext = isBossNext};
    UpdateLevelItem();
}

void LevelRun::UpdateLevelItem() const
{
    const auto stops = runStops(state);
    for (size_t i = 0; i < stops.size(); ++i)
        draw(Root_Level.get("Item" + std::to_string(i)), stops[i]);
    Root_Level.get("Btn_Left").setActive(state.level > 1);
    Root_Level.get<Animator>("").play("normal");
}

void LevelRun::Slide()
{
    if (!state.isSliding)
        return;
    Animator& Anim_Level = Root_Level.get<Animator>("");
    Anim_Level.play(state.isWon ? "RightAnim" : "LeftAnim");
    // Where the slide ends, it looks just as the run does at rest.
    CoroutineHelper::DelayRunByTime(
        Anim_Level.clip()->seconds, [this] { UpdateLevelInfo(Move::None); }, this);
}
