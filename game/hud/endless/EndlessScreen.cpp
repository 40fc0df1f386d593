/*
 * Joins the parts of the endless display and passes the battle's calls on to them. The constructor
 * registers it with ModeLogic_endless as the screen to call; ReSetGame then settles whether the
 * battle is endless and puts the parts back to their start. The layer mGameEndlessClickBg is on
 * from the pot's rise until EndLessEnd, and the count of playing time rests meanwhile.
 */
#include "game/hud/endless/EndlessScreen.h"

#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/controls/SpeedButton.h"
#include "game/hud/controls/Stances.h"
#include "game/hud/news/Banners.h"
#include "game/hud/recruit/RecruitBar.h"
#include "game/hud/videos/SuperSoldiers.h"
#include "game/modes/endless/ModeLogic_endless.h"

// buffs and books keep references to top, description or tutorial, so those have to be declared
// before them in the class: members are built in that order, whatever the order of this list.
EndlessScreen::EndlessScreen(GUI_GamePanel& panel)
    : HudPart(panel), Root_EndLess(panel.resource->get("Root_EndLess")),
      Root_InheritHaveBuff(panel.resource->get("CreateList/Root_EndLess")),
      mGameEndlessClickBg(panel.resource->get("GameEndlessClickBg")), top(*panel.resource),
      tutorial(Root_EndLess.get("Tutorial")), description(panel), buffs(panel, top, description),
      books(panel, description, tutorial), events(panel)
{
    ModeLogic_endless::SetScreen(this);
}

void EndlessScreen::ReSetGame()
{
    mIsEndLess = GUI_GamePanel::Mode() == ModeType::endlessType;
    Root_EndLess.setActive(mIsEndLess);
    for (Object* const part :
         {&Root_InheritHaveBuff, &mGameEndlessClickBg, &Root_EndLess.get("Root_LevelShow")})
        part->setActive(false);
    top.Begin(mIsEndLess);
    tutorial.HideHints();
    description.Hide();
    buffs.Hide();
    books.Hide();
    events.Hide();
}

void EndlessScreen::Run(float SecTime)
{
    // Paused comes here too, so time spent in a pause counts as playing time.
    if (!mIsEndLess || mGameEndlessClickBg.isActiveSelf())
        return;
    mEndLessTime += SecTime;
    if (mEndLessTime < PlayerDate::mEndLessMaxOnceGameTime)
        return;
    // Counting begins again at 0; what went beyond the limit is dropped, not carried over.
    mEndLessTime = 0;
    PlayerDate::UpdateEndLessOnceGameTime(false);
}

void EndlessScreen::ShowStateImg(bool isShow)
{
    top.Show(isShow && mIsEndLess);
    // Scaling, unlike setActive, leaves it untouched which layers are on, so they come back as
    // they were.
    for (Object* const layer : {&Root_EndLess, &Root_InheritHaveBuff})
        layer->setScale(isShow ? 1 : 0);
}

// --- from the battle

float EndlessScreen::InitEndLess()
{
    // Hidden for a player who hasn't come to the first choice yet; BuffPanel shows the book when a
    // choice is confirmed.
    top.ShowBook(tutorial.KnowsBook());
    return tutorial.InitTutorialEndLess();
}

void EndlessScreen::UpdateUiLevel()
{
    top.ShowLevel();
    panel.Part<RecruitBar>().UpdateText(*ModeLogic_endless::Current());
}

void EndlessScreen::ShowEndlessHint(GameHint hint)
{
    panel.Part<Banners>().ShowHint(hint);
}

void EndlessScreen::PlayAnimCoinToMoneyPot(MoneyPot::Rise rise)
{
    panel.Part<SuperSoldiers>().CloseQuestion();
    mGameEndlessClickBg.setActive(true);
    tutorial.HideHints();
    top.PlayAnimCoinToMoneyPot(rise);
}

void EndlessScreen::EndLessEnd()
{
    mGameEndlessClickBg.setActive(false);
    panel.Part<Stances>().Show(ArmyStateType::eGuard);
    panel.Part<SpeedButton>().ShowSpeedDown();
    panel.Part<SuperSoldiers>().CloseQuestion();
}

void EndlessScreen::ShowBuffPanel(BuffChoice& choice)
{
    panel.Part<Banners>().CloseAllTips();
    // Has to come before Show: it may swap the cards for the beginner's, and Show draws those it
    // finds.
    const bool isFirst = tutorial.ChoiceOpens(choice);
    // The opening choice comes before its level is played, a later one after the level is cleared.
    // With level 7 as the current one, the sum is asked for 7 in the first case and for 8 in the
    // second.
    const int cleared = choice.isInitStartEndLessShowBuff() ? 0 : 1;
    const int64_t pot = MoneyPot::SumBefore({EndlessLevel::Current().number + cleared});
    buffs.Show(choice, pot, isFirst ? BuffPanel::Guidance::Glove : BuffPanel::Guidance::None);
}

void EndlessScreen::ShowInheritHaveBuff(const EndlessResult& result)
{
    top.ShowLevel();
    const Object& cards = Root_InheritHaveBuff.get("Cards");
    // The layout sets the number of cards: spare ones are hidden, and buffs beyond the last card
    // aren't shown.
    for (size_t i = 0; i < cards.childCount(); ++i) {
        cards.child(i).setActive(i < result.buffs.size());
        if (i < result.buffs.size())
            EndLessItem(cards.child(i)).UpdateBuffDate(result.buffs[i], EndLessBuffType::eNormalBuff);
    }
    Root_InheritHaveBuff.setActive(true);
}

void EndlessScreen::StartNextLevelShow(int level)
{
    Object& banner = Root_EndLess.get("Root_LevelShow");
    banner.get<Text>("Level").setText(localText("run-banner", {std::to_string(level)}));
    // Off and on again, so that the banner starts afresh although it is still on from the level
    // before.
    banner.setActive(false);
    banner.setActive(true);
}

void EndlessScreen::ShowChoosePanel()
{
    // The choice gives way only if a story did open; otherwise the player would be left with
    // neither.
    if (events.ShowChoosePanel())
        buffs.Hide();
}
