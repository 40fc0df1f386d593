#pragma once

#include <optional>
#include <vector>

#include "game/app/panels/UIBase.h"
#include "game/hud/chatter/GameChatSoloItem.h"
#include "game/hud/dormant/ChatRows.h"

// What the troops say, behind all other panels: one bubble of faces, two of words, and the rows of a
// conversation. Whoever finds no bubble free keeps silent.
class GUI_ChatPanel : public UIBase
{
public:
    void Init() override;
    void Run(float SecTime) override;

    void ShowChatSoundItem(const Fighter& player);
    // A bubble of words is free, and he has none yet.
    bool CheckShowSoloChat(const Fighter& player) const;
    void ShowChatSoloItem(const Fighter& player, const std::string& text);
    // With a bubble.
    bool Covers(const engine::Box2& place) const;
    ChatRows& Rows() { return *rows; }

    void CloseChat();

private:
    // The first is that of the faces.
    std::vector<GameChatSoloItem> bubbles;
    std::optional<ChatRows> rows;
};
