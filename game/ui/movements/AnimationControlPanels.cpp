/*
 * Opens and closes windows by moving or scaling their content while a mask fades in or out behind
 * it. A closed window has its root at scale 0, so each way of opening sets that to 1 first and
 * each way of closing sets it to 0 last. P_ShowHidePanelRoot picks the pair of movements by type;
 * the window of rows brings in its first row with nested tweens and the others with FollowRows.
 */
#include "engine/anim/GuiTweens.h"
#include "engine/gui/Image.h"
#include "engine/platform/Screen.h"
#include "game/ui/movements/AnimationControl.h"

namespace {

// The tweens' callbacks copy it by value, which copies just the references: the Window may be a
// local, but the three objects must outlive the movement.
struct Window
{
    Object& root;
    Object& content;
    // Darkens the screen behind it.
    Image& mask;

    void Darken(float seconds) const { tween::alpha(mask, 0.6f, seconds); }
    void Lighten(float seconds) const { tween::alpha(mask, 0, seconds); }
};

void grow(const Window& window, AnimationControl::Action callBack)
{
    window.root.setScale(1);
    window.content.setScale(0);
    tween::scale(window.content, 1, 0.2f).ease(Ease::OutBack).then(std::move(callBack));
    window.Darken(0.2f);
}

void shrink(const Window& window, AnimationControl::Action callBack)
{
    window.Lighten(0.2f);
    // The root vanishes before the callback runs, so the callback finds the window closed.
    tween::scale(window.content, 0, 0.2f).then([=, callBack = std::move(callBack)] {
        window.root.setScale(0);
        if (callBack)
            callBack();
    });
}

void slideIn(const Window& window, const Curve& curve, AnimationControl::Action callBack)
{
    window.root.setScale(1);
    window.content.setPosition(vec3(-Screen::get().canvasSize().x, 0, 0));
    window.content.setScale(0.5f);
    tween::positionX(window.content, 0, 0.2f).ease(curve);
    // Both tweens take 0.2 s, so the end of this one stands for the whole movement.
    tween::scale(window.content, 1, 0.2f).ease(Ease::InQuad).then(std::move(callBack));
    window.Darken(0.2f);
}

// From above the screen or from below it.
void fallIn(const Window& window, float height)
{
    window.root.setScale(1);
    // Takes x back to 0 as well, since slideOut leaves the content beyond the side of the screen.
    window.content.setPosition(vec3(0, height, 0));
    tween::positionY(window.content, 0, 0.3f).ease(Ease::InQuart);
    window.Darken(0.3f);
}

void slideOut(const Window& window, float x, float fadeSeconds)
{
    window.Lighten(fadeSeconds);
    tween::positionX(window.content, x, 0.3f).ease(Ease::InBack).then([=] {
        window.root.setScale(0);
        // fallIn doesn't set the content's scale, so it must be left at full size here.
        window.content.setScale(1);
    });
}

} // namespace

void AnimationControl::P_ShowHidePanelRoot(bool isShow, Object& Root_scale, Image& Img_mask,
                                           Object& ui_compoment, PanelAnimType animType, Action callBack)
{
    // The names cross here: ui_compoment is the outer root that is hidden, and Root_scale the
    // content that moves.
    const Window window{ui_compoment, Root_scale, Img_mask};
    const vec2 screen = Screen::get().canvasSize();

    switch (animType) {
    case PanelAnimType::Panel_CenterScale:
        isShow ? grow(window, std::move(callBack)) : shrink(window, std::move(callBack));
        break;
    case PanelAnimType::Panel_LeftInLeftOut:
        isShow ? slideIn(window, slideInCurve, std::move(callBack)) : slideOut(window, -screen.x, 0.2f);
        break;
    case PanelAnimType::Panel_DownInRightOut:
        // On a canvas 1920 high the content starts at -1820 here and at 2020 in the case below;
        // positions count upwards.
        isShow ? fallIn(window, 100 - screen.y) : slideOut(window, screen.x, 0.3f);
        break;
    case PanelAnimType::Panel_UpInRightOut:
        isShow ? fallIn(window, 100 + screen.y) : slideOut(window, screen.x, 0.3f);
        break;
    }
}

// --- a window of several rows

// How far to the left of the screen the rows wait.
static constexpr float rowsAway = 1200;

static void moveLeft(Object& row)
{
    row.setPosition(row.position() - vec3(rowsAway, 0, 0));
}

void AnimationControl::P_PanelLeftInLeftOutWithScale(bool isShow, Object& Root_scale,
                                                     std::span<Object* const> Trans, Image& Img_mask,
                                                     Object& ui_compoment, Action callBack)
{
    const Window window{ui_compoment, Root_scale, Img_mask};
    // There must be at least one row: front() of an empty span is undefined.
    Object& first = *Trans.front();
    if (!isShow) {
        // The content leaves as a whole and the rows keep their places in it; the next showing
        // puts it back to 0.
        slideOut(window, first.position().x - rowsAway, 0.2f);
        return;
    }

    window.root.setScale(1);
    window.content.setPosition(vec3(0));
    window.Darken(0.2f);
    for (Object* row : Trans)
        moveLeft(*row);
    // Flat until it has arrived: it slides for 0.2 s, then unfolds for 0.2 s, and the others start
    // at 0.4 s.
    first.setScale(vec3(first.scale().x, 0.1f, first.scale().z));

    // Handles, because these rows are first moved after that delay.
    std::vector<Target> others(Trans.begin() + 1, Trans.end());
    tween::worldX(first, 0, 0.2f).ease(Ease::OutBack).then([=, this, &first, others = std::move(others)] {
        tween::scaleY(first, 1, 0.2f).ease(Ease::OutBack).then([=, this] {
            run(FollowRows(others, callBack));
        });
    });
}

Routine AnimationControl::FollowRows(std::vector<Target> rows, Action callBack)
{
    // Rows start 0.1 s apart but take 0.3 s each, so several move at once. The callback comes 0.1
    // s after the last start, with that row still on its way, or at once if there are no other
    // rows. A destroyed row ends the chain without it.
    for (const Target& row : rows) {
        if (!row)
            co_return;
        tween::worldX(*row, 0, 0.3f).ease(Ease::OutBack);
        co_await seconds(0.1f);
    }
    if (callBack)
        callBack();
}
