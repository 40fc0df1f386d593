/*
 * Reuses the row objects under mChatRoot to show up to three lines. ShowChatItem takes an inactive
 * row of the speaker's side, fades the oldest if three are standing, moves the rest up and puts
 * the new one at the bottom. A fading row has left mCurList but stays active, so FreeRow cannot
 * hand it out before its fade ends.
 */
#include "game/hud/dormant/ChatRows.h"

#include "engine/anim/Animator.h"
#include "engine/anim/GuiTweens.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/ui/showSprite.h"

static constexpr size_t mMaxShowChateItem = 3;
static constexpr float fadeSeconds = 0.2f;
static constexpr float scrollSeconds = 0.3f;

Object* ChatRows::FreeRow(Speaker speaker) const
{
    const char* const name = speaker == Speaker::Self ? "Right_Chat" : "Left_Chat";
    for (size_t i = 0; i < mChatRoot.childCount(); ++i)
        if (Object& row = mChatRoot.child(i); row.name() == name && !row.isActiveSelf())
            return &row;
    return nullptr;
}

void ChatRows::ShowChatItem(Speaker speaker, const std::string& icon, const std::string& chat)
{
    Object* const row = FreeRow(speaker);
    // With no free row on that side the line is dropped, and the rows on the screen stay as they
    // are.
    if (!row)
        return;
    const bool isWait = mCurList.size() >= mMaxShowChateItem;
    if (isWait)
        FadeOldest(0);
    // With two rows left, the older goes to 2 row heights and the newer to 1. The new row joins
    // the list after this loop, as its own place is 0.
    for (size_t i = 0; i < mCurList.size(); ++i)
        tween::positionY(*mCurList[i], float(mCurList.size() - i) * row->size().y, scrollSeconds);
    mCurList.push_back(row);

    showSprite(row->get<Image>("Icon"), icon);
    row->get<Text>("ChatBg/Text").setText(chat);
    // The row's last fade left it at alpha 0.
    row->get<Group>("").setAlpha(1);
    row->setPosition(vec3(0));
    row->setActive(true);
    CoroutineHelper::DelayRunByTime(
        isWait ? fadeSeconds : 0, [row] { row->get<Animator>("").play("ChatAnim_enter"); }, row);
}

void ChatRows::Close()
{
    // Three rows get delays of 0, 0.2 and 0.4 seconds, so each fade begins as the one before it
    // ends.
    for (float delay = 0; !mCurList.empty(); delay += fadeSeconds)
        FadeOldest(delay);
}

void ChatRows::FadeOldest(float delay)
{
    // The list must not be empty here; both callers check that.
    Object& row = *mCurList.front();
    mCurList.pop_front();
    tween::alpha(row.get<Group>(""), 0, fadeSeconds).delay(delay).then([&row] { row.setActive(false); });
}
