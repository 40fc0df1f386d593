/*
 * Runs the window in which the player picks a battle mode from a ring of cards. Opening it sends
 * the page and its bars away; closing it stores the mode, hides the window and brings the bars
 * back a moment later. Opened and Closed tell others about both ends. The mode itself lives in
 * ModeChoice, and the stored copy lets ShowStartGameMode restore the endless mode when the hub
 * opens again.
 */
#include "game/hub/start/UI_GameMode.h"

#include <utility>

#include "engine/gui/text/Text.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/start/ChallengePage.h"
#include "game/ui/carousel/ModeCarousel.h"

// How the choice is stored, in the order of ModeType.
static constexpr int storedChoices[] = {1, 3, 2, 4};

// The bars come back when the ring has gone, and sooner for somebody who has only looked.
static constexpr float barsAfterCard = 0.2f;
static constexpr float barsAfterBack = 0.1f;

// The mode serves as the index, so a new ModeType needs its entry at the same place in
// storedChoices, or this reads a wrong number or past the end.
static void storeChoice()
{
    Settings::get().set("NowGameMode", storedChoices[size_t(ModeChoice::CurModeType)]);
}

UI_GameMode::UI_GameMode(GUI_CompoundPanel& hub, ChallengePage& page)
    : UI_UIBase(hub.resource->get("Root_GameMode")), hub(hub), page(page),
      dialog(hub, "Root_GameMode", {"Root_GameMode_Enit", "Root_GameMode_Exit"}),
      carousel(ui_compoment.get<ModeCarousel>("ModeCarousel"))
{
    for (const char* const button : {"Root_Bottom/Buttom/Btn_GameMode", "Tutorial_endless/Btn_GameMode"})
        hub.OnButton(button, [this] { OnClickBtn_GameMode(); });
    for (const char* const card : {"Btn_Normal", "Btn_Endless"})
        dialog.OnButton(std::string("ModeCarousel/") + card, [this, card] { OnClickCard(card); });
    dialog.OnButton("Btn_back", [this] { Close(barsAfterBack); });
    dialog.OnButton("Mask", [this] { Close(barsAfterBack); });
    // These only come to the middle.
    for (const char* const card : {"ModeCarousel/QiDai1", "ModeCarousel/QiDai2"})
        dialog.OnButton(card, [] {});
}

void UI_GameMode::ShowStartGameMode()
{
    HideCurtains();
    // This has to be read before storeChoice writes over it.
    const bool wasEndless =
        Settings::get().getInt("NowGameMode") == storedChoices[size_t(ModeType::endlessType)];
    // The first opening clears the flag and restores nothing, so a stored endless mode is replaced
    // by the current one below. From the second opening on, a stored endless mode is taken up
    // again.
    if (!std::exchange(IsFirstStartGame, false) && wasEndless)
        ModeChoice::CurModeType = ModeType::endlessType;
    storeChoice();
}

void UI_GameMode::OnClickBtn_GameMode()
{
    SDKManager::ServiceEvent("Button_1_Pattern");
    carousel.OpenEndless();
    UnlockEndless();
    dialog.Show();
    page.ShowHideBottomTop(false);
    Opened.Tell();
}

void UI_GameMode::UnlockEndless()
{
    const int limit = PlayerDate::EndlessLimitLevelMin;
    Object& lock = ui_compoment.get("ModeCarousel/Btn_Endless/lock_Endless");
    // The limit itself is still locked: with a limit of 5, level 5 shows the lock and level 6
    // doesn't.
    lock.setActive(PlayerDate::mPlayLevel <= limit);
    lock.get<Text>("Txt_cotent").setText(localText("mode-endless-lock", {std::to_string(limit)}));
}

void UI_GameMode::PlayQieHuanEff(bool isEndless)
{
    // Both go off first, so the curtains for day and night are not on together.
    HideCurtains();
    hub.resource->get(isEndless ? "eff_qiejiemian_N" : "eff_qiejiemian_R").setActive(true);
}

void UI_GameMode::HideCurtains()
{
    for (const char* const curtain : {"eff_qiejiemian_N", "eff_qiejiemian_R"})
        hub.resource->get(curtain).setActive(false);
}

void UI_GameMode::OnClickCard(const std::string& card)
{
    // A card without a lock gives null here and counts as open.
    const Object* const lock = ui_compoment.find("ModeCarousel/" + card + "/lock_Endless");
    // The first tap on a card beside it only brings it to the middle.
    if (carousel.IsCentered(card) && !(lock && lock->isActiveSelf()))
        Close(barsAfterCard);
}

void UI_GameMode::OnClickQuick()
{
    if (!carousel.IsCentered("QiDai1"))
        return;
    ModeChoice::CurModeType = ModeType::newNomalType;
    Close(barsAfterCard);
}

void UI_GameMode::Close(float barsAfter)
{
    storeChoice();
    dialog.Hide();
    const auto showBars = [this] {
        page.ShowHideBottomTop(true);
        Closed.Tell();
    };
    // Closed is told together with the return of the bars, so listeners find the page already
    // restored.
    CoroutineHelper::DelayRunByTime(barsAfter, showBars, this);
}
