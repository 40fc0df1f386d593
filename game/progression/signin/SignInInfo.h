#pragma once

#include <cstdint>

#include "game/app/saving/Record.h"

enum class SignInType
{
    eCoin,
    eProp,
};

// What a day of the sign-in's week gives.
struct SignInInfo
{
    // From 0.
    int Id = 0;
    SignInType PorpId = SignInType::eCoin;
    int64_t Count = 0;

    template <class Visit> void Members(Visit visit)
    {
        visit("Id", Id);
        visit("PorpId", PorpId);
        visit("Count", Count);
    }
};
