/*
 * Owns the speech bubbles and conversation rows and decides whether a fighter gets a bubble. Init
 * must come first, since it creates what the other methods use. Each bubble that is shown receives
 * the whole list as its neighbours, and Run lets them age and follow their fighters.
 */
#include "game/hud/chatter/GUI_ChatPanel.h"

#include <algorithm>

#include "game/army/Fighter.h"

void GUI_ChatPanel::Init()
{
    // The order counts: index 0 is for faces, the rest for words. The list must not grow later,
    // because shown bubbles keep a span of it.
    for (const char* const path : {"SoundChat", "SoloChat[0]", "SoloChat[1]"})
        bubbles.emplace_back(resource->get(path));
    rows.emplace(resource->get("ChatList/Content"));
}

void GUI_ChatPanel::Run(float SecTime)
{
    for (GameChatSoloItem& bubble : bubbles)
        bubble.Run(SecTime);
}

void GUI_ChatPanel::ShowChatSoundItem(const Fighter& player)
{
    // By ArmyType.
    static const std::string faces[] = {"em1", "em5", "em7", "em2"};
    if (bubbles.front().mIsShow() || size_t(player.type) >= std::size(faces))
        return;
    const std::string face = "<sprite=" + faces[size_t(player.type)] + ",2>";
    bubbles.front().Show(player, face + " " + face + " " + face, bubbles);
}

bool GUI_ChatPanel::CheckShowSoloChat(const Fighter& player) const
{
    const auto words = std::span(bubbles).subspan(1);
    return !std::ranges::all_of(words, &GameChatSoloItem::mIsShow) &&
           std::ranges::none_of(words, [&](const GameChatSoloItem& bubble) { return bubble.IsOver(player); });
}

void GUI_ChatPanel::ShowChatSoloItem(const Fighter& player, const std::string& text)
{
    // The check has made sure that a hidden bubble exists, so find does not return the end.
    if (CheckShowSoloChat(player))
        std::ranges::find(bubbles.begin() + 1, bubbles.end(), false, &GameChatSoloItem::mIsShow)
            ->Show(player, text, bubbles);
}

bool GUI_ChatPanel::Covers(const Box2& place) const
{
    return std::ranges::any_of(bubbles, [&](const GameChatSoloItem& bubble) { return bubble.Covers(place); });
}

void GUI_ChatPanel::CloseChat()
{
    rows->Close();
    for (GameChatSoloItem& bubble : bubbles)
        bubble.HideItem();
}
