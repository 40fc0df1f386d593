/*
 * Shows the size of the army and the gold, and flashes a plate red when a purchase is refused.
 * Gold counts up or down in Run from what is on show to the new amount, while the army's number is
 * simply rewritten on Refresh.
 */
#include "game/hud/bars/TopBar.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/hints/GUI_HintPanel.h"

static constexpr float animTimer = 0.4f;
static constexpr int mostGold = 99999;

TopBar::TopBar(GUI_GamePanel& panel)
    : HudPart(panel), heroPlate(panel.resource->get<Image>("Root_Top/Top/BG")),
      goldPlate(panel.resource->get<Image>("Root_Top/Top/BG1")),
      Txt_HeroCount(heroPlate.object().get<Text>("Img_HeroCount/Txt_HeroCount")),
      Txt_maxCount(heroPlate.object().get<Text>("Img_HeroCount/maxCount")),
      Txt_GoldCount(panel.resource->get<Text>("Root_Top/Top/Img_GoldCount/Txt_GoldCount")),
      mLerp(animTimer, 0, 0)
{
}

void TopBar::ReSetGame()
{
    // The new battle isn't there yet to be asked for its army, so this starts from zero; the limit
    // comes from the player's data.
    Txt_HeroCount.setText("0");
    Txt_maxCount.setText("/" + std::to_string(PlayerDate::mCurGameHeroCount));
}

void TopBar::Run(float SecTime)
{
    if (!mLerp.isFinished())
        ShowGold(int(mLerp.Run(SecTime)));
}

void TopBar::Refresh()
{
    // Takes the current mode and not LiveBattle, so the number also changes while the battle is
    // paused. There may be no mode yet.
    if (const ModeLogicBase* battle = ModeLogicManager::Instance().mCurMode())
        Txt_HeroCount.setText(std::to_string(battle->recruits.HeroCount()));
}

void TopBar::UpdateTxt_GoldCount(int GoldCount, bool isPlayAnim)
{
    // Larger amounts are shown as 99999; the gold itself is not changed.
    const int count = std::min(GoldCount, mostGold);
    if (!isPlayAnim)
        ShowGold(count);
    // Starts from the number on show, so a change in the middle of a count goes on from there.
    // Without animation ShowGold has already set that number, so start and goal are equal and an
    // older count is dropped.
    mLerp.reset(float(shownGold), float(count));
}

void TopBar::ShowGold(int count)
{
    shownGold = count;
    Txt_GoldCount.setText(std::to_string(count));
}

void TopBar::ShowEffMaxHero()
{
    const ModeLogicBase* battle = panel.LiveBattle();
    // Below the limit the refusal means that the free places aren't enough for what was wanted,
    // hence the second text. No live battle counts as full.
    const bool isFull = !battle || battle->recruits.HeroCount() >= PlayerDate::mCurGameHeroCount;
    Refuse(isFull ? "army-full" : "army-nearly-full", heroPlate);
}

void TopBar::ShowEffMaxGold()
{
    Refuse("gold-short", goldPlate);
}

void TopBar::Refuse(const char* reason, Image& plate)
{
    static constexpr Colour red{1, 0.35f, 0.3f, 1};
    static constexpr float flash = 0.3f, secondFlash = 0.45f;
    GUI_HintPanel::Open().ShowHint(localText(reason), HintAnimType::eGameCreat);
    // The first flash runs from 0 to 0.3 seconds and the second from 0.45 to 0.75, so the plate is
    // white for 0.15 between them. Each sets white at its end, or the plate would stay red.
    for (const float delay : {0.0f, secondFlash})
        tween::colour(plate, red, flash).delay(delay).then([&plate] { plate.setColour(white); });
}
