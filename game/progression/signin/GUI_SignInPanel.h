#pragma once

#include <vector>

#include "game/app/host/VideoOffer.h"
#include "game/progression/MenuWindow.h"
#include "game/progression/signin/SignInItem.h"

// The week of the sign-in: today's gift is free, a missed one takes a video. It closes after each claim.
class GUI_SignInPanel : public MenuWindow
{
public:
    static constexpr const char* ownName = "GUI_SignInPanel";

    GUI_SignInPanel() : MenuWindow(ownName) {}

    void Init() override;
    void OnEnter(const Paras& paras) override;
    void OnExit(const Paras& paras) override;

private:
    void InitSignInItemInfo();
    void UpdateSignInBtn();
    void OnClickSignIn(int id);
    void OnClickSignInBtn();
    void OnClickExitBtn();
    void PlayVideo(int id);
    void VideoSucceed(int id);
    void Give(const SignInInfo& slot);

    std::vector<SignInItem> signInList;
    // What the video that was last asked for would bring.
    VideoOffer video{};
};
