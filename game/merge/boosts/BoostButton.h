#pragma once

#include <string>

#include "game/app/host/VideoOffer.h"
#include "game/app/panels/UI_UIBase.h"
#include "game/merge/common/Countdown.h"

enum class SdkType : int;
class BoardHost;

// A button beside the buy button that switches something on for two minutes. A video pays for that, except
// for the first time, which a lesson offers for nothing.
class BoostButton : public UI_UIBase
{
public:
    // Goes on with the seconds that the last run has left.
    void Resume();
    // Decides anew what the button offers.
    void Refresh();
    // Tells the analytics if the player sees a video on offer.
    void Expose() const;

    bool IsRunning() const { return countdown.IsRunning(); }
    bool IsLessonShown() const { return isLessonShown; }

protected:
    struct Kind
    {
        const char* secondsKey;
        const char* lessonKey;
        // The objects of the idle button and of the lesson, and the words that greet the boost.
        const char* label;
        const char* lesson;
        const char* greeting;
        SdkType placement;
        VideoOffer video;
        bool clicksWhileRunning = false;
    };

    BoostButton(engine::Object& root, const BoardHost& host, const Kind& kind);

    void Grant();

private:
    virtual bool IsLessonDue() const = 0;
    // Beside the lesson's.
    virtual bool HasFreeUse() const { return false; }
    virtual void TakeFreeUse() {}
    // Tells the player why not.
    virtual bool JudgeUse() const { return true; }
    // A new boost was given; a boost begins or goes on; one of its seconds has passed, perhaps the last.
    virtual void Granted() {}
    virtual void Begin() = 0;
    virtual void Second() = 0;

    void OnClick();
    void CountSecond();
    void ShowSeconds() const;

    const Kind& kind;
    Countdown countdown;
    StoredInt lessonTaken;
    bool isLessonShown = false;
};
