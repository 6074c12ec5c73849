#include "platform/core/DateTime.h"

#include <chrono>
#include <cstdio>

#include "platform/core/Clock.h"

namespace Platform {
namespace {

using namespace std::chrono;

constexpr sys_days FIRST_DAY = year(1) / January / 1;

year_month_day DayOf(const DateTime& time) {
    return FIRST_DAY + days(time.Seconds / DateTime::DAY);
}

// Reads a text from left to right.
struct Reader {
    std::string_view Rest;

    // A number of `fewest` to `most` digits, or -1.
    int Number(std::size_t fewest, std::size_t most) {
        std::size_t digits = 0;
        int number = 0;
        for (; digits < Rest.size() && digits < most && Rest[digits] >= '0' && Rest[digits] <= '9'; ++digits)
            number = number * 10 + Rest[digits] - '0';
        if (digits < fewest) return -1;
        Rest.remove_prefix(digits);
        return number;
    }
    bool Take(std::string_view expected) {
        if (!Rest.starts_with(expected)) return false;
        Rest.remove_prefix(expected.size());
        return true;
    }
    void SkipBlanks() {
        while (Take(" ")) {
        }
    }
};

// Seconds of the day; none when there is something that is no time.
std::optional<std::int64_t> ReadTime(Reader& reader) {
    if (!reader.Take("T")) reader.SkipBlanks();
    if (reader.Rest.empty()) return 0;
    int hour = reader.Number(1, 2);
    if (!reader.Take(":")) return std::nullopt;
    const int minute = reader.Number(2, 2);
    const int second = reader.Take(":") ? reader.Number(2, 2) : 0;
    if (reader.Take(".") && reader.Number(1, 9) < 0) return std::nullopt;
    reader.SkipBlanks();
    const bool morning = reader.Take("AM"), evening = !morning && reader.Take("PM");
    if (morning || evening) {
        if (hour < 1 || hour > 12) return std::nullopt;
        hour = hour % 12 + (evening ? 12 : 0);
    }
    reader.Take("Z");
    if (!reader.Rest.empty() || hour < 0 || hour > 23 || minute < 0 || minute > 59 || second < 0 || second > 59) return std::nullopt;
    return hour * DateTime::HOUR + minute * DateTime::MINUTE + second;
}

}  // namespace

DateTime::DateTime(int y, int month, int day, int hour, int minute, int second)
    : Seconds((sys_days(year(y) / month / day) - FIRST_DAY).count() * DAY + hour * HOUR + minute * MINUTE + second) {}

DateTime DateTime::Now() {
    return Clock::Get().Now();
}

int DateTime::Year() const {
    return int(DayOf(*this).year());
}
int DateTime::Month() const {
    return static_cast<int>(unsigned(DayOf(*this).month()));
}
int DateTime::Day() const {
    return static_cast<int>(unsigned(DayOf(*this).day()));
}

std::string DateTime::ToText() const {
    char text[40];
    std::snprintf(text, sizeof text, "%02d/%02d/%04d %02d:%02d:%02d", Month(), Day(), Year(), Hour(), Minute(), Second());
    return text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    Reader reader{text};
    reader.SkipBlanks();
    while (reader.Rest.ends_with(' ')) reader.Rest.remove_suffix(1);
    const bool yearFirst = reader.Rest.size() > 4 && reader.Rest[4] == '-';
    const char* separator = yearFirst ? "-" : "/";
    const int first = yearFirst ? reader.Number(4, 4) : reader.Number(1, 2);
    if (!reader.Take(separator)) return std::nullopt;
    const int second = reader.Number(1, 2);
    if (!reader.Take(separator)) return std::nullopt;
    const int third = yearFirst ? reader.Number(1, 2) : reader.Number(4, 4);
    const auto time = ReadTime(reader);

    const int y = yearFirst ? first : third, m = yearFirst ? second : first, d = yearFirst ? third : second;
    if (!time || y < 1 || m < 1 || d < 1 || !(year(y) / m / d).ok()) return std::nullopt;
    return DateTime(y, m, d) + *time;
}

}  // namespace Platform
