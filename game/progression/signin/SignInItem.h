#pragma once

#include "engine/core/Math.h"
#include "game/progression/signin/SignInManager.h"

namespace engine {
class Object;
}

// A day in the sign-in window.
class SignInItem
{
public:
    explicit SignInItem(engine::Object& cell) : cell(cell) {}

    void UpdateBtnState(const SignInInfo& slot, SignInState state) const;
    // Where its coins fly from.
    engine::vec3 GiftPlace() const;

private:
    void ShowGift(const SignInInfo& slot, SignInState state) const;

    engine::Object& cell;
};
