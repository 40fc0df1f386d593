/*
 * Shows one unpaid unlock at a time and pays coins for it. Earn queues the unlock and holds the
 * window back until the card is reported to have arrived; after that the window can open for the
 * front of the queue. The button takes the unlock off the queue and pays the sum that was worked
 * out on opening.
 */
#include "game/hub/offers/cards/UI_ShowUnlockLevel.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/CardLook.h"

static constexpr int levelsPerReward = 5;

UI_ShowUnlockLevel::UI_ShowUnlockLevel(GUI_CompoundPanel& hub)
    : CoinOffer(hub, "UI_ShowUnlockLevel",
                {.main = "merge", .sub = "levelup_reward", .type = "coin", .name = "", .idKey = ""})
{
    OnButton("Btn_express", [this] { OnBtnExpressClick(); });
}

void UI_ShowUnlockLevel::Earn(BoardCard unlock)
{
    unpaid.Add(unlock);
    isCardOnItsWay = true;
}

void UI_ShowUnlockLevel::ShowHideUnLockLevel(bool isShow)
{
    if (!isShow)
        return Hide();
    if (!IsWaiting())
        return;
    ChangeRoleInfo(unpaid.First());
    GameAudio::PlayAudio("soure_bingzhongshengji");
    Show();
}

void UI_ShowUnlockLevel::ChangeRoleInfo(BoardCard card)
{
    // Kept as a member, so the button pays just the sum shown. The division is whole: level 15
    // asks for reward 15 / 5 = 3.
    coinStr = UIStringCounter::GetStrCoinsUnLock(card.level / levelsPerReward);
    WriteGain("Img_coins/Ttx_coins", coinStr);
    CardLook::ShowPicture(Root_scale.get<Image>("Img_heart"), card);
    CardLook::ShowLevel(Root_scale.get<Image>("Img_heart/Img_lv_bg"),
                        Root_scale.get<Text>("Img_heart/Img_lv_bg/Txt_level"), card);

    const auto showStat = [this](const std::string& path, const char* caption, const std::string& value) {
        Root_scale.get<Text>(path).setKey(caption);
        Write(path + "/Txt_content", value);
    };
    // A miner uses the same two fields and rows as a fighter, only under other captions.
    const bool isMiner = card.IsMiner();
    const CardStats::RoleInfo info = CardStats::GetRoleInfoByType(card);
    showStat("Txt_attack", isMiner ? "unlock-capacity" : "unlock-attack", info.attack);
    showStat("Txt_attackSpeed", isMiner ? "unlock-speed" : "unlock-attack-speed", info.attackSpeed);
    showStat("Txt_hp", "unlock-hp", info.hp);
}

void UI_ShowUnlockLevel::OnBtnExpressClick()
{
    // Leaves the queue before the window closes, so the next opening finds the following unlock in
    // front.
    unpaid.RemoveFirst();
    PayFree(coinStr, "Btn_express", [this] { ShowHideUnLockLevel(false); });
}
