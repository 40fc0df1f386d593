/*
 * Runs the skill books, which pause the battle while they are open. One page lists the buffs that
 * the run owns, the other the categories that it has pinned. Pinning goes in steps: a tap on a
 * slot stores its number and opens the list of categories, a tap on a category is refused with a
 * reason or leads to a question and a video, and only then does BuffManager get the pin.
 * isClickShowRootSkill tells whether the books take clicks; it goes off before they vanish from
 * the screen.
 */
#include "game/hud/endless/SkillBooks.h"

#include <cstdio>
#include <utility>

#include "engine/anim/Animator.h"
#include "engine/gui/Grid.h"
#include "engine/gui/controls/ScrollView.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/ABManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/endless/BuffDescription.h"
#include "game/hud/endless/EndlessTutorial.h"
#include "game/hud/endless/endlessVideo.h"
#include "game/hud/news/Banners.h"
#include "game/hud/videos/SuperSoldiers.h"
#include "game/modes/endless/EndlessLevel.h"
#include "game/modes/endless/buffs/BuffCatalogue.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/ui/GUICtrl.h"
#include "game/ui/InputArea.h"

static const std::string books = "Root_EndLess/Root_Skill/SkillInfo";
static constexpr int slots = 2;
static constexpr int ownedPerRow = 4;
static constexpr float closesIn = 0.3f;

// "3.25"
static std::string decimal(double number)
{
    char text[32];
    // At most seven significant digits and no zeros at the end: 3.25 stays "3.25", and 12.3456789
    // becomes "12.34568".
    std::snprintf(text, sizeof text, "%.7g", number);
    return text;
}

// A category shows itself on the card of its first buff.
static const BuffDate& faceOf(Bufftype category)
{
    // Each category needs at least one buff, as at() throws on an empty list.
    return *BuffCatalogue::Of(category).at(0);
}

// Why it can't be pinned; nothing if it can.
static const char* refusal(Bufftype category)
{
    // The first reason that holds is the one the player reads, so the order of these checks
    // matters: the level with the boss, which passes, comes last.
    if (category == Bufftype::BossBuff)
        return "pin-never";
    const BuffManager& buffs = BuffManager::Instance();
    const auto mayGrow = [&](const BuffDate* buff) { return buffs.HasRoom(*buff, 1); };
    // One buff with room for one more is enough; the category is spent when none of its buffs has
    // any.
    if (!std::ranges::any_of(BuffCatalogue::Of(category), mayGrow))
        return "pin-spent";
    if (!buffs.MayPin(category))
        return "pin-already";
    // With the boss all of it ends, and no choice comes before.
    return EndlessLevel::Current().IsBoss() ? "pin-boss" : nullptr;
}

// The cards lie in the order of the categories, so a category's number is its place among the
// children.
static Object& categoryCard(const Object& list, int category)
{
    return list.get("List/Content").child(size_t(category));
}

SkillBooks::SkillBooks(GUI_GamePanel& screen, BuffDescription& description, EndlessTutorial& tutorial)
    : screen(screen), description(description), tutorial(tutorial), Root_Skill(screen.resource->get(books)),
      Root_Info(Root_Skill.get("Root_Info"))
{
    // Clicks count only while the books are open, so taps during the closing animation do nothing.
    const auto bind = [&](const std::string& path, std::function<void()> action) {
        InputArea::AttachGUIOnClick(screen, books + "/" + path, [this, action = std::move(action)] {
            if (!isClickShowRootSkill)
                return;
            UIBase::PlayBtnSound();
            action();
        });
    };
    // Not through bind, which would ignore the click, since the books are still closed when it
    // comes.
    InputArea::AttachGUIOnClick(screen, "Root_Top/Top/TopUIEndLess/Root_BtnSkill/Btn_Skill",
                                [this] { OnClickEndLessSkillBtn(); });
    bind("Btn_Close", [this] { OnClickCloseSkillBtn(); });
    bind("Btn_Have", [this] { TurnTo(Page::Owned); });
    bind("Btn_Config", [this] { TurnTo(Page::Equip); });
    // Both the slot itself and the card lying on it open the list for that slot. The card is
    // hidden while nothing is pinned there.
    for (int slot = 0; slot < slots; ++slot)
        for (const char* const part : {"Root_Config/Item", "Root_Config/Btn_BuffItem"})
            bind(part + std::to_string(slot),
                 [=, this] { OnClickConfigCheckBtn(slot, "Button_1_SkillBooks_AddBuff"); });
    bind("Root_Config/Btn_Check", [this] { OnClickConfigCheckBtn(0, "Button_1_SkillBooks_ExamineBuff"); });
    bind("Root_Info/Btn_Close", [this] { Root_Info.setActive(false); });
    for (int category = 0; category < BuffCatalogue::categories; ++category)
        bind("Root_Info/List/Content/BuffItem" + std::to_string(category),
             [=, this] { ClickCategory(Bufftype(category)); });
}

void SkillBooks::Hide()
{
    // Hides without resuming the battle: the close button has already done that, and ReSetGame
    // uses this just to clear the screen.
    isClickShowRootSkill = false;
    Root_Skill.setActive(false);
}

void SkillBooks::OnClickEndLessSkillBtn()
{
    // Leaves before anything is paused if no battle is live or its level is already cleared.
    const ModeLogicBase* const battle = screen.LiveBattle();
    if (!battle || battle->isLevelClear)
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_SkillBooks");
    isClickShowRootSkill = true;
    openedAt = Clock::get().scaled();
    ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::SkillBooks);
    screen.Part<Banners>().CloseAllTips();
    screen.Part<SuperSoldiers>().CloseQuestion();

    // Cancels the Hide that an earlier close may still have waiting; otherwise books opened again
    // within 0.3 seconds would vanish.
    CoroutineHelper::Stop(Root_Skill);
    // Off and on again, so that books still in their closing animation start afresh.
    Root_Skill.setActive(false);
    Root_Skill.setActive(true);
    // Opens at the page that was turned to last, since closing doesn't change it.
    ShowPage();
    UpdateSkillItemShow();
    UpdateDesConfig();
    tutorial.BooksOpen();
}

void SkillBooks::OnClickCloseSkillBtn()
{
    // At once, not after the animation, so that a second tap on the button can't resume the game
    // and report the time again.
    isClickShowRootSkill = false;
    tutorial.HideHints();
    ModeLogicManager::Instance().ResumeGame(ModeLogicManager::Pause::SkillBooks);
    // A video in the pause has ended at normal speed, whatever the speed button says.
    Utils::SetTimeScale(1);
    SDKManager::ServiceLevelEvent("SkillBooks_Timer", decimal(Clock::get().scaled() - openedAt));
    Root_Skill.get<Animator>("").play("Exit");
    // The wait belongs to Root_Skill, which is what the open button passes to Stop to cancel it.
    CoroutineHelper::DelayRunByTime(
        closesIn, [this] { Hide(); }, &Root_Skill);
}

void SkillBooks::TurnTo(Page next)
{
    // exchange sets the new page and returns the old one. A tap on the page that is already open
    // ends here and doesn't count for the tutorial.
    if (std::exchange(page, next) == next)
        return;
    ShowPage();
    tutorial.PageTurned();
    if (page == Page::Equip)
        SDKManager::ServiceEvent("Button_1_SkillBooks_Equip");
}

void SkillBooks::ShowPage() const
{
    for (const char* const part : {"Root_Have", "Btn_Have/On"})
        Root_Skill.get(part).setActive(page == Page::Owned);
    for (const char* const part : {"Root_Config", "Btn_Config/On"})
        Root_Skill.get(part).setActive(page == Page::Equip);
    // A list of categories left open would otherwise lie over the page.
    Root_Info.setActive(false);
}

// --- what the run owns

void SkillBooks::UpdateSkillItemShow()
{
    const std::vector<BuffDate>& owned = BuffManager::Instance().PlayBuffDate();
    // Cards are added but never removed: with 5 cards and 3 buffs, the last 2 are hidden and kept
    // for later. Card i always stands for buff i.
    while (List_CurSkillHaveItem.size() < owned.size())
        AddOwnedCard();
    for (size_t i = 0; i < List_CurSkillHaveItem.size(); ++i) {
        List_CurSkillHaveItem[i].card.setActive(i < owned.size());
        if (i < owned.size())
            List_CurSkillHaveItem[i].UpdateBuffDate(owned[i], EndLessBuffType::eHaveBuff);
    }
    // The grid is sized by the buffs owned, not by the cards, as hidden ones take no room.
    GUICtrl::FixedGridRange(Root_Skill.get<Grid>("Root_Have/Content"), ownedPerRow, int(owned.size()));
    Root_Skill.get<ScrollView>("Root_Have").setPosition(1);
}

void SkillBooks::AddOwnedCard()
{
    const auto mode_SkillHaveItem =
        ABManagerDepend::Instance().GetResource<Template>("multi/gui_gamepanel", "BuffItem");
    Object& card = mode_SkillHaveItem->instantiate(&Root_Skill.get("Root_Have/Content"));
    // Taken before emplace_back, so it is the place that the new card is about to get.
    const size_t index = List_CurSkillHaveItem.size();
    card.rename("BuffItem" + std::to_string(index));
    List_CurSkillHaveItem.emplace_back(card);
    // The click keeps the index and looks the buff up when it comes, so it tells the present count
    // and holds no reference into a list that may have grown since.
    InputArea::AttachGUIOnClick(card, [this, index] {
        UIBase::PlayBtnSound();
        description.Tell(BuffManager::Instance().PlayBuffDate().at(index), EndLessBuffType::eHaveBuff);
    });
}

// --- what it has pinned

void SkillBooks::UpdateDesConfig() const
{
    // Pins fill the slots from the front: with one pin, slot 0 shows its category and the card of
    // slot 1 is hidden.
    const std::vector<Bufftype>& pins = BuffManager::Instance().everyList();
    for (size_t slot = 0; slot < slots; ++slot) {
        const EndLessItem item(Root_Skill.get("Root_Config/Btn_BuffItem" + std::to_string(slot)));
        item.card.setActive(slot < pins.size());
        if (slot < pins.size())
            item.UpdateBuffDate(faceOf(pins[slot]), EndLessBuffType::eInfoBuff);
    }
}

void SkillBooks::OnClickConfigCheckBtn(int slot, const char* event)
{
    // Kept until the video has ended, when VideoSucceedDesSureAd reads it; the steps between don't
    // pass the slot along.
    mClickConfigItemId = slot;
    SDKManager::ServiceEvent(event);
    tutorial.HideHints();
    for (int category = 0; category < BuffCatalogue::categories; ++category)
        EndLessItem(categoryCard(Root_Info, category))
            .UpdateBuffDate(faceOf(Bufftype(category)), EndLessBuffType::eInfoBuff);
    Root_Info.setActive(true);
    Root_Info.get<ScrollView>("List").setPosition(1);
}

void SkillBooks::ClickCategory(Bufftype category)
{
    // A refused category gets the same large card, with the reason as its remark and no question,
    // so no video can be watched for nothing.
    if (const char* const reason = refusal(category))
        return description.Tell(faceOf(category), EndLessBuffType::eInfoBuff, reason);

    // The lambdas copy the category, because they run long after this method has returned.
    const auto accepted = [=, this] {
        playEndlessVideo(SdkType::video_skillChange, *ModeLogicManager::Instance().mCurMode(),
                         [=, this] { VideoSucceedDesSureAd(category); });
    };
    const auto declined = [] {
        UIBase::PlayBtnSound();
        SDKManager::ServiceEvent("Button_1_SkillBooks_CancelBuff");
    };
    description.Ask(faceOf(category), EndLessBuffType::eInfoBuff,
                    {.label = "pin", .accepted = accepted, .declined = declined});
}

void SkillBooks::VideoSucceedDesSureAd(Bufftype category)
{
    // BuffManager may still refuse after the video. The list then stays open for another try, and
    // the event is sent either way.
    if (BuffManager::Instance().addBuffList(category, mClickConfigItemId)) {
        UpdateDesConfig();
        Root_Info.setActive(false);
    }
    SDKManager::ServiceEvent("Button_1_SkillBooks_EquipBuff");
}
