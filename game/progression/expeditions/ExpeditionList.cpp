/*
 * Lists the expeditions as rows and carries their rewards from the buttons to LevelDateManger,
 * which holds the state. The plain claim goes through a popup: OnClickGetAwardTask shows the
 * reward and notes its id, and OnAwardBtnClick claims it. The doubled claim goes through a video,
 * whose success handler calls GetMerAwardSucceed. Both meet in Claim, which flashes a hero's new
 * level. The manager's Returned and Changed signals keep the visible tab up to date.
 */
#include "game/progression/expeditions/ExpeditionList.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/isOnlineOrTell.h"
#include "game/progression/MenuWindow.h"
#include "game/progression/looks.h"
#include "game/ui/showSprite.h"

using Share = LevelDateManger::Share;

static constexpr float flashSeconds = 2;
static constexpr const char* heroKeys[] = {"expedition-miner", "expedition-warrior", "expedition-archer",
                                           "expedition-mage"};

static LevelDateManger& missions()
{
    return LevelDateManger::Instance();
}

static VideoOffer videoFor(const ExpeditionReward& reward)
{
    const bool isCard = reward.heroKind.has_value();
    // For coins this is the doubled amount, and the same text is later reported as the gain.
    const std::string num = isCard ? "2" : std::to_string(reward.amount * int(Share::Doubled));
    return {.main = "task",
            .sub = "soilder_task",
            .type = isCard ? "soilder_levelup" : "coin",
            .name = isCard ? "任务卡牌" : "2",
            .idKey = "soilder_task_Synchronised_time",
            .num = [num] { return num; }};
}

ExpeditionList::ExpeditionList(MenuWindow& window, Object& content)
    : content(content), AwardPanel(window.resource->get("AwardPanel")),
      Img_origin(window.resource->get("Img_origin"))
{
    // Init comes first, since the loop makes a row for each expedition that the manager then has.
    missions().Init();
    for (const LevelDate& mission : missions().Missions())
        AddRow(window, mission.LevelId);
    window.OnButton(AwardPanel.get("Content/Button"), [this] { OnAwardBtnClick(); });

    missions().Returned.Add([this](int id) { OfferVideo(id); }, &content);
    missions().Changed.Add(
        [this](int id) {
            // A hidden tab's rows are left alone, as merItemEnter refreshes them all when it comes
            // into view. Ids count from 1 and rows from 0, so expedition 3 is row 2; the missions
            // have to come in the order of their ids.
            if (this->content.isActive())
                merList.at(size_t(id - 1)).InitInfo();
        },
        &content);
}

void ExpeditionList::AddRow(MenuWindow& window, int id)
{
    Object& row = addRow(content, "meritem");
    // The buttons below capture the id and not the new MerItem, because merList may move its items
    // as it grows.
    merList.emplace_back(row, id);
    window.OnButton(row.get("Content/StartButton"), [id] {
        if (isOnlineOrTell(TipsType::Tips_ClickStartTaskBtn))
            missions().OnclickStart(id);
    });
    window.OnButton(row.get("Content/GetButton"), [this, id] { OnClickGetAwardTask(id); });
    window.OnButton(row.get("Content/AdverButton"), [this, id] { OnClickAdverTask(id); });
}

void ExpeditionList::merItemEnter()
{
    for (const MerItem& row : merList)
        row.InitInfo();
    // Returned offers nothing while the tab is hidden, so offers for expeditions that came back
    // meanwhile are made up for here.
    for (const LevelDate& mission : missions().Missions())
        OfferVideo(mission.LevelId);
}

// --- the plain claim

void ExpeditionList::OnClickGetAwardTask(int id)
{
    const ExpeditionReward reward = missions().GetJiangli(id);
    Analyze::Instance().gainCoinEvent("coin", "task", "soilder_task", "free", "0",
                                      std::to_string(reward.amount));
    // Without a connection the popup stays closed and the reward remains unclaimed.
    if (!isOnlineOrTell(TipsType::Tips_ClickReceiveAwardTaskBtn))
        return;
    SDKManager::ServiceEvent("MerTask_Get");
    // Nothing is claimed yet; the popup's button takes the id from here.
    merItemID = id;
    ShowAwardContent(reward);
}

void ExpeditionList::ShowAwardContent(const ExpeditionReward& reward)
{
    const Object& pictures = AwardPanel.get("Content/ImageContent");
    pictures.get("Image1").setActive(!reward.heroKind && !reward.hasTicket);
    pictures.get("Image2").setActive(reward.hasTicket);
    // Both texts are set, whichever picture is visible, so neither keeps an amount from an earlier
    // reward.
    for (const char* coins : {"Image1/Text", "Image2/Text"})
        pictures.get<Text>(coins).setText("+" + std::to_string(reward.amount));

    Object& card = pictures.get("Image4");
    card.setActive(reward.heroKind.has_value());
    if (reward.heroKind) {
        showSprite(card, reward.CardSprite());
        card.get<Text>("Title").setKey(heroKeys[*reward.heroKind]);
        card.get<Text>("Text").setText(reward.LevelsText());
    }
    AwardPanel.setActive(true);
}

void ExpeditionList::OnAwardBtnClick()
{
    AwardPanel.setActive(false);
    Claim(merItemID, Share::Plain);
}

bool ExpeditionList::Claim(int id, Share share)
{
    // An empty result means that nothing was claimed. Callers get false then, and no flash is
    // shown.
    const std::optional<ExpeditionReward> reward = missions().SureOnclick(id, share);
    if (reward && reward->heroKind)
        UpateImg_Origin(*reward);
    return reward.has_value();
}

void ExpeditionList::UpateImg_Origin(const ExpeditionReward& reward)
{
    showSprite(Img_origin.get("Img_heart"), reward.CardSprite());
    Img_origin.get<Text>("Text").setText(reward.LevelsText());
    GameAudio::PlayAudio("soure_bingzhongshengji");

    // A second gain begins the flash anew.
    Img_origin.setActive(false);
    Img_origin.setActive(true);
    // Drops the hiding that an earlier flash still has pending. Otherwise a gain 1.5 seconds after
    // another would vanish after half a second instead of 2.
    CoroutineHelper::Stop(Img_origin);
    CoroutineHelper::DelayRunByTime(
        flashSeconds, [this] { Img_origin.setActive(false); }, &Img_origin);
}

// --- twice as much for a video

void ExpeditionList::OfferVideo(int id) const
{
    // An offer counts as shown only if the tab is in view and the expedition's reward is waiting
    // and may still be doubled.
    if (content.isActive() && missions().Mission(id).IsLingqu && missions().MayDouble(id))
        videoFor(missions().GetJiangli(id)).Expose();
}

void ExpeditionList::OnClickAdverTask(int id)
{
    // Kept in a member, since GetMerAwardSucceed needs its number after the video has ended.
    video = videoFor(missions().GetJiangli(id));
    video.Click();
    // The handlers have to be in place before PlayAds, so that the video's outcome finds them.
    SDKManager::SetAdHandlers(SdkType::video_doubleAward,
                              video.Handlers([this, id] { GetMerAwardSucceed(id); },
                                             [] { Analyze::Instance().shangBeiRenwu += 1; }),
                              this);
    SDKManager::PlayAds(SdkType::video_doubleAward);
}

void ExpeditionList::GetMerAwardSucceed(int id)
{
    // Asked before the claim, after which the expedition may no longer hold this reward.
    const bool isCoins = !missions().GetJiangli(id).heroKind;
    // If the claim fails, no success is reported and no coins are counted.
    if (!Claim(id, Share::Doubled))
        return;
    SDKManager::ServiceEvent("MerAwardSucced");
    if (isCoins)
        Analyze::Instance().gainCoinEvent("coin", "task", "soilder_task", "ad", "1", video.num());
}
