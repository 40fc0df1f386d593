/*
 * Draws the levels of the present chapter as a row of nodes and lets won prizes leave it. What a
 * node shows is worked out anew from the player's level and ChapterPrizes at each drawing. A prize
 * leaves in two timed steps, shrinking and then being booked, and the booking comes last. Stop can
 * therefore cut it short, and the prize is still there when the hub opens again.
 */
#include "game/hub/levels/ChapterStrip.h"

#include <algorithm>

#include "engine/anim/Tween.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/ModeChoice.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/boxes/ChapterPrizes.h"
#include "game/data/levels/Chapter.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/levels/ChestKind.h"
#include "game/ui/dialogs/HubWindows.h"
#include "game/ui/showSprite.h"

namespace {

struct NodeLook
{
    const char* disc;
    float size;
    // The current disc shows around its icon.
    float markScale;
    const char* style;
    Colour ink;
};
const NodeLook passed{"guan1", 68, 1, "plain", {9 / 255.0f, 84 / 255.0f, 106 / 255.0f, 1}};
const NodeLook current{"guan2", 98, 0.74f, "button", {1, 1, 1, 1}};
const NodeLook ahead{"guan3", 68, 1, "plain", {52 / 255.0f, 0.2f, 0.2f, 1}};

// A number makes way for the icon of its node.
constexpr float numberDrop = 50;
// So many digits fit a disc at their full size; a longer number shrinks to their width.
constexpr float fittingDigits = 2.5f;

// A prize shrinks, and is gone a little later.
constexpr float shrinkSeconds = 0.3f;
// Longer than the shrinking, so that the redraw, which restores the scale, doesn't cut it off.
constexpr float goneSeconds = 0.35f;

// Places in a chapter count from 1, while the nodes of the strip count from 0.
int firstLevel()
{
    return Chapter::LevelAt(Chapter::Of(PlayerDate::mPlayLevel), 1);
}

int coinLevel()
{
    return Chapter::LevelAt(Chapter::Of(PlayerDate::mPlayLevel), ChapterPrizes::coinPlace);
}

} // namespace

ChapterStrip::ChapterStrip(GUI_CompoundPanel& hub)
    : hub(hub), RootLVObj(hub.resource->get("Root_Lv")), RootContent(RootLVObj.get("Content"))
{
    hub.LanguageChanged.Add([this] { Draw(); }, this);
}

void ChapterStrip::ShowNomalLevel()
{
    if (ModeChoice::CurModeType == ModeType::endlessType)
        return;
    // Comes before the drawing, which reads the chest's level and kind.
    ChapterPrizes::Update();
    Draw();
    // The chest's level has been passed, but its icon was still on the strip when the hub last
    // closed.
    if (ChapterPrizes::ChestLevel() < PlayerDate::mPlayLevel && !ChapterPrizes::IsChestGone())
        Collect(ChapterPrizes::ChestLevel(), soon, &ChapterStrip::ChestGone);
}

void ChapterStrip::Run()
{
    // While a salary is due, the chapter's coins wait, so the two don't come together.
    if (!HubWindows::Instance().IsAnyOpen() && !ChapterPrizes::IsSalaryDue())
        ShowCoinAmin(soon);
}

void ChapterStrip::Stop()
{
    CoroutineHelper::Stop(*this);
    // The stopped timer would have cleared this. Left set, it would keep ShowCoinAmin from ever
    // starting again.
    areCoinsLeaving = false;
}

// --- drawing

ChapterStrip::Mark ChapterStrip::MarkOf(int level)
{
    // Coins stay on their node until its level is passed, and after that for as long as they are
    // due. They go before a chest, and a chest before the boss.
    if (level == coinLevel() && (PlayerDate::mPlayLevel <= level || ChapterPrizes::AreCoinsDue()))
        return Mark::Coins;
    if (level == ChapterPrizes::ChestLevel() && !ChapterPrizes::IsChestGone())
        return Mark::Chest;
    return Chapter::EndsWith(level) ? Mark::Boss : Mark::None;
}

Object& ChapterStrip::NodeOf(int level) const
{
    // The level must lie in the present chapter: a lower one would turn negative and become a huge
    // index.
    return RootContent.child(size_t(level - firstLevel()));
}

void ChapterStrip::Draw() const
{
    const int chapter = Chapter::Of(PlayerDate::mPlayLevel) + 1;
    RootLVObj.get<Text>("Chapter/Text").setText(localText("hub-chapter", {std::to_string(chapter)}));
    // Nine stretches join ten nodes: on the fourth level 3/9 of the road is done, on the last all
    // of it.
    RootLVObj.get<Image>("Road/Done")
        .setFill(float(PlayerDate::mPlayLevel - firstLevel()) / (Chapter::mChangeSceneByLevel - 1));
    for (int i = 0; i < Chapter::mChangeSceneByLevel; ++i)
        DrawNode(firstLevel() + i);
}

void ChapterStrip::DrawNode(int level) const
{
    const int playLevel = PlayerDate::mPlayLevel;
    const NodeLook& look = level < playLevel ? passed : level == playLevel ? current : ahead;
    Object& node = NodeOf(level);
    showSprite(node, look.disc);
    node.setSize(vec2(look.size));

    const Mark mark = MarkOf(level);
    Object& overlay = node.child(0);
    overlay.setActive(mark != Mark::None);
    // Also brings back an overlay that Collect has shrunk to nothing.
    overlay.setScale(look.markScale);
    // The icons stand in the order of Mark, so a child's index is its mark.
    for (size_t i = 0; i < overlay.childCount(); ++i)
        overlay.child(i).setActive(Mark(i) == mark);
    if (mark == Mark::Chest)
        showSprite(overlay.child(size_t(mark)), ChestKind::Of(ChapterPrizes::ChestKind()).sprite);

    Text& number = node.child(1).get<Text>("");
    const std::string digits = std::to_string(level);
    number.setText(digits);
    number.setStyle(look.style);
    // Three digits shrink to 2.5 / 3, about 0.83 of their size; one or two keep it. Beside an icon
    // the number isn't shrunk.
    if (mark == Mark::None)
        number.setSize(number.size() * std::min(1.0f, fittingDigits / float(digits.size())));
    number.setColour(look.ink);
    number.object().setPosition(vec3(0, mark == Mark::None ? 3 : -numberDrop, 0));
}

// --- prizes

void ChapterStrip::Collect(int level, float wait, void (ChapterStrip::*gone)())
{
    // The node is found now and kept for the shrinking, while the final step looks up its own node
    // when it runs.
    Object& overlay = NodeOf(level).child(0);
    CoroutineHelper::DelayRunByTime(
        wait, [&overlay] { tween::scale(overlay, 0, shrinkSeconds); }, this);
    CoroutineHelper::DelayRunByTime(
        wait + goneSeconds, [this, gone] { (this->*gone)(); }, this);
}

void ChapterStrip::ChestGone()
{
    ChapterPrizes::SetChestGone();
    // A gift code may have led to another chapter meanwhile.
    Draw();
}

void ChapterStrip::ShowCoinAmin(float wait)
{
    // Run asks each tick, so a departure under way must not be started again. A longer wait that
    // was asked for first also stands.
    if (areCoinsLeaving || !ChapterPrizes::AreCoinsDue())
        return;
    areCoinsLeaving = true;
    Collect(coinLevel(), wait, &ChapterStrip::PayCoins);
}

void ChapterStrip::PayCoins()
{
    areCoinsLeaving = false;
    // The coins become the player's here and not at the start of the shrinking.
    hub.Counters().PlayCoinFly(std::to_string(ChapterPrizes::TakeCoins()),
                               NodeOf(coinLevel()).worldPosition(), {}, HubCounters::Hint::Amount);
    // Drawn after the taking, so that MarkOf no longer finds the coins due.
    DrawNode(coinLevel());
}
