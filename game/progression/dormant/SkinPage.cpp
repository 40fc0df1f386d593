/*
 * Shows the skins of one hero kind on a strip of cards and wears the one that the strip settles
 * on. ShowSmallSkinBtn fills the strip for a kind and moves it to the worn skin, and OnScrollPitch
 * then reports families to OnClickItem. The stored chosenKind links the two, since the strip knows
 * only the family. SkinManager decides what may be worn.
 */
#include "game/progression/dormant/SkinPage.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/progression/MenuWindow.h"
#include "game/progression/dormant/SkinManager.h"
#include "game/progression/looks.h"
#include "game/ui/dormant/FScrollPage.h"
#include "game/ui/showSprite.h"

static StoredInt chosenKind("SmallBtnState", {.most = SkinInfo::kinds - 1});

static void showSkin(Object& look, const SkinInfo& skin)
{
    const SkinManager& skins = SkinManager::Instance();
    const SkinLevel& level = skins.ShownLevel(skin.ID);
    // ShownLevel gives a locked skin its first level, so this sprite and the colours exist for it
    // too.
    showSprite(look, "level_" + std::to_string(level.SkinLevelSize));
    showSprite(look.get("Portrait"), skin.SkinIcon);
    look.get("Lock").setActive(!skins.IsUnlocked(skin.ID));
    look.get<Image>("Plate").setColour(skins.PlateColour(skin.ID));
    look.get<Text>("Plate/Name").setKey(skin.SkinName);

    Text& levelName = look.get<Text>("Level");
    // Without the escaping, the angle brackets around the name could be read as a tag.
    levelName.setText(escapeTags("<" + localText(level.SkinLevelName) + ">"));
    showReadably(look.get("Level"), skins.NameColour(skin.ID));
}

SkinPage::SkinPage(MenuWindow& window, Object& page) : page(page)
{
    for (int kind = 0; kind < SkinInfo::kinds; ++kind)
        window.OnButton(page.get("Kinds").child(size_t(kind)), [this, kind] { ShowSmallSkinBtn(kind); });
    // A click on a card only makes the sound here; the choice comes from the strip's callback
    // below.
    for (Button* const card : page.get("Cards/Strip").componentsBelow<Button>())
        card->onClick(UIBase::PlayBtnSound);
    page.get<FScrollPage>("Cards/Strip").OnScrollPitch = [this](int family) { OnClickItem(family); };
}

void SkinPage::ShowSmallSkinBtn(int kind)
{
    // Set before the strip is moved, because OnClickItem builds the skin's id from it.
    chosenKind = kind;
    for (int tab = 0; tab < SkinInfo::kinds; ++tab)
        MenuWindow::ShowTab(page.get("Kinds").child(size_t(tab)), tab == kind);

    SkinManager& skins = SkinManager::Instance();
    // The first look at a kind writes down what it wears.
    skins.Choose(skins.Chosen(kind).ID);
    // The family is the card's place on the strip: for kind 1, skins 1, 4 and 7 fill cards 0, 1
    // and 2.
    for (const SkinInfo& skin : skins.Skins())
        if (skin.Kind() == kind)
            showSkin(page.get("Cards/Strip/Content").child(size_t(skin.Family())).get("Look"), skin);
    ShowContent(skins.Chosen(kind));
    page.get<FScrollPage>("Cards/Strip").Init(skins.Chosen(kind).Family());
}

void SkinPage::OnClickItem(int family)
{
    SkinManager& skins = SkinManager::Instance();
    // Family 2 of kind 1 is skin 2 * 3 + 1 = 7.
    const SkinInfo& skin = skins.Skins().at(size_t(family * SkinInfo::kinds + chosenKind));
    // Choose ignores a locked skin, so the worn one stays while the locked one is still shown
    // large.
    skins.Choose(skin.ID);
    ShowContent(skin);
}

void SkinPage::ShowContent(const SkinInfo& skin) const
{
    const SkinManager& skins = SkinManager::Instance();
    showSkin(page.get("Shown"), skin);
    page.get<Text>("Bonus").setKey(skins.ShownLevel(skin.ID).AddtionDescribe);
    page.get<Text>("Badge/State").setKey(skins.IsUnlocked(skin.ID) ? "skin-worn" : "skin-locked");
}
