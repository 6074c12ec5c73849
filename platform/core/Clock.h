#pragma once

#include <functional>
#include <optional>

#include "platform/core/DateTime.h"
#include "platform/core/Single.h"

namespace Platform {

// The time outside of the game: the machine's, or one that only moves with the frames, so that a run can be repeated.
class Clock : public Single<Clock> {
public:
    // `frameSeconds`: real seconds that the frames have taken since the start.
    explicit Clock(std::function<double()> frameSeconds) : frameSeconds(std::move(frameSeconds)) {}

    DateTime Now() const;
    double Milliseconds() const;  // since any moment; never goes back

    // From here on the frames alone move this clock.
    void Set(DateTime now);
    void UseMachine() { start.reset(); }
    void SetDay(DateTime midnight) { day = midnight; }  // the machine's time, but always of that day

private:
    std::function<double()> frameSeconds;
    std::optional<DateTime> start, day;
    double startSeconds = 0;
};

}  // namespace Platform
