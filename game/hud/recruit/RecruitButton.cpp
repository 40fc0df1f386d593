/*
 * Shows one kind of troop on its button and turns clicks into orders in the battle's RecruitQueue.
 * StartGame sets what holds for a whole battle, Refresh follows the queue from tick to tick, and
 * UpdateText writes the terms of an endless run. The queue alone decides whether an order is
 * accepted; the button shows its refusals and keeps the panel's record in step with orders and
 * cancellations. A kind that is still locked, with isClick false, is neither refreshed nor
 * recruited.
 */
#include "game/hud/recruit/RecruitButton.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "engine/gui/text/TextStyle.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/troops/tableStrength.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyInfo.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/boxGift.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/bars/TopBar.h"
#include "game/hud/luck/Dice.h"
#include "game/hud/recruit/NewUnitBubbles.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/showSprite.h"

static constexpr Colour itemHideColor{150 / 255.0f, 150 / 255.0f, 150 / 255.0f, 1};
// Of the number on its cream badge while everybody hurries.
static constexpr Colour buffTxtColor{0.24f, 0.54f, 0.19f, 1};
static constexpr Colour tooExpensive{255 / 255.0f, 156 / 255.0f, 140 / 255.0f, 1};
static constexpr ArmyType miner = ArmyType::eArmyMill_4;

static std::string pathOf(int uiId)
{
    // Place 2 gives "CreateList/BG/Content/createarmyitem2".
    return "CreateList/BG/Content/createarmyitem" + std::to_string(uiId);
}

RecruitButton::RecruitButton(GUI_GamePanel& panel, int uiId)
    : panel(panel), mUIId(uiId), type(ArmyType(PlayerDate::mItemList[size_t(uiId)])),
      item(panel.resource->get(pathOf(uiId))), mIcon(item.get<Image>("Icon")),
      Img_Mask(item.get<Image>("Img_Mask")), Txt_Time(item.get<Text>("Img_Mask/Time")),
      Txt_Price(item.get<Text>("Txt_Price")), Txt_Count(item.get<Text>("CountBg/Txt_Count")),
      mCountBg(item.get("CountBg")), Btn_Cancel(item.get("Btn_Cancel")), mTipsNew(item.get("TipsNew")),
      limit(item.get("Limit")), _effBuff(item.get("eff_jiantou"))
{
    // The handlers keep this pointer, so the button must stay at its address. It cannot be copied,
    // and the bar holds it through a unique_ptr.
    InputArea::AttachGUIOnClick(panel, pathOf(uiId), [this] { OnClickCreateBtn(); });
    InputArea::AttachGUIOnDown(item, [this] { OnPressCreateBtn(); });
    InputArea::AttachGUIOnClick(panel, pathOf(uiId) + "/Btn_Cancel", [this] { OnClickCancelBtn(); });
}

// --- what it shows

void RecruitButton::StartGame()
{
    // Comes first, because the icon, the labels and the mark for new kinds depend on it. With a
    // count of 2, places 0 to 2 are open and place 3 is locked.
    isClick = PlayerDate::GetCurArmyCount() >= mUIId;
    item.get<Button>("").setInteractable(type != miner || GUI_GamePanel::Mode() != ModeType::rewardType);
    ShowTerms(ArmyLevels::Of(mUIId), troopInfo(type).Price);
    for (const char* const part : {"Txt_Price", "Txt", "Level", "Txt_Level"})
        item.get(part).setActive(isClick);
    // The cards of the board count only there.
    const bool isNormal = GUI_GamePanel::IsNormalMode();
    // Outside the normal mode the icon is that of level 1.
    ShowIcon(isNormal ? ArmyLevels::Of(mUIId) : 1);
    item.get("eff_shengji").setActive(false);
    // The order of the conditions matters: TakeRaise is not called outside the normal mode, but in
    // it also for a locked kind.
    item.get("eff_shengji").setActive(isNormal && ArmyLevels::TakeRaise(mUIId) && isClick);
    ShowGift();
    UpdateTipsNew();
    // Refresh turns these on when they are needed. It leaves a locked button at once, so there
    // they must start hidden.
    for (Object* const object : {&Img_Mask.object(), &mCountBg, &Btn_Cancel, &limit, &_effBuff})
        object->setActive(false);
}

void RecruitButton::ReliveGame()
{
    // PlayerDate is not told, so the mark can return with the next StartGame. Until then a recruit
    // brings no bubble, since OnClickCreateBtn looks at the mark.
    mTipsNew.setActive(false);
}

void RecruitButton::UpdateText(ModeLogic_endless& battle)
{
    ShowTerms(battle.Terms().PlayendlessLevel(type), battle.Terms().Price(type));
    if (type == miner && !battle.recruits.HasRoomForMiner())
        ShowMinerLimit();
}

void RecruitButton::ShowTerms(int level, int price)
{
    Txt_Price.setText(std::to_string(price));
    item.get<Text>("Txt_Level").setText(localText("recruit-level", {std::to_string(level)}));
}

void RecruitButton::ShowIcon(int level)
{
    const std::string kind = std::to_string(mUIId);
    // Place 0 has a single look at any level. Place 2 at tier 3 shows "gamecreate2lv3", and while
    // locked "gamecreateun2lv1".
    const int icon = mUIId == 0 ? 1 : ArmyLevels::Tier(level);
    showSprite(mIcon,
               isClick ? "gamecreate" + kind + "lv" + std::to_string(icon) : "gamecreateun" + kind + "lv1");
}

// The battle takes a gift when it begins, so that it shows once. Nobody sends miners.
void RecruitButton::ShowGift()
{
    static const std::string gifts[] = {"", "SoldierBuff", "ArcherBuff", "MageBuff"};
    static const std::string counts[] = {"Five", "Ten"};
    if (gift)
        gift->setActive(false);
    // The old badge is already hidden by now, so it goes even if no new one follows. The count
    // must be 0, 1 or 2, as it picks from two names: a count of 1 at tier 2 shows
    // "Songren/Five/20".
    const int count = boxGift(gifts[mUIId]);
    if (count == 0 || !GUI_GamePanel::IsNormalMode())
        return;
    const int tier = ArmyLevels::Tier(ArmyLevels::Of(mUIId));
    gift = &item.get("Songren/" + counts[count - 1] + "/" + std::to_string(10 * tier));
    gift->setActive(true);
}

void RecruitButton::UpdateTipsNew()
{
    mTipsNew.setActive(isClick && !PlayerDate::mGameCreateItemNewTipsList[size_t(mUIId)]);
}

void RecruitButton::UpdateMaskAnim(const RecruitQueue& recruits)
{
    // Above zero, this is the fill itself, and the seconds are rounded up, so 2.1 reads 3. At zero
    // the mask is full and carries no time.
    const float left = recruits.Left(type);
    Img_Mask.setFill(left > 0 ? left : 1);
    Txt_Time.setText(left > 0 ? std::to_string(int(std::ceil(recruits.SecondsLeft()))) : "");
}

void RecruitButton::Refresh(const RecruitQueue& recruits, bool isBuff)
{
    if (!isClick)
        return;
    const int count = recruits.CountOf(type);
    Txt_Count.setText("X" + std::to_string(count));
    for (Object* const object : {&Img_Mask.object(), &mCountBg, &Btn_Cancel})
        object->setActive(count > 0);
    UpdateMaskAnim(recruits);
    _effBuff.setActive(isBuff);
    Txt_Count.setColour(isBuff ? buffTxtColor : TextStyle::ink());

    // Check only asks, whereas AddArmy orders. Lack of gold colours the price, but any refusal
    // greys the icon and the button.
    const RecruitQueue::Refusal refusal = recruits.Check(type);
    Txt_Price.setColour(refusal == RecruitQueue::Refusal::Gold ? tooExpensive : white);
    SetColorItem(refusal == RecruitQueue::Refusal::None ? white : itemHideColor);
    // The limit of the first seconds shows only once the player has run into it.
    if (type == miner)
        limit.setActive(recruits.HasAllMiners() || (limit.isActiveSelf() && !recruits.HasRoomForMiner()));
}

void RecruitButton::SetColorItem(Colour colour)
{
    mIcon.setColour(colour);
    item.get<Image>("").setColour(colour);
}

// --- what it does

void RecruitButton::OnPressCreateBtn()
{
    if (isClick && panel.LiveBattle())
        SDKManager::ImpactFeedBack(0);
}

void RecruitButton::OnClickCreateBtn()
{
    ModeLogicBase* const battle = panel.LiveBattle();
    if (!isClick || !battle || !panel.Part<Dice>().isStartDice())
        return;
    // Asks and orders in one step, so nothing may be counted before the answer is known.
    const RecruitQueue::Refusal refusal = battle->recruits.AddArmy(type);
    // A lack of gold or of room for heroes makes no click here; Refuse answers those on the top
    // bar.
    if (refusal == RecruitQueue::Refusal::None || refusal == RecruitQueue::Refusal::Miners)
        GameAudio::PlaySingleClick();
    if (refusal != RecruitQueue::Refusal::None)
        return Refuse(refusal);
    item.component<Animator>()->play("Recruit");
    // The mark stands for a first recruit. It is noted in PlayerDate and hidden, so the bubble
    // comes once.
    if (mTipsNew.isActiveSelf()) {
        PlayerDate::ChangeGameItemNewTipsState(mUIId);
        mTipsNew.setActive(false);
        panel.Part<NewUnitBubbles>().ShowNewArmyItemDes(mUIId);
    }
    // Counts heads, not orders: an order that brings three adds 3, and OnClickCancelBtn takes off
    // the same number.
    panel.record.mGameCreateArmyCount += Heads();
    panel.Tell(&HudPart::Recruited, mUIId);
}

int RecruitButton::Heads() const
{
    return troopInfo(type).CreatHaveCount;
}

void RecruitButton::Refuse(RecruitQueue::Refusal refusal)
{
    // A refusal for any other reason passes without a sign.
    if (refusal == RecruitQueue::Refusal::Gold)
        panel.Part<TopBar>().ShowEffMaxGold();
    else if (refusal == RecruitQueue::Refusal::Heroes)
        panel.Part<TopBar>().ShowEffMaxHero();
    else if (refusal == RecruitQueue::Refusal::Miners)
        ShowMinerLimit();
}

void RecruitButton::ShowMinerLimit()
{
    // Refresh leaves the sign up until there is room for a miner again.
    limit.setActive(true);
    GUI_HintPanel::Open().ShowHint(localText("miners-full"), HintAnimType::eGameCreat);
}

void RecruitButton::OnClickCancelBtn()
{
    ModeLogicBase* const battle = panel.LiveBattle();
    // With nothing on order a cancel must end here, or the record would lose heads that were never
    // added.
    if (!battle || battle->recruits.CountOf(type) == 0)
        return;
    GameAudio::PlaySingleClick();
    battle->recruits.CancelRemoveArmy(type);
    panel.record.mGameCreateArmyCount -= Heads();
}
