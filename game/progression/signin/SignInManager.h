#pragma once

#include <optional>
#include <vector>

#include "game/app/Listeners.h"
#include "game/app/core/DateTime.h"
#include "game/app/core/Single.h"
#include "game/progression/signin/SignInInfo.h"

enum class SignInState
{
    Later,
    Today,
    Missed,
    Claimed,
};

// A gift for each day of a week that begins with the player's first claim, and then goes round. Only the
// claims are stored; all else follows from the dates.
class SignInManager : public Single<SignInManager>
{
public:
    static constexpr int mMaxEverySignInCount = 7;

    void Init();
    void Update();

    // Of this week.
    const SignInInfo& Slot(int id) const;
    SignInState BtnState(int id) const;
    int GetCurSignInId() const;
    // Today's gift waits.
    bool CheckCurtSignInState() const { return BtnState(GetCurSignInId()) == SignInState::Today; }
    // The date is known, and nothing waits for today.
    bool CheckSignInFinish() const { return mSignInCount && !CheckCurtSignInState(); }

    // Store the claim of today's gift, and that of a missed one; false when there is none to claim.
    bool SaveSignIn();
    bool SaveRepairSignIn(int id);

    // Another day has come, or a gift was claimed.
    Listeners<> Changed;

private:
    int Week() const;
    void CountAsToday(const DateTime& now);
    void SaveClaim(int id);

    std::vector<SignInInfo> mFirstSigninInfo;
    std::vector<SignInInfo> mSigninInfo;
    // Days since the first claim; nothing until the date is known.
    std::optional<int> mSignInCount;
};
