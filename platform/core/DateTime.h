#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Platform {

// A local date and time to the second. It knows no zones: a day always has 24 hours.
class DateTime {
public:
    static constexpr std::int64_t MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR;

    std::int64_t Seconds = 0;  // since midnight of 1 January of year 1

    DateTime() = default;
    explicit DateTime(std::int64_t seconds) : Seconds(seconds) {}
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static DateTime Now();  // see Clock

    int Year() const;
    int Month() const;  // from 1
    int Day() const;    // from 1
    int Hour() const { return static_cast<int>(Seconds % DAY / HOUR); }
    int Minute() const { return static_cast<int>(Seconds % HOUR / MINUTE); }
    int Second() const { return static_cast<int>(Seconds % MINUTE); }
    DateTime Midnight() const { return DateTime(Seconds - Seconds % DAY); }  // at which this day began

    // "MM/dd/yyyy HH:mm:ss", as saved records have it.
    std::string ToText() const;
    // Reads that form, month/day/year with or without a time, also with AM or PM, and year-month-day as the web writes it. None for
    // anything else and for days that do not exist.
    static std::optional<DateTime> Parse(std::string_view text);

    DateTime operator+(std::int64_t seconds) const { return DateTime(Seconds + seconds); }
    DateTime operator-(std::int64_t seconds) const { return DateTime(Seconds - seconds); }
    std::int64_t operator-(const DateTime& other) const { return Seconds - other.Seconds; }
    auto operator<=>(const DateTime&) const = default;
};

}  // namespace Platform
