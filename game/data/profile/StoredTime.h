#pragma once

#include "platform/core/DateTime.h"

namespace Game {

// A time that was stored. More than a day ahead it comes from a clock that was wrong, and counts as never: else nothing would happen until
// that day.
inline Platform::DateTime StoredTime(Platform::DateTime time) {
    return time > Platform::DateTime::Now() + Platform::DateTime::DAY ? Platform::DateTime() : time;
}

}  // namespace Game
