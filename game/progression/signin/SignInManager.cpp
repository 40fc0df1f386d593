/*
 * Works out from dates which day of which week it is, and which gifts are claimed, due or missed.
 * Update turns the present date into the days since the first claim; the states follow from that
 * number, the stored marks and the date of the latest claim. Both ways to claim call Update first
 * and end in SaveClaim.
 */
#include "game/progression/signin/SignInManager.h"

#include <algorithm>

#include "game/app/core/Global.h"
#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

// A first date in this year or before means that nothing was ever claimed.
static constexpr int lastYearWithoutGame = 2018;
static constexpr int claimed = 1;

static bool hasBegun()
{
    return PlayerDate::mSignInFirstDateTime.Year() > lastYearWithoutGame;
}

static int dayOf(const DateTime& date)
{
    return hasBegun() ? Global::DateDiff(date, PlayerDate::mSignInFirstDateTime) : 0;
}

static bool wasClaimedAfter(const DateTime& now)
{
    const DateTime latest = std::max(PlayerDate::mSignInFirstDateTime, PlayerDate::mSignInLastDateTime);
    // Whole days are compared, so a claim made later on the same day doesn't count as ahead.
    return hasBegun() && latest.Date() > now.Date();
}

// -1 for all days before the first.
static int weekOf(int day)
{
    return day < 0 ? -1 : day / SignInManager::mMaxEverySignInCount;
}

// The week that the stored claims belong to.
static int storedWeek()
{
    return hasBegun() ? weekOf(dayOf(PlayerDate::mSignInLastDateTime)) : -1;
}

void SignInManager::Init()
{
    mFirstSigninInfo = ConfigTable<SignInInfo>("SignInConfig", "mFirstSigninInfo");
    mSigninInfo = ConfigTable<SignInInfo>("SignInConfig", "mSigninInfo");
    mSignInCount.reset();
}

void SignInManager::Update()
{
    if (Global::CheckServerTime())
        return;
    const DateTime now = Global::GetCurDateTime();
    const bool wasAhead = wasClaimedAfter(now);
    if (wasAhead)
        CountAsToday(now);
    const int today = dayOf(now);
    // A corrected claim changes the marks even when the number of the day stays, so it is told as
    // well.
    if (std::exchange(mSignInCount, today) != today || wasAhead)
        Changed.Tell();
}

// The latest claim was made by a clock that was ahead. It becomes today's, and from tomorrow on all goes on.
void SignInManager::CountAsToday(const DateTime& now)
{
    // Has to be found before the first date may be moved, since both weeks are counted from it.
    const bool isWeekToCome = storedWeek() > weekOf(dayOf(now));
    if (dayOf(now) < 0)
        PlayerDate::SaveSignInFirstTime();
    const int today = dayOf(now) % mMaxEverySignInCount;
    const auto claims = std::span(PlayerDate::mSignInHaveList);
    // With today at place 3 of the same week, places 3 to 6 are cleared and 0 to 2 stay.
    std::ranges::fill(isWeekToCome ? claims : claims.subspan(size_t(today)), 0);
    PlayerDate::SaveSignInHave(today);
}

int SignInManager::Week() const
{
    return weekOf(mSignInCount.value_or(-1));
}

int SignInManager::GetCurSignInId() const
{
    return mSignInCount.value_or(0) % mMaxEverySignInCount;
}

const SignInInfo& SignInManager::Slot(int id) const
{
    // The first week has its own table; day 8 is in week 1 and takes the other. The stored week
    // decides while the date is unknown.
    return (std::max(Week(), storedWeek()) > 0 ? mSigninInfo : mFirstSigninInfo).at(size_t(id));
}

SignInState SignInManager::BtnState(int id) const
{
    // Marks of a past week say nothing about this one. On day 9, in week 1, places 0 and 1 are
    // then missed and place 2 is today's.
    const bool isStoredWeekOver = storedWeek() < 0 || storedWeek() < Week();
    if (!isStoredWeekOver && PlayerDate::mSignInHaveList.at(size_t(id)) == claimed)
        return SignInState::Claimed;

    if (!mSignInCount || id > GetCurSignInId())
        return SignInState::Later;
    return id == GetCurSignInId() ? SignInState::Today : SignInState::Missed;
}

bool SignInManager::SaveSignIn()
{
    Update();
    if (!CheckCurtSignInState())
        return false;
    SaveClaim(GetCurSignInId());
    return true;
}

bool SignInManager::SaveRepairSignIn(int id)
{
    Update();
    if (BtnState(id) != SignInState::Missed)
        return false;
    SaveClaim(id);
    return true;
}

void SignInManager::SaveClaim(int id)
{
    // The marks don't tell their week, so old ones go before the new one is stored; otherwise they
    // would pass for claims of this week.
    if (storedWeek() < Week())
        PlayerDate::mSignInHaveList = {};
    if (!hasBegun())
        PlayerDate::SaveSignInFirstTime();
    PlayerDate::SaveSignInHave(id);
    Changed.Tell();
}
