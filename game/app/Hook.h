#pragma once

#include <functional>

// A call into a part of the game that the caller doesn't include. Until that part fills it, it does nothing
// and answers 0, false or empty.
template <class Signature> class Hook;

template <class Result, class... Args> class Hook<Result(Args...)>
{
public:
    Hook() = default;
    template <class Call> Hook(Call call) : call(std::move(call)) {}

    Result operator()(Args... args) const { return call ? call(args...) : Result(); }

private:
    std::function<Result(Args...)> call;
};
