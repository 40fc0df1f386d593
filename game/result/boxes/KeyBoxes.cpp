/*
 * Turns taps into opened boxes as long as there are keys, and counts up the coins that come out. A
 * tap goes through OnClickOpenBox and Open to a delayed Reveal, while AutoGetBox enters at Open
 * and so leaves the lesson counts alone. OnEnterBoxItem has to come before any of this, since
 * contents is null until then. Run needs steady calls: it moves the shown sum and times the
 * shaking.
 */
#include "game/result/boxes/KeyBoxes.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/result/coinShow.h"
#include "game/ui/InputArea.h"

static constexpr float shortestRest = 1.3f;
static constexpr float longestRest = 1.5f;
static constexpr float opensIn = 0.2f;
static constexpr float countsUpIn = 0.6f;
// Until then a glove points at the next box, also when the lessons are over.
static constexpr int mShowVideoTutorialLevel = 10;

KeyBoxes::KeyBoxes(UIBase& panel, const std::string& root, std::function<void()> keysSpent)
    : stage(panel.resource->get(root)), keysSpent(std::move(keysSpent)), shownSum(countsUpIn, 0, 0)
{
    for (size_t id = 0; id < EndBoxes::BoxNumber; ++id) {
        const std::string path = root + "/BoxList/Item" + std::to_string(id);
        mEndBoxItemList.emplace_back(panel.resource->get(path));
        // The id is captured and not the element, because the vector may move its elements while
        // it grows.
        InputArea::AttachGUIOnClick(panel, path, [this, id] { OnClickOpenBox(mEndBoxItemList[id]); });
    }
}

void KeyBoxes::OnEnterBoxItem(const EndBoxes& boxes)
{
    // A reveal still pending from the last victory would otherwise show an open box among the new
    // ones.
    CoroutineHelper::Stop(*this);
    contents = &boxes;
    opened = mCurClickTutorialCount = 0;
    isLocked = false;
    sum = 0;
    shownSum.reset(0, 0);
    for (EndBoxItem& box : mEndBoxItemList)
        box.ResetInfo();
    ResetKeyMaxCount();
    PlayBoxAnimShow();
}

void KeyBoxes::ResetKeyMaxCount()
{
    mCurKeyCount = mMaxKeyCount;
    for (EndBoxItem& box : mEndBoxItemList)
        box.ForgetKey();
    ShowKeys();
}

bool KeyBoxes::IsTaught() const
{
    return mCurClickTutorialCount < mMaxKeyCount &&
           PlayerDate::mCurEndBoxTutorialCount < PlayerDate::mMaxEndBoxTutorialCount;
}

void KeyBoxes::ShowKeys()
{
    for (int key = 0; key < mMaxKeyCount; ++key)
        stage.get("Key/Item" + std::to_string(key) + "/Key").setActive(key < mCurKeyCount);

    bool isGuided = HasKey() && (IsTaught() || PlayerDate::mPlayLevel < mShowVideoTutorialLevel);
    // The exchange runs for closed boxes only, so the first of them gets the glove and the later
    // ones lose it: with boxes 0 and 1 open it points at 2.
    for (EndBoxItem& box : mEndBoxItemList)
        box.ShowTutorialTips(!box.isClick() && std::exchange(isGuided, false));
}

void KeyBoxes::OnClickOpenBox(EndBoxItem& box)
{
    if (isLocked || box.isClick())
        return;
    if (!HasKey())
        return box.AskForKey();
    // Counted before Open, because Open calls ShowKeys, which asks IsTaught again.
    if (IsTaught()) {
        ++mCurClickTutorialCount;
        PlayerDate::ChangeEndBoxTutorialCount();
    }
    Open(box);
}

void KeyBoxes::AutoGetBox()
{
    for (EndBoxItem& box : mEndBoxItemList)
        if (HasKey() && !box.isClick())
            Open(box);
}

void KeyBoxes::Open(EndBoxItem& box)
{
    box.Open(contents->Content(opened++));
    --mCurKeyCount;
    ShowKeys();
    GameAudio::PlayAudio("soure_kaixiangzi");
    CoroutineHelper::DelayRunByTime(
        opensIn, [this, &box] { Reveal(box, EndBoxes::Worth::Plain); }, this);
    // Runs at once, 0.2 seconds before the last box shows its content.
    if (!HasKey())
        keysSpent();
}

void KeyBoxes::ShowDoubled()
{
    // Reveal adds the doubled coins of each box anew, while shownSum goes on from the number on
    // the screen: 900 climbs to 1800 without falling to 0.
    sum = 0;
    for (EndBoxItem& box : mEndBoxItemList)
        if (box.isClick())
            Reveal(box, EndBoxes::Worth::Doubled);
}

void KeyBoxes::Reveal(EndBoxItem& box, EndBoxes::Worth worth)
{
    const int64_t coins = box.ShowContent(*contents, worth);
    if (coins == 0)
        return GameAudio::PlayAudio("soure_bingzhongshengji");
    flyCoins(coins, box.Place(), stage.get("Coins"));
    sum += coins;
    shownSum.reset(shownSum.Run(0), float(sum));
}

void KeyBoxes::Run(float SecTime)
{
    const auto counted = int64_t(shownSum.Run(SecTime));
    // A float holds every whole number only up to 16,777,216, so the final text is taken from sum.
    stage.get<Text>("Coins").setText(shortCoins(shownSum.isFinished() ? sum : counted));
    untilShake -= SecTime;
    if (untilShake <= 0)
        PlayBoxAnimShow();
}

// One of the closed boxes calls for attention; without keys, for more of them.
void KeyBoxes::PlayBoxAnimShow()
{
    Random& random = Random::decoration();
    untilShake = random.range(shortestRest, longestRest);
    // A place among the closed boxes: with 3 open, turn is 0 to 5, and a 2 shakes the third closed
    // one. After that turn is negative and matches no more.
    int turn = random.range(0, EndBoxes::BoxNumber - opened);
    for (EndBoxItem& box : mEndBoxItemList)
        if (!box.isClick() && turn-- == 0)
            box.Shake();
}
