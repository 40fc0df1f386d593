#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/app/core/Single.h"

struct ChatItem
{
    // Of its conversation, and of who says it.
    int Id = 0;
    int Icon = 0;
    std::string Chat;
};

// What the troops can say. Each topic goes round, across runs of the game, so that a player has heard all of
// it before anything comes again. The files are in content/multi/chatinfo; English ones begin with "En".
class ChatInfoManager : public Single<ChatInfoManager>
{
public:
    using Conversation = std::vector<ChatItem>;

    // The value is the topic's place among the stored turns.
    enum class Topic
    {
        ChatAI,
        ChatBoss,
        ChatAward,
        ChatMore,
        ChatOne,
        ChatSpecial,
        SoloAttack,
        SoloDef,
        SoloIdle,
        MasterNormal,
        MasterImpatient,
        MillNormal,
        MillImpatient,
        RunAway,
        ShooterNormal,
        ShooterImpatient,
        SwordNormal,
        SwordImpatient,
        Win,
        ChatAttack,
        ChatDef,
        ChatRunAway,
    };

    void Init();
    // A header, then rows of "conversation|speaker|text". A row that is none is logged and left out.
    void ParseChat(const std::string& content, const std::string& name);

    // A whole conversation or a single line, as the topic has them; nothing if its file lacks it.
    Conversation Next(Topic topic);

private:
    // By the id of the conversation.
    using ChatList = std::map<int, Conversation>;

    static size_t TakeTurn(Topic topic, size_t count);

    std::map<std::string, ChatList> mChatDic;
};
