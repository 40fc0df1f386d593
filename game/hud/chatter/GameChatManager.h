#pragma once

#include <array>
#include <functional>

#include "game/app/core/Single.h"
#include "game/hud/chatter/ChatType.h"
#include "game/hud/chatter/SoloChatType.h"
#include "game/hud/dormant/ChatInfoManager.h"

class Fighter;
class GUI_ChatPanel;

// Lets the player's troops show how they feel. In play they do so in faces only: they have words too, but
// keep them to themselves until somebody sets isTalkative.
class GameChatManager : public Single<GameChatManager>
{
public:
    // Three faces over a fighter. The first request of a run only prepares the panel.
    void StartSoundChat(const Fighter& player);
    // A conversation about that, or with eNull about the level.
    void StartChat(ChatType type);
    // One that interrupts the others, in quick lines.
    void StartSpecialChat();
    void StartSoloChat(const Fighter& player, SoloChatType type);
    // Everybody falls silent.
    void CloseChat();
    // A bubble can be seen there.
    static bool IsTaken(const engine::Box2& place);

    bool isTalkative = false;
    // Taps that the troops have taken notice of in this run. They lose patience.
    int clickNum = 0;

private:
    // Seconds between the lines of a conversation, and after its last.
    struct Pace
    {
        float least;
        float most;
        float last;
    };

    // Nothing until it is prepared.
    static GUI_ChatPanel* Panel();
    void InitConfig();
    bool CanTalk();
    void Converse(ChatInfoManager::Topic topic, Pace pace);
    void ShowItemChat(size_t index, Pace pace);
    void EndChat();
    std::string GetSoloChat(const Fighter& player, SoloChatType type) const;
    std::string GetRandomIcon(int speaker) const;
    void After(float seconds, std::function<void()> next);

    ChatInfoManager::Conversation _CurtChatList;
    // The delayed call that takes the conversation on.
    int nextStep = 0;
    // The numbers of the speakers' pictures, shuffled once.
    std::array<int, 4> chatIconList{};
    int mSelfID = 0;
};
