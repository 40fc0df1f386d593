/*
 * Times the banners of a battle and remembers in the settings which of them the player has had.
 * StartGame sets up timers for the new kinds and for the kind of level, and AnnounceAttack warns
 * of the first attack. The timers use this object and the battle, which must both still exist when
 * they fire.
 */
#include "game/enemy/LevelHints.h"

#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"

namespace {

constexpr float introduction = 4.5f;
// After that of a new kind of monsters.
constexpr float laterIntroduction = 7;

// New kinds of monsters come together with the same kind of troops. Swords need no introduction.
struct NewKind
{
    int kind;
    int level;
    const char* key;
};
constexpr NewKind newKinds[] = {
    {1, PlayerDate::mGameCreteLockList[2], "eArmyShooter"},
    {2, PlayerDate::mGameCreteLockList[3], "eArmyMaster"},
};
constexpr int firstSwords = PlayerDate::mGameCreteLockList[1];

bool isDue(const NewKind& row, int level)
{
    // True on exactly that level and only until the key is stored; a level further on no longer
    // brings the tip.
    return level == row.level && !Settings::get().has(row.key);
}

} // namespace

bool LevelHints::BringsNewKind(int level)
{
    return std::ranges::any_of(newKinds, [=](const NewKind& row) { return isDue(row, level); });
}

void LevelHints::StartGame(GameHint kindOfLevel)
{
    if (battle.level.number == firstSwords)
        battle.clock.After(introduction, [] { Settings::get().set("eArmySword", 1); });
    float wait = introduction;
    for (const NewKind& row : newKinds)
        if (isDue(row, battle.level.number)) {
            wait = laterIntroduction;
            // The key is stored together with showing the tip, so until then the kind still counts
            // as new. Holding the row by reference is fine because the table is static.
            battle.clock.After(introduction, [this, &row] {
                Settings::get().set(row.key, 1);
                battle.view.ShowNewTipsMonster(row.kind);
            });
        }
    // Comes at 4.5 seconds, or at 7 when a new kind was shown at 4.5, which leaves that tip 2.5
    // seconds.
    battle.clock.After(wait, [this, kindOfLevel] {
        // Not every banner has a key. In the first battle the key is stored although the banner is
        // not shown.
        if (const char* const key = Banner::Of(kindOfLevel).seenKey)
            Settings::get().set(key, 1);
        if (!TutorialProgress::isFirstBattle())
            battle.view.ShowHint(kindOfLevel);
    });
}

void LevelHints::AnnounceAttack()
{
    battle.view.CloseChat();
    // Leaving here keeps wasAnnounced false, so an attack that met an attacking player doesn't use
    // up the warning for a later one.
    if (wasAnnounced || !battle.IsEnd || battle.player.IsAttacking())
        return;
    wasAnnounced = true;
    if (!battle.Terms().HasBoss())
        battle.view.ShowHint(GameHint::eSneakAttack);
    // Only the ape-man comes that far.
    else if (battle.enemy.CountOf(ArmyType::eArmyBoss_xingxing_6) > 0)
        battle.view.ShowHint(GameHint::eBoss);
}
