/*
 * Puts a choice of buffs on the screen and turns taps into calls on the BuffChoice, which holds
 * the picks and decides what is allowed. After a tap that the choice accepts, the panel draws
 * itself again from it, so frames, folds and buttons need no state here beyond isGuided.
 * Confirming leads straight to the sparks that fly into the book, or first to the offer to double;
 * both ways end in StartNextGame. The panel doesn't own the choice: it holds a handle, and with an
 * empty handle its clicks do nothing.
 */
#include "game/hud/endless/BuffPanel.h"

#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/UIBase.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hud/endless/BuffDescription.h"
#include "game/hud/endless/EndlessTopBar.h"
#include "game/hud/endless/endlessVideo.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/ui/InputArea.h"

// An index below freeCards is a free card, one from freeCards on is had by video. The same index
// serves for List_EndLess, for the BuffItem objects and for BuffChoice::Cards().
static constexpr int mostCards = 2 * BuffChoice::freeCards;
static constexpr size_t mostPicks = 2;
// What the first row makes way for the second.
static constexpr float secondRowRoom = 330;
// UpdateBuffItem moves the row by half of this for each card that is missing.
static constexpr float fromCardToCard = 346;
// Of two things that stand side by side, from the middle.
static constexpr float buttonAside = 230;
static constexpr float cardAside = 180;

static constexpr float foldSeconds = 0.12f;
// Seconds in which buttons come and go.
static constexpr float changeComes = 0.08f;
static constexpr float pickAnswers = 0.04f;
static constexpr float confirmFollows = 0.06f;
static constexpr float buttonGoes = 0.02f;
static constexpr float flightSeconds = 0.4f;
static constexpr float secondFlightSeconds = 0.5f;

// Stored in the settings once the hand has pointed at a second card, so that it does so a single
// time.
static const char* const shownKey = "Tutorial_NormalAd";

// Keeps y, and sets z to 0 whatever it was.
static void setX(Object& object, float x)
{
    object.setPosition(vec3(x, object.position().y, 0));
}

// The pick is in the book.
static void arrive()
{
    static constexpr float showsAfter = 0.05f;
    // A spark may land when the battle is already gone, so the battle is asked for first; the wait
    // then runs on its clock.
    if (ModeLogic_endless* const battle = ModeLogic_endless::Current())
        battle->clock.After(showsAfter, [] { ModeLogic_endless::Screen().UpdateUiLevel(); });
}

// Grows a button in over the given seconds, but shrinks it away in buttonGoes, whatever was given.
// The tween is returned so that the caller can add an ease or a delay.
static Tween& pop(Object& button, bool isShown, float seconds)
{
    return tween::scale(button, isShown ? 1 : 0, isShown ? seconds : buttonGoes);
}

BuffPanel::BuffPanel(UIBase& screen, const EndlessTopBar& top, BuffDescription& description)
    : top(top), description(description), Root_EndLess(screen.resource->get("Root_EndLess")),
      Root_Buff(Root_EndLess.get("Root_Buff")), Root_BuffDouble(Root_EndLess.get("Root_BuffDouble"))
{
    // The clicks are bound once, for the panel's whole life, while choices come and go. The check
    // for a choice stands here so that the handlers can use it without one of their own.
    const auto bind = [&](const std::string& path, std::function<void()> action) {
        InputArea::AttachGUIOnClick(screen, "Root_EndLess/" + path, [this, action = std::move(action)] {
            if (choice)
                action();
        });
    };
    for (int card = 0; card < mostCards; ++card) {
        const std::string path = "Root_Buff/AwardList/Content/BuffItem" + std::to_string(card);
        List_EndLess.emplace_back(Root_EndLess.get(path));
        bind(path,
             [this, card] { card < BuffChoice::freeCards ? ClickEndLessItem(card) : OnClickAdCard(card); });
    }
    bind("Root_Buff/Btn_AdEndLessChange", [this] { OnClickAdEndLessChangeBtn(); });
    bind("Root_Buff/Btn_AdEndLessMore", [this] { OnClickAdEndLessMoreBtn(); });
    bind("Root_Buff/Btn_EndLessSure", [this] { OnClickEndLessSureBtn(); });
    bind("Root_BuffDouble/Btn_AdEndLessDouble", [this] { OnClickAdEndLessDoubleBtn(); });
    // The sound is played here and not in the handler, because that also runs after the doubling
    // video, when nobody has tapped this button.
    bind("Root_BuffDouble/Btn_EndLessSure", [this] {
        UIBase::PlayBtnSound();
        OnClickBuffDoubleSureBtn();
    });
}

// --- what it shows

void BuffPanel::Show(BuffChoice& shown, int64_t pot, Guidance guidance)
{
    choice = &shown;
    isGuided = guidance == Guidance::Glove;
    Root_Buff.setActive(true);
    Root_Buff.get("AwardList").setPosition(vec3(0, choice->HasAdCards() ? secondRowRoom : 0, 0));
    // The pot is shown only when it holds something and the second row of cards doesn't need the
    // room.
    Root_Buff.get("Pot").setActive(pot > 0 && !choice->HasAdCards());
    Root_Buff.get<Text>("Pot/Coin").setText(shortCoins(pot));
    Root_Buff.get<Text>("AwardList/Title/Text")
        .setKey(choice->mCurBuffBoss() ? "pick-boss-buff" : "pick-buff");
    // They start from nothing, so that ShowPicks, at the end of UpdateBuffItem, lets the allowed
    // ones grow in.
    for (const char* const button : {"Btn_AdEndLessChange", "Btn_AdEndLessMore", "Btn_EndLessSure"})
        Root_Buff.get(button).setScale(0);
    UpdateBuffItem();
}

void BuffPanel::Hide()
{
    // A spark that OnClickEndLessSureBtn sent off and that lands while the panel is hidden finds
    // no choice, and so starts no level.
    choice = nullptr;
    for (const char* const part : {"Root_Buff", "Root_BuffDouble", "eff_lizifei", "eff_lizifei_AD"})
        Root_EndLess.get(part).setActive(false);
}

void BuffPanel::UpdateBuffItem()
{
    const BuffOffers::Cards& cards = choice->Cards();
    // Few cards stand in the middle, too.
    const int missing = std::max(BuffChoice::freeCards - int(cards.size()), 0);
    // With one card too few the row moves by 173, with two by 346; a full row, or one with video
    // cards as well, stays at 0.
    setX(Root_Buff.get("AwardList/Content"), fromCardToCard * float(missing) / 2);
    for (size_t i = 0; i < List_EndLess.size(); ++i) {
        List_EndLess[i].card.setActive(i < cards.size());
        // Undoes the fold of cards that were out, as ShowPicks folds cards but never unfolds them.
        List_EndLess[i].card.setScale(1);
        if (i < cards.size())
            List_EndLess[i].UpdateBuffDate(*cards[i], EndLessBuffType::eNormalBuff);
    }
    ShowPicks();
}

// Draws the picks as the choice has them now: a frame on each, the cards that are out folded away,
// and just those buttons that may be used. It has to follow each change of the picks.
void BuffPanel::ShowPicks()
{
    Frame("eff_kuang", choice->mCurNormalItem());
    Frame("eff_kuang1", choice->mCurNormalAdItem());
    Frame("eff_kuang_AD", choice->mCurAdItem());
    for (int card = 0; card < mostCards; ++card)
        if (IsOut(card))
            tween::scaleY(List_EndLess[size_t(card)].card, 0, foldSeconds).ease(Ease::OutSine);

    pop(Root_Buff.get("Btn_AdEndLessChange"), choice->MayChange(), changeComes);
    pop(Root_Buff.get("Btn_AdEndLessMore"), choice->MayPickMore(), pickAnswers).ease(Ease::OutBack);
    pop(Root_Buff.get("Btn_EndLessSure"), choice->MayConfirm(), pickAnswers).delay(confirmFollows);
    // Alone, the button stands in the middle; beside the offer of one more pick it moves 230
    // aside.
    setX(Root_Buff.get("Btn_EndLessSure"), choice->MayPickMore() ? buttonAside : 0);

    const bool hasPick = choice->MayConfirm();
    // The glove points at the second card until there is a pick, and then at the button that
    // confirms it.
    Root_Buff.get("AwardList/Content/BuffItem1/Tutorial_Create").setActive(isGuided && !hasPick);
    Root_Buff.get("Btn_EndLessSure/Tutorial_Sure").setActive(isGuided && hasPick);
    // PointAtSecondCard turns this hand on, so it has to be called after ShowPicks, not before.
    Root_Buff.get("Tutorial_NormalAd").setActive(false);
}

void BuffPanel::Frame(const char* name, std::optional<int> card) const
{
    Object& frame = Root_Buff.get(name);
    frame.setActive(card.has_value());
    if (card)
        frame.setWorldPosition(PlaceOf(card));
}

// It can't be picked any more.
bool BuffPanel::IsOut(int card) const
{
    // Video cards all stay open until one is taken; from then on the others are out.
    if (card >= BuffChoice::freeCards)
        return choice->mCurAdItem() && card != choice->mCurAdItem();
    // The free cards are settled by a second free pick, or by the first one if there are video
    // cards too. Until then another card can still be tapped. With picks 0 and 2, card 1 is out;
    // with pick 1 and no second, an empty optional differs from each index, so 0 and 2 are out
    // once settled.
    const bool isSettled = choice->mCurNormalAdItem() || (choice->HasAdCards() && choice->mCurNormalItem());
    return isSettled && card != choice->mCurNormalItem() && card != choice->mCurNormalAdItem();
}

// The card must have a value: value() throws on an empty one, and at() on an index beyond the
// list.
vec3 BuffPanel::PlaceOf(std::optional<int> card) const
{
    return List_EndLess.at(size_t(card.value())).card.worldPosition();
}

// --- picking

void BuffPanel::ClickEndLessItem(int card)
{
    // Pick has the last word, even on a card that isn't out. If it refuses, there is no sound and
    // nothing is drawn.
    if (IsOut(card) || !choice->Pick(card))
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceLevelEvent("Button_1_SelectBuff", choice->mCurNormalAdItem() ? "NormalAd" : "Normal");
    ShowPicks();
}

void BuffPanel::OnClickAdCard(int card)
{
    if (choice->mCurAdItem())
        return;
    // Runs only after the question and the video, long after the tap, so the choice is asked again
    // and may still refuse.
    const auto bought = [this, card] {
        if (!choice->VideoSucceedSelectAdBuff(card))
            return;
        ShowPicks();
        SDKManager::ServiceLevelEvent("Button_1_SelectBuff", "Ad");
    };
    UIBase::PlayBtnSound();
    description.Ask(*choice->Cards()[size_t(card)], EndLessBuffType::eNormalBuff,
                    {.label = "buff-by-video", .isDouble = true, .accepted = [this, bought] {
                         playEndlessVideo(SdkType::video_buffSix, *choice, bought);
                     }});
}

void BuffPanel::OnClickAdEndLessChangeBtn()
{
    if (!choice->MayChange())
        return;
    playEndlessVideo(SdkType::video_BuffQieBuff, *choice, [this] {
        // Changed cards need all of UpdateBuffItem, which fills, unfolds and centres them;
        // ShowPicks alone would leave the old faces.
        if (choice->VideoSucceedChangeEndLessBuff())
            UpdateBuffItem();
        SDKManager::ServiceEvent("Button_1_Buff_Change");
    });
}

void BuffPanel::OnClickAdEndLessMoreBtn()
{
    if (!choice->MayPickMore())
        return;
    playEndlessVideo(SdkType::video_buffNormalMove, *choice, [this] {
        SDKManager::ServiceEvent("Pattern_EndLessMore");
        if (!choice->VideoSucceedNormalMoreAdBuff())
            return;
        // Off before ShowPicks, which could otherwise put the glove on the confirm button while
        // the other hand points at a card.
        isGuided = false;
        ShowPicks();
        PointAtSecondCard();
    });
}

void BuffPanel::PointAtSecondCard() const
{
    if (Settings::get().has(shownKey))
        return;
    Settings::get().set(shownKey, 1);
    Object& hand = Root_Buff.get("Tutorial_NormalAd");
    hand.setActive(true);
    hand.setWorldPosition(Root_Buff.get("Btn_EndLessSure").worldPosition());
    // The hand glides from the confirm button to a card that isn't the pick: to card 1 if the pick
    // is card 0, otherwise to card 0.
    tween::worldPosition(hand, PlaceOf(choice->mCurNormalItem() == 0 ? 1 : 0), 0.5f);
}

void BuffPanel::OnClickEndLessSureBtn()
{
    if (!choice->Confirm())
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_AffirmBuff");
    Root_Buff.setActive(false);
    top.ShowLevel();
    top.ShowBook(true);
    // With this offer open, neither flight nor next level begins until it is answered.
    if (choice->MayDouble())
        return ShowDouble();

    // These picks fly with the slower spark, 0.5 seconds against 0.4, and nothing waits for it to
    // land.
    for (const std::optional<int>& second : {choice->mCurAdItem(), choice->mCurNormalAdItem()})
        if (second)
            top.FlyToBook(Root_EndLess.get("eff_lizifei_AD"), PlaceOf(second), secondFlightSeconds);
    // The next level waits for this spark. The choice is checked again on landing, because Hide
    // may have come during the flight, and Current() is used below without a check.
    top.FlyToBook(Root_EndLess.get("eff_lizifei"), PlaceOf(choice->mCurNormalItem()), flightSeconds, [this] {
        if (!choice)
            return;
        ModeLogic_endless::Current()->StartNextGame();
        arrive();
    });
}

// --- doubling

void BuffPanel::ShowDouble()
{
    const std::vector<int> picks = choice->Growing();
    for (size_t i = 0; i < mostPicks; ++i) {
        const EndLessItem item(Root_BuffDouble.get("BuffItem" + std::to_string(i)));
        // Whether BuffItem1 is active also tells OnClickBuffDoubleSureBtn later if there is a
        // second spark to send.
        item.card.setActive(i < picks.size());
        if (i < picks.size())
            item.UpdateBuffDate(*choice->Cards()[size_t(picks[i])], EndLessBuffType::eNormalBuff);
    }
    // A single pick stands in the middle; the first of two goes to -180.
    setX(Root_BuffDouble.get("BuffItem0"), picks.size() > 1 ? -cardAside : 0);
    Root_BuffDouble.setActive(true);
}

void BuffPanel::OnClickAdEndLessDoubleBtn()
{
    playEndlessVideo(SdkType::video_buffDouble, *choice, [this] {
        SDKManager::ServiceEvent("Button_1_Buff_Video");
        if (!choice->VideoSucceedDouble())
            return;
        // Doubled or not, the picks take the same way into the book and on to the next level.
        OnClickBuffDoubleSureBtn();
        ModeLogic_endless::Screen().UpdateUiLevel();
    });
}

void BuffPanel::OnClickBuffDoubleSureBtn()
{
    top.FlyToBook(Root_EndLess.get("eff_lizifei"), Root_BuffDouble.get("BuffItem0").worldPosition(),
                  flightSeconds, arrive);
    if (const Object& second = Root_BuffDouble.get("BuffItem1"); second.isActiveSelf())
        top.FlyToBook(Root_EndLess.get("eff_lizifei_AD"), second.worldPosition(), secondFlightSeconds);
    Root_BuffDouble.setActive(false);
    // Unlike in OnClickEndLessSureBtn, the level begins while the sparks still fly, so their
    // landing has only the level display to refresh.
    ModeLogic_endless::Current()->StartNextGame();
}
