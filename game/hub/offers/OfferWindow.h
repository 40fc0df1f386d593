#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "engine/anim/Tween.h"
#include "game/app/panels/UI_UIBase.h"

enum class SdkType : int;
class GUI_CompoundPanel;
struct VideoOffer;

// A window of the hub that offers something: it shows, may ask for a video, takes one answer for each
// showing and hides. Its root is the part "offer-window".
class OfferWindow : public UI_UIBase
{
public:
    // From the moment that it appears until it has gone.
    bool IsOpen() const { return state != State::Closed; }
    // It is open and has no answer yet.
    bool IsAsking() const { return state == State::Asking; }

protected:
    using Action = std::function<void()>;

    OfferWindow(GUI_CompoundPanel& hub, std::string_view path);

    // Nothing happens while the window is still open.
    void Show();
    // Closes the window, with an answer or without.
    void Hide(Action gone = {});
    // The window stays, but takes no more taps: its reward is still flying.
    void TakeAnswer();

    bool IsOverBoard() const;
    // Paths begin below "Root_scale".
    void Write(std::string_view path, const std::string& text) const;
    // The button that declines comes only after a while.
    void PopInLate(std::string_view path, float delay);

    // The button clicks and acts only while the window is asking.
    void OnButton(std::string_view path, Action action);
    // The window's video. Watching it to the end is the answer; the reward then has to hide the window. The
    // report, where the analytics want one, has to live as long as the window.
    void SetVideo(SdkType place, Action reward, const VideoOffer* report = nullptr);
    void PlayVideo() const;

    // Another way to come and go than growing and shrinking. Going has to end with `done`.
    virtual void Move(bool isShow, Action done);

    GUI_CompoundPanel& hub;
    engine::Object& Root_scale;

private:
    enum class State
    {
        Closed,
        Asking,
        Answered,
        Leaving,
    };

    void Gone(const Action& then);

    State state = State::Closed;
    engine::TweenHandle latePop;
    std::optional<SdkType> videoPlace;
    const VideoOffer* videoReport = nullptr;
};
