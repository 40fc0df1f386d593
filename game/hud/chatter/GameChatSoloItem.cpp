/*
 * Keeps one speech bubble above a fighter. Show starts it; Run then counts its time down, moves it
 * along and hides it when the time is up or the fighter is gone or dead. If other bubbles are up,
 * it stays invisible for 0.1 seconds, after which MakeRoom lifts it clear of them. mIsShow
 * therefore tells that it is in use, not that it can be seen.
 */
#include "game/hud/chatter/GameChatSoloItem.h"

#include <algorithm>

#include "engine/gui/text/Text.h"
#include "engine/render/Camera.h"
#include "game/app/core/Global.h"
#include "game/army/Fighter.h"
#include "game/ui/places/Glove.h"
#include "game/ui/places/MessagePlace.h"
#include "game/ui/places/standingBox.h"

static constexpr float staysFor = 5;
static constexpr float makesRoomAfter = 0.1f;
static constexpr float overFeet = 100;
static constexpr float lineSpace = 10;
// Counters, bars and goals are above.
static constexpr float highest = 370;

void GameChatSoloItem::Show(const Fighter& player, const std::string& text,
                            std::span<const GameChatSoloItem> others)
{
    // Must come before shownFor is set: this bubble is itself among the others and would find
    // itself shown.
    waitsFor = std::ranges::any_of(others, &GameChatSoloItem::mIsShow) ? makesRoomAfter : 0;
    neighbours = others;
    _playBase = &player;
    shownFor = staysFor;
    lift = 0;
    bubble.get<Text>("Text").setText(text);
    FollowPlayer();
}

void GameChatSoloItem::HideItem()
{
    // Otherwise IsOver would still name him, and the panel would refuse him new words.
    _playBase = nullptr;
    shownFor = 0;
    bubble.setActive(false);
}

void GameChatSoloItem::Run(float SecTime)
{
    if (!mIsShow())
        return;
    shownFor -= SecTime;
    if (shownFor <= 0 || !_playBase || !_playBase->IsAlive())
        return HideItem();
    if (waitsFor > 0 && (waitsFor -= SecTime) <= 0)
        MakeRoom();
    FollowPlayer();
}

bool GameChatSoloItem::Covers(const Box2& place) const
{
    return bubble.isActive() && touch(standingBox(bubble), place);
}

void GameChatSoloItem::FollowPlayer()
{
    const vec3 feet = _playBase->GetPos();
    bubble.setAnchoredPosition(Global::ShowPos2DUI(feet) + vec2(0, overFeet + lift));
    // The camera may have left him behind, and whatever helps the player is more important.
    const Box2 place = standingBox(bubble);
    bubble.setActive(waitsFor <= 0 && Camera::main()->canvasPoint(feet) && place.min.y > highest &&
                     !MessagePlace::IsTaken(place, bubble) && !Glove::IsTaken(place));
}

Box2 GameChatSoloItem::Place() const
{
    const vec2 pivot = bubble.anchoredPosition();
    return {pivot + bubble.box().min, pivot + bubble.box().max};
}

// Above one of them it may meet the next.
void GameChatSoloItem::MakeRoom()
{
    for (size_t round = 0; round < neighbours.size(); ++round)
        for (const GameChatSoloItem& other : neighbours)
            if (&other != this && other.mIsShow() && touch(Place(), other.Place())) {
                // With its lower edge at 500 and the other's upper edge at 560 it rises by 560 +
                // 10 - 500 = 70. FollowPlayer then moves it, so that the next test uses the new
                // place.
                lift += other.Place().max.y + lineSpace - Place().min.y;
                FollowPlayer();
            }
}
