#pragma once

#include <string>

#include "engine/core/Math.h"
#include "game/army/stage/FlyTxtType.h"
#include "game/army/stage/GameHint.h"

class Fighter;

// What a battle tells the screen on which it is played. Without a screen nobody listens, and the battle goes
// on in the same way.
class BattleView
{
public:
    virtual ~BattleView() = default;

    // --- numbers and words over the battlefield
    virtual void StartFlyTxt(engine::vec3, float /*num*/, FlyTxtType) {}
    virtual void StartFlyTxt1(engine::vec3, const std::string& /*text*/, engine::Colour) {}

    // --- the top bar and the recruit bar
    virtual void UpdateTxt_GoldCount(int /*gold*/, bool /*isPlayAnim*/) {}
    // Somebody joined or left the player's army.
    virtual void UpdateTxt_HeroCount() {}
    // Warriors, archers and mages on the field.
    virtual void UpdateGameIconArmyCount(int, int, int) {}

    // --- what is going on
    // One of the player's troops has something to say.
    virtual void StartSoundChat(Fighter&) {}
    // One of them has lost his courage.
    virtual void RunsAway(Fighter&) {}
    // The enemy attacks: no time for talk.
    virtual void CloseChat() {}
    // Late in the battle he has called for help.
    virtual void EnemyConvenes() {}
    virtual void ShowHint(GameHint) {}
    // The raid that eAttackTowerTips warned of is over.
    virtual void CloseRaidHint() {}
    // The first archers or mages of the enemy.
    virtual void ShowNewTipsMonster(int /*kind*/) {}
    // A wave of a defence level begins, from 1.
    virtual void LoadProgress(int /*step*/) {}
    // A boss is there: the key of his name, the lines of his health bar and his health. Damage to him.
    virtual void InitBossHp(const char*, int, float) {}
    virtual void UpdateBossHpShow(float) {}

    // --- the end
    // It is too late to ask the player anything.
    virtual void WithdrawOffers() {}
    // A headquarters has taken its last hit, or the last wave is beaten.
    virtual void Decided() {}
    // The controls make room for what there is to see.
    virtual void HideControls() {}
    // It has fallen. The screen offers a relive or shows the result, and then ends the battle.
    virtual void EndGame(bool /*isSucceed*/) {}
};
