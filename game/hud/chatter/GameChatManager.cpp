/*
 * Carries what the troops say from a request to a bubble or row in GUI_ChatPanel. Converse fetches
 * the lines of a conversation, ShowItemChat shows one and schedules the next through After, and
 * EndChat closes it and lets Chatter count down to another. Single lines go to a bubble if one is
 * free. Words must pass CanTalk, which needs isTalkative and opens the panel when it is absent.
 * The steps of a conversation share nextStep, so that a new one replaces the one that waits.
 */
#include "game/hud/chatter/GameChatManager.h"

#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/Fighter.h"
#include "game/data/levels/BattleLevel.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/chatter/Chatter.h"
#include "game/hud/chatter/GUI_ChatPanel.h"
#include "game/ui/dormant/EmojiSpriteManger.h"

namespace {

using Topic = ChatInfoManager::Topic;

const char* const panelName = "GUI_ChatPanel";
// After its last line.
constexpr float conversationStays = 5;
constexpr int patience = 5;

// Reward mode comes first, other special modes have no topic, and normal levels without a boss
// draw one of three with equal odds.
std::optional<Topic> topicOfLevel()
{
    if (ModeChoice::CurModeType == ModeType::rewardType)
        return Topic::ChatAward;
    if (!GUI_GamePanel::IsNormalMode())
        return {};
    if (GUI_GamePanel::Level().Kind().enemy == LevelKind::Enemy::Boss)
        return Topic::ChatBoss;
    static constexpr Topic smallTalk[] = {Topic::ChatAI, Topic::ChatMore, Topic::ChatOne};
    return smallTalk[Random::decoration().range(0, int(std::size(smallTalk)))];
}

} // namespace

GUI_ChatPanel* GameChatManager::Panel()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_ChatPanel>(panelName);
}

bool GameChatManager::IsTaken(const Box2& place)
{
    const GUI_ChatPanel* const panel = Panel();
    return panel && panel->Covers(place);
}

void GameChatManager::InitConfig()
{
    EmojiSpriteManger::Instance().AddSprite(
        ABManagerDepend::Instance().LoadAssetBundle("emoji/emoji_atlas", false));
    ABUIManagerDepend::Instance().OpenUI<GUI_ChatPanel>(panelName, true);
    ABUIManagerDepend::Instance().PushDown(panelName);
    ChatInfoManager::Instance().Init();

    Random& random = Random::decoration();
    const int icons = int(chatIconList.size());
    chatIconList = {0, 1, 2, 3};
    mSelfID = random.range(0, icons);
    int other = random.range(0, icons);
    if (other == mSelfID)
        other = random.range(0, icons);
    // With mSelfID 2 and other 3 the list {0, 1, 2, 3} becomes {2, 1, 0, 3} and then {2, 3, 0, 1}:
    // speaker 1 gets chat_icon2 and speaker 2 chat_icon3.
    std::swap(chatIconList[size_t(mSelfID)], chatIconList[0]);
    std::swap(chatIconList[size_t(other)], chatIconList[1]);
}

void GameChatManager::StartSoundChat(const Fighter& player)
{
    if (GUI_ChatPanel* const panel = Panel())
        panel->ShowChatSoundItem(player);
    else
        InitConfig();
}

void GameChatManager::CloseChat()
{
    // Stopped first, or the pending step would still show its line after the rows are closed.
    CoroutineHelper::StopEvent(nextStep);
    if (GUI_ChatPanel* const panel = Panel())
        panel->CloseChat();
}

// --- words

bool GameChatManager::CanTalk()
{
    if (isTalkative && !Panel())
        InitConfig();
    // Asked again, because the panel may have been opened just now.
    return isTalkative && Panel();
}

void GameChatManager::StartChat(ChatType type)
{
    static constexpr Topic orders[] = {Topic::ChatAttack, Topic::ChatDef, Topic::ChatRunAway};
    if (!CanTalk())
        return;
    // eNull is 0, so eAttack, which is 1, takes orders[0]; orders must follow the sequence of the
    // enum.
    if (const auto topic = type == ChatType::eNull ? topicOfLevel() : orders[int(type) - 1])
        Converse(*topic, {.least = 2.5f, .most = 4, .last = 1.5f});
}

void GameChatManager::StartSpecialChat()
{
    if (CanTalk())
        Converse(Topic::ChatSpecial, {.least = 0.5f, .most = 1.5f, .last = 1.2f});
}

void GameChatManager::Converse(Topic topic, Pace pace)
{
    _CurtChatList = ChatInfoManager::Instance().Next(topic);
    if (!_CurtChatList.empty())
        After(0, [this, pace] { ShowItemChat(0, pace); });
}

void GameChatManager::After(float seconds, std::function<void()> next)
{
    CoroutineHelper::StopEvent(nextStep);
    nextStep = CoroutineHelper::DelayRunByTime(seconds, std::move(next), Panel());
}

void GameChatManager::ShowItemChat(size_t index, Pace pace)
{
    const ChatItem& line = _CurtChatList[index];
    Panel()->Rows().ShowChatItem(line.Icon == mSelfID ? ChatRows::Speaker::Self : ChatRows::Speaker::Other,
                                 GetRandomIcon(line.Icon), line.Chat);
    // At StartChat's pace the next line comes after 2.5 to 4 seconds. The last one stays 1.5 + 5 =
    // 6.5 seconds, or just 5 if it is the only one.
    if (index + 1 < _CurtChatList.size())
        After(Random::decoration().range(pace.least, pace.most),
              [this, index, pace] { ShowItemChat(index + 1, pace); });
    else
        After((index > 0 ? pace.last : 0) + conversationStays, [this] { EndChat(); });
}

void GameChatManager::EndChat()
{
    // This hides the bubbles over fighters too, not only the rows.
    CloseChat();
    if (const GUI_GamePanel* const screen = GUI_GamePanel::Get())
        screen->Part<Chatter>().StartTimeChatShow();
}

// Speakers count from 1; anybody else gets any picture.
std::string GameChatManager::GetRandomIcon(int speaker) const
{
    const int icons = int(chatIconList.size());
    const int place = speaker >= 1 && speaker <= icons ? speaker - 1 : Random::decoration().range(0, icons);
    return "chat_icon" + std::to_string(chatIconList[size_t(place)]);
}

void GameChatManager::StartSoloChat(const Fighter& player, SoloChatType type)
{
    // Room is checked before a line is fetched. An empty text means that the topic has no line,
    // and he stays silent.
    if (CanTalk() && Panel()->CheckShowSoloChat(player))
        if (const std::string text = GetSoloChat(player, type); !text.empty())
            Panel()->ShowChatSoloItem(player, text);
}

std::string GameChatManager::GetSoloChat(const Fighter& player, SoloChatType type) const
{
    static constexpr Topic byType[] = {Topic::SoloAttack, Topic::SoloDef, Topic::SoloIdle, Topic::RunAway,
                                       Topic::Win};
    // By ArmyType: patient, and no longer.
    static constexpr Topic tapped[][2] = {{Topic::SwordNormal, Topic::SwordImpatient},
                                          {Topic::ShooterNormal, Topic::ShooterImpatient},
                                          {Topic::MasterNormal, Topic::MasterImpatient},
                                          {Topic::MillNormal, Topic::MillImpatient}};
    const bool isTap = type == SoloChatType::Click;
    // Taps are handled apart, since byType has no entry for Click. Types beyond the four in tapped
    // share one text.
    if (isTap && size_t(player.type) >= std::size(tapped))
        return localText("chat-bomber");
    // The comparison picks column 0 or 1. Chatter counts a tap after asking for its line, so the
    // first five find 0 to 4 and get patient words, and the sixth gets impatient ones.
    const Topic topic = isTap ? tapped[size_t(player.type)][clickNum >= patience] : byType[size_t(type)];
    const auto lines = ChatInfoManager::Instance().Next(topic);
    return lines.empty() ? "" : lines.front().Chat;
}
