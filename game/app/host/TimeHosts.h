#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/app/core/Single.h"

// Asks large web sites for the date, which each of their answers carries, so that no wrong clock of the
// device earns or costs a reward. After one answer the device's clock no longer counts. Where none comes in
// time it serves, so that nobody is kept from playing.
class TimeHosts : public Single<TimeHosts>
{
public:
    // Nobody is asked while there are none.
    std::vector<std::string> hosts;

    // At the start, and when the player returns.
    void GetBeijingTime();
    // Every tick: asks again each hour, and as soon as there is a network.
    void Update();
    // No date is known yet, and one may still come.
    bool IsFirstAnswerDue() const;

    // "Mon, 02 Mar 2026 04:00:00 GMT", in milliseconds since 1970.
    static std::optional<int64_t> GMTStrParse(const std::string& gmtStr);
    // Only a date within the life of this game is believed, since rewards hang on it.
    static bool IsCredible(int64_t seconds);

private:
    void Hear(const std::optional<std::string>& date);

    size_t answersDue = 0;
    double nextAsk = 0;
};
