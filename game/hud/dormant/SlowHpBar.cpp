/*
 * Draws health as two fills over one value: after a hit "up" reaches it in 0.15 seconds and
 * "blood" in 0.6. SubHp starts both runs, while Init and AddHp set the fills at once through Jump.
 * HpShow restarts the 3 seconds that update counts down before the bar fades.
 */
#include "game/hud/dormant/SlowHpBar.h"

#include "engine/anim/Animator.h"
#include "engine/anim/GuiTweens.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"

static constexpr float mHpCostTime = 0.15f;
static constexpr float mBloodCostTime = 0.6f;
static constexpr float mMaxTime = 3;
static constexpr float fadeSeconds = 0.15f;

void SlowHpBar::Init(int hp, int maxHp)
{
    // At least 1, because Fill divides by it.
    mTotalValue = std::max(maxHp, 1);
    mCurValue = hp;
    Jump();
    HpShow(true);
}

void SlowHpBar::InitWithSub(int hp, int maxHp, int subvalue)
{
    // The bar first stands at the health before the hit, so that the loss can be seen running
    // down.
    Init(hp, maxHp);
    SubHp(subvalue);
}

void SlowHpBar::SubHp(int SubValue)
{
    // An empty bar takes no more hits, so finish is not set off again by them.
    if (mCurValue <= 0)
        return;
    mCurValue = std::max(mCurValue - SubValue, 0);
    // The old runs must stop, or they would pull the same fills towards the old value.
    hpRun.cancel();
    bloodRun.cancel();
    hpRun = tween::fill(object().get<Image>("up"), Fill(), mHpCostTime).then([this] {
        if (callbacks.hpLerp)
            callbacks.hpLerp(mCurValue);
    });
    bloodRun =
        tween::fill(object().get<Image>("blood"), Fill(), mBloodCostTime).then([this] { BloodRests(); });
    HpShow(true);
    object().get<Animator>("").play("Hit");
}

void SlowHpBar::BloodRests()
{
    if (callbacks.bloodLerp)
        callbacks.bloodLerp(mCurValue);
    if (mCurValue == 0 && callbacks.finish)
        callbacks.finish();
}

void SlowHpBar::AddHp(int AddValue)
{
    if (AddValue <= 0)
        return;
    mCurValue = std::min(mCurValue + AddValue, mTotalValue);
    Jump();
}

void SlowHpBar::Jump()
{
    hpRun.cancel();
    bloodRun.cancel();
    for (const char* const line : {"up", "blood"})
        object().get<Image>(line).setFill(Fill());
}

void SlowHpBar::HpShow(bool isShow)
{
    Group& look = object().get<Group>("");
    // A fade still running would take the alpha back down after it was set to 1.
    fade.cancel();
    shownFor = isShow ? mMaxTime : 0;
    if (isShow) {
        object().setActive(true);
        look.setAlpha(1);
    } else {
        fade = tween::alpha(look, 0, fadeSeconds);
    }
}

void SlowHpBar::update(float SecTime)
{
    // HpShow sets shownFor to 0, so the first test keeps the fade from starting again in the next
    // frame.
    if (shownFor > 0 && (shownFor -= SecTime) <= 0)
        HpShow(false);
}
