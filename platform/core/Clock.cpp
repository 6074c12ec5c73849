#include "platform/core/Clock.h"

#include <chrono>
#include <ctime>

namespace Platform {

DateTime Clock::Now() const {
    if (start) return *start + static_cast<std::int64_t>(frameSeconds() - startSeconds + 1e-6);
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    const DateTime time(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, std::min(local.tm_sec, 59));
    return day ? *day + (time - time.Midnight()) : time;
}

double Clock::Milliseconds() const {
    if (start) return frameSeconds() * 1000;
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

void Clock::Set(DateTime now) {
    start = now;
    startSeconds = frameSeconds();
}

}  // namespace Platform
