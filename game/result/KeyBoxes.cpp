/*
 * Lets the player spend three keys on nine boxes and shows what comes out. OnEnterBoxItem has to
 * come first: it rolls the contents, claims the first three and resets the display. Each opening
 * then takes the next content in that order, whichever box was clicked, and UpdateAwardShow
 * reveals it a moment later. Run drives the coin counter, the opening by time-out and the shaking;
 * before the first OnEnterBoxItem there are no keys and no closed boxes, so clicks, time-out and
 * shaking do nothing.
 */
#include "game/result/KeyBoxes.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/ui/InputArea.h"
#include "game/ui/flights/GUI_Coins.h"

namespace {

constexpr int mMaxKeyCount = 3;
// Whoever opens nothing for so long gets the first boxes.
constexpr float mMaxWaitTime = 8;
constexpr float shakesEvery = 1.4f;
constexpr float opensIn = 0.2f;
constexpr float countsUpIn = 0.6f;
// Until then a glove points at the next box.
constexpr int mShowVideoTutorialLevel = 10;

// The picture changes every ten levels and stays at the ninth from level 80 on: kind 2 at level 25
// gives 25 / 10 + 1 = 3 and so itemBg2_3.
std::string cardOf(int kind)
{
    static constexpr int highestTier = 9;
    const int tier = std::min(ArmyLevels::itemMaxLevelAry[size_t(kind)] / 10 + 1, highestTier);
    return "itemBg" + std::to_string(kind) + "_" + std::to_string(tier);
}

struct Look
{
    std::string sprite;
    const char* key;
    std::string amount;
};

// Only display data; nothing is granted here. Coins are a multiple of what the battle paid: a
// grant of 3 after a battle of 200 shows 600. The promoted kind must be the one passed to Claim,
// or the card would show another troop than the one that was raised.
Look lookOf(EndBoxType content, int coins, int PromoteId)
{
    using enum EndBoxType;
    const EndBoxes::Grant grant = EndBoxes::GrantOf(content, false);
    switch (content) {
    case Vit:
        return {"battery", "box-stamina", std::to_string(grant.vit)};
    case SuperSoldier:
        return {"itemBg1_8", "box-super", std::to_string(grant.buffValue)};
    case OneCorpsPromote:
    case ThreeCorpsPromote:
        return {cardOf(PromoteId), "box-level", std::to_string(grant.levels)};
    case openingTenyongshi:
        return {cardOf(1), "box-warriors", "5"};
    case openingTenGongjian:
        return {cardOf(2), "box-archers", "5"};
    case openingFivefashi:
        return {cardOf(3), "box-mages", "5"};
    case doubleAttack:
        return {"swords", "box-attack", ""};
    default:
        return {"coins", "box-coins", CoinUnit::UnitConversion(std::to_string(grant.coins * coins), true)};
    }
}

} // namespace

KeyBoxes::KeyBoxes(UIBase& panel) : stage(panel.resource->get("Succeed")), shownSum(countsUpIn, 0, 0)
{
    for (int id = 0; id < EndBoxes::BoxNumber; ++id) {
        const std::string path = "BoxList/Item" + std::to_string(id);
        boxes.push_back(&stage.get(path));
        InputArea::AttachGUIOnClick(panel, "Succeed/" + path, [this, id] { OnClickOpenBox(id); });
    }
}

void KeyBoxes::OnEnterBoxItem(int battleCoins)
{
    coins = battleCoins;
    PromoteId = ArmyLevels::GetMinLevelId();
    contents = EndBoxes::Roll(PlayerDate::mPlayLevel);
    // Only as many contents are claimed as there are keys. OnClickOpenBox reads exactly these, so
    // what is shown matches what was given. PromoteId is fixed before the claim, since a promotion
    // may change which level is the lowest.
    EndBoxes::Claim(std::span(contents).first(mMaxKeyCount), false, coins, PromoteId);

    mCurKeyCount = mMaxKeyCount;
    mCurWaitTime = mCurPlayAnimTime = 0;
    sum = 0;
    shownSum.reset(0, 0);
    closed.clear();
    for (int id = 0; id < EndBoxes::BoxNumber; ++id) {
        closed.push_back(id);
        boxes[size_t(id)]->get("Box").setActive(true);
        boxes[size_t(id)]->get("Award").setActive(false);
        boxes[size_t(id)]->get<Text>("Box/Box/NeedKey").setText("");
    }
    stage.get("Btn_Normal").setScale(0);
    ShowKeys();
}

void KeyBoxes::ShowKeys()
{
    for (int key = 0; key < mMaxKeyCount; ++key)
        stage.get("Key/Item" + std::to_string(key) + "/Key").setActive(key < mCurKeyCount);
    // The front is the closed box with the lowest id, as the list is filled in ascending order and
    // only ever loses entries. At least six boxes stay closed, so it always exists.
    const bool isGuided = PlayerDate::mPlayLevel < mShowVideoTutorialLevel && mCurKeyCount > 0;
    for (int id = 0; id < EndBoxes::BoxNumber; ++id)
        boxes[size_t(id)]->get("TutorialTips").setActive(isGuided && id == closed.front());
}

void KeyBoxes::OnClickOpenBox(int id)
{
    // A box leaves the list at its first opening, so a second click on it finds nothing and costs
    // no key.
    const auto box = std::ranges::find(closed, id);
    if (box == closed.end())
        return;
    if (mCurKeyCount == 0) {
        Play(id, "Btn_CountAwardAnim_1_dianji");
        boxes[size_t(id)]->get<Text>("Box/Box/NeedKey").setKey("need-key");
        return;
    }
    // Read before the key is taken: 3 keys left give index 0, 2 give 1 and the last one gives 2.
    const EndBoxType content = contents[size_t(mMaxKeyCount - mCurKeyCount)];
    closed.erase(box);
    --mCurKeyCount;
    ShowKeys();
    Play(id, "Btn_CountAwardAnim_1_open");
    GameAudio::PlayAudio("soure_kaixiangzi");
    CoroutineHelper::DelayRunByTime(
        opensIn, [this, id, content] { UpdateAwardShow(id, content); }, this);
    // The way on appears only when all keys are spent, delayed until the last award is uncovered.
    if (mCurKeyCount == 0)
        tween::scale(stage.get("Btn_Normal"), 1, 0.15f).delay(opensIn).ease(Ease::OutBack);
}

void KeyBoxes::UpdateAwardShow(int id, EndBoxType content)
{
    const Object& box = *boxes[size_t(id)];
    const Look look = lookOf(content, coins, PromoteId);
    box.get("Box").setActive(false);
    box.get("Award").setActive(true);
    box.get<Image>("Award/Icon").setSprite(AssetSource::get().sprite(look.sprite));
    box.get<Text>("Award/Des").setText(LocalizationManager::Instance().GetValue(look.key, {look.amount}));
    const EndBoxes::Grant grant = EndBoxes::GrantOf(content, false);
    box.get("Award/Icon/LevelUp").setActive(grant.levels > 0);
    // The rest is for coins alone; other awards don't touch the counter.
    if (grant.coins == 0)
        return;

    const int gained = grant.coins * coins;
    Text& counter = stage.get<Text>("Coins");
    GUI_Coins::Open().StartFlyCoins(std::to_string(gained),
                                    {.startPos = box.worldPosition(),
                                     .endPos = counter.object().worldPosition(),
                                     .minDis = 0.15f,
                                     .maxDis = 0.55f,
                                     .disRatio = 10,
                                     .minTime1 = 0.25f},
                                    {});
    GameAudio::PlayAudio("soure_daliangjinbi");
    // A step of zero reads the counter without moving it, so a second coin box goes on from what
    // is visible. If the counter has reached 250 on its way to 600 and 400 more come, it runs from
    // 250 to 1000 instead of jumping.
    const float shown = shownSum.Run(0);
    sum += gained;
    shownSum.reset(shown, float(sum));
}

void KeyBoxes::Run(float SecTime)
{
    // Once the count has finished, the whole number is shown itself, so that no rounding of the
    // float remains in the final sum.
    const int shown = shownSum.isFinished() ? sum : int(shownSum.Run(SecTime));
    stage.get<Text>("Coins").setText(CoinUnit::UnitConversion(std::to_string(shown), true));
    UpdateWait(SecTime);
    Shake(SecTime);
}

void KeyBoxes::UpdateWait(float SecTime)
{
    // The first opened box ends the waiting for good. When the time runs out no box has been
    // opened, so ids 0 to 2 are all closed and use up exactly the three keys.
    if (mCurKeyCount < mMaxKeyCount)
        return;
    mCurWaitTime += SecTime;
    if (mCurWaitTime >= mMaxWaitTime)
        for (int id = 0; id < mMaxKeyCount; ++id)
            OnClickOpenBox(id);
}

// One of the closed boxes calls for attention.
void KeyBoxes::Shake(float SecTime)
{
    mCurPlayAnimTime += SecTime;
    // With no key left, a shaking box would invite a click that can't open it.
    if (mCurPlayAnimTime < shakesEvery || mCurKeyCount == 0)
        return;
    mCurPlayAnimTime = 0;
    Play(closed[size_t(Random::decoration().range(0, int(closed.size())))], "Btn_CountAwardAnim_1");
}

void KeyBoxes::Play(int id, const char* clip)
{
    boxes[size_t(id)]->get<Animator>("Box/Box").play(clip);
}
