#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A date and time of day on a calendar, without a time zone. The default is the first day of the year 1.
class DateTime
{
public:
    DateTime() = default;
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    // The device's calendar for a moment in milliseconds since 1970 in UTC.
    static DateTime FromUtc(int64_t milliseconds);
    // The device's date now.
    static DateTime Now();

    // "2026-03-02 12:00:00", as the player's entries hold it.
    std::string Text() const;
    static std::optional<DateTime> Parse(std::string_view text);

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;

    // The same day at midnight.
    DateTime Date() const;
    DateTime AddSeconds(double seconds) const;
    // Negative when this is the earlier one.
    double SecondsSince(const DateTime& other) const;

    auto operator<=>(const DateTime&) const = default;

private:
    // Since the first moment of 1970 on this calendar.
    int64_t milliseconds = -62135596800000;
};
