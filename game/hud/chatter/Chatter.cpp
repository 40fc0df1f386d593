/*
 * Picks the moments at which the player's troops speak and leaves the words to GameChatManager.
 * Small talk runs on a countdown in Run: when it ends, either a new one starts or a conversation,
 * and after a conversation GameChatManager::EndChat starts the next countdown. Orders, a victory
 * and taps on a fighter bring their lines by chance.
 */
#include "game/hud/chatter/Chatter.h"

#include "engine/platform/Input.h"
#include "engine/render/Camera.h"
#include "game/app/core/Global.h"
#include "game/battle/ModeLogicManager.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/CoinCounter.h"
#include "game/hud/chatter/GameChatManager.h"

namespace {

// Of the taps that were noticed, every so many may bring coins.
constexpr int tapsForCoins = 20;

// The upper bound of range is not drawn, so 10 hits for 0 to 9, ten times in a hundred.
bool chance(int percent)
{
    return Random::decoration().range(0, 100) < percent;
}

GameChatManager& chat()
{
    return GameChatManager::Instance();
}

// A new order: two of them may have a word to say about it, or all of them.
void comment(const Army& army, ChatType together, SoloChatType alone)
{
    Random& random = Random::decoration();
    const int draw = random.range(0, 100);
    // Draws of 90 to 99 (10 %) address the whole army, 71 to 89 (19 %) two picks, which may fall
    // on the same fighter. An empty army has nobody to pick.
    if (draw >= 90)
        chat().StartChat(together);
    else if (draw > 70 && !army.fighters.empty())
        for (int i = 0; i < 2; ++i)
            chat().StartSoloChat(*army.fighters[size_t(random.range(0, int(army.fighters.size())))], alone);
}

void standGuard(const Fighter& warrior)
{
    const int draw = Random::decoration().range(0, 100);
    if (draw > 90)
        chat().StartSoloChat(warrior, SoloChatType::SoloDef);
    else if (draw > 80)
        chat().StartChat(ChatType::eDef);
}

} // namespace

void Chatter::ReSetGame()
{
    isCurShowChat = chance(50);
    StartTimeChatShow();
}

void Chatter::ShowStateImg(bool)
{
    chat().CloseChat();
}

void Chatter::Run(float SecTime)
{
    UpdateShowChat(SecTime);
    if (!Input::get().wasPressed())
        return;
    if (const Fighter* const fighter = FighterAt(Input::get().pointer()); fighter && chance(10))
        Tapped(*fighter);
}

void Chatter::StartTimeChatShow()
{
    chanceIn = float(Random::decoration().range(10, 20));
}

void Chatter::UpdateShowChat(float SecTime)
{
    if (!isCurShowChat || !chanceIn || (*chanceIn -= SecTime) > 0)
        return;
    Random& random = Random::decoration();
    // With odds of 5 to 11 a try succeeds once in five to eleven times, and tries come 10 to 19
    // seconds apart.
    const int odds = random.range(5, 12);
    if (random.range(0, odds) != 0)
        return StartTimeChatShow();
    chanceIn.reset();
    chat().StartChat(ChatType::eNull);
}

void Chatter::StanceChosen(ArmyStateType stance)
{
    const Army& army = panel.LiveBattle()->player;
    // The army must still have its old stance here, or a new order would look like a repeated one.
    if (stance == army.armyStateType)
        return;
    if (stance == ArmyStateType::eAttack)
        return comment(army, ChatType::eAttack, SoloChatType::SoloAttack);
    if (army.fighters.empty())
        return;
    comment(army, ChatType::eRunAway, SoloChatType::RunAway);
    for (const auto& fighter : army.fighters)
        if (fighter->type == ArmyType::eArmySword_1)
            standGuard(*fighter);
}

void Chatter::Decided()
{
    ModeLogicBase& battle = *ModeLogicManager::Instance().mCurMode();
    if (!battle.isWon)
        return;
    battle.clock.After(0, [&battle] {
        for (const auto& fighter : battle.player.fighters)
            if (chance(10))
                chat().StartSoloChat(*fighter, SoloChatType::Win);
    });
}

const Fighter* Chatter::FighterAt(vec2 point) const
{
    static constexpr vec3 chest{0, 0.45f, 0};
    static constexpr float radius = 0.4f;
    const Ray ray = Camera::main()->ray(point);
    // The cross product gives the distance of the chest from the ray, as long as the direction has
    // length 1. The first fighter within 0.4 is taken, not the nearest.
    for (const auto& fighter : panel.LiveBattle()->player.fighters)
        if (length(cross(fighter->GetPos() + chest - ray.origin, ray.direction)) < radius)
            return fighter.get();
    return nullptr;
}

void Chatter::Tapped(const Fighter& fighter)
{
    chat().StartSoloChat(fighter, SoloChatType::Click);
    chat().clickNum += 1;
    // Counts 1 to 19 and then 0, so the twentieth noticed tap has a 40 % chance of coins.
    // ReSetGame does not clear it.
    On_clickNum = (On_clickNum + 1) % tapsForCoins;
    if (On_clickNum == 0 && chance(40))
        Playclick(fighter);
}

void Chatter::Playclick(const Fighter& fighter)
{
    const vec4 onCanvas(Global::ShowPos2DUI(fighter.GetPos()), 0, 1);
    panel.Part<CoinCounter>().FlyCoinsAnim("100", vec3(panel.resource->toWorld() * onCanvas));
}
