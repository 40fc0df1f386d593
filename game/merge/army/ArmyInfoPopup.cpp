/*
 * Fills a small panel with one army card's figures, fades it in on a press and out again after the
 * release. Both directions share one tween handle, so each first cancels what the other began.
 */
#include "game/merge/army/ArmyInfoPopup.h"

#include "engine/anim/GuiTweens.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/troops/CardStats.h"
#include "game/data/troops/HeroCards.h"
#include "game/merge/CardLook.h"

static constexpr float fadeSeconds = 0.15f;
// The fade-out waits this long first, so the panel is gone 1.2 + 0.15 = 1.35 seconds after the
// release.
static constexpr float lingerSeconds = 1.2f;
// The popup's picture stops one tier short of the board's.
static constexpr int highestPictureLevel = 79;

void ArmyInfoPopup::OnDownItemArmyInfo(BoardCard army)
{
    Fill(army);
    root.setActive(true);
    fade.cancel();
    fade = tween::alpha(root.get<Group>(""), 1, fadeSeconds);
}

void ArmyInfoPopup::OnUpItemArmyInfo()
{
    Group& group = root.get<Group>("");
    fade.cancel();
    // A release may come in the middle of the fade-in; without this the panel would linger half
    // transparent.
    group.setAlpha(1);
    fade = tween::alpha(group, 0, fadeSeconds).delay(lingerSeconds).then([this] { root.setActive(false); });
}

void ArmyInfoPopup::Fill(BoardCard army) const
{
    const CardStats::RoleInfo info = CardStats::GetRoleInfoByType(army);
    // A miner's capacity and speed sit in the same two fields as a fighter's attack values, so
    // only the labels differ.
    const bool isMiner = army.IsMiner();
    root.get<Text>("Txt_name").setText(HeroCards::ChangeNameByLevelType(army.level, army.kind));
    root.get<Text>("Info0").setText(localText(isMiner ? "army-capacity" : "army-attack", {info.attack}));
    root.get<Text>("Info1").setText(
        localText(isMiner ? "army-speed" : "army-attack-speed", {info.attackSpeed}));
    root.get<Text>("Info2").setText(localText("army-hp", {info.hp}));
    // Only the picture is capped: level 80 would show picture 79, while the badge below still gets
    // 80.
    CardLook::ShowPicture(root.get<Image>("Icon"), {army.kind, std::min(army.level, highestPictureLevel)});
    CardLook::ShowLevel(root.get<Image>("Icon/Img_lv_bg"), root.get<Text>("Icon/Txt_level"), army);
}
