#include "game/enemy/LevelHints.h"

#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/levels/LevelMessage.h"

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

bool isDue(const NewKind& row)
{
    return PlayerDate::mPlayLevel == row.level && !Settings::get().has(row.key);
}

// The banner that opens a level, and the key that tells that the player has seen one of its kind.
struct Introduction
{
    GameHint hint;
    const char* key;
};

Introduction introductionOf(LevelAttackType type)
{
    switch (type) {
    case LevelAttackType::LevelAwave:
        return {GameHint::eGeneralPlayIntrod, "eAwaveLevel"};
    case LevelAttackType::LevelDefemd:
        return {GameHint::eDenfenPlayIntrod, "eDefemdLevel"};
    case LevelAttackType::LevelBoss:
        return {GameHint::eBossPlayIntrod, "eBossLevel"};
    default:
        return {GameHint::eNomalPlayIntrod, "eNomalLevel"};
    }
}

} // namespace

bool LevelHints::BringsNewKind()
{
    return std::ranges::any_of(newKinds, isDue);
}

void LevelHints::StartGame()
{
    if (PlayerDate::mPlayLevel == firstSwords)
        battle.clock.After(introduction, [] { Settings::get().set("eArmySword", 1); });
    float wait = introduction;
    for (const NewKind& row : newKinds)
        if (isDue(row)) {
            wait = laterIntroduction;
            battle.clock.After(introduction, [this, &row] {
                Settings::get().set(row.key, 1);
                battle.view.ShowNewTipsMonster(row.kind);
            });
        }
    battle.clock.After(wait, [this] {
        const auto [hint, key] = introductionOf(LevelMessage::Instance().mAttacktype);
        Settings::get().set(key, 1);
        if (hint != GameHint::eNomalPlayIntrod || !TutorialProgress::isFirstBattle())
            battle.view.ShowHint(hint);
    });
}

void LevelHints::AnnounceAttack()
{
    battle.view.CloseChat();
    if (wasAnnounced || !battle.IsEnd || battle.player.IsAttacking())
        return;
    wasAnnounced = true;
    if (LevelMessage::Instance().mAttacktype != LevelAttackType::LevelBoss)
        battle.view.ShowHint(GameHint::eSneakAttack);
    // Only the ape-man comes that far.
    else if (battle.enemy.CountOf(ArmyType::eArmyBoss_xingxing_6) > 0)
        battle.view.ShowHint(GameHint::eBoss);
}
