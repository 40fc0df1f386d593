#pragma once

#include <functional>

// Once the hub stands, every part of the game has filled its hooks.
inline bool areHooksFilled = false;
void reportUnfilledHook(const char* signature);

// Tells a higher floor what has happened, and stands with the class that tells. While the game is still being
// put together nobody has to listen. Later that is an error: it is how a reward gets lost.
template <class Signature> class Hook;

template <class Result, class... Args> class Hook<Result(Args...)>
{
public:
    Hook() = default;
    template <class Call> Hook(Call call) : call(std::move(call)) {}

    Result operator()(Args... args) const
    {
        if (call)
            return call(args...);
        reportUnfilledHook(__PRETTY_FUNCTION__);
        return Result();
    }

private:
    std::function<Result(Args...)> call;
};
