#pragma once

#include <string>

#include "platform/core/Single.h"

namespace Platform {

struct Notification {
    int Id = 0;
    double DelaySeconds = 0;
    std::string Title, Body;
};

// Reminders that a phone shows while the game is closed. A desktop has none: there both calls do nothing.
class Notifications : public Single<Notifications> {
public:
    virtual ~Notifications() = default;
    virtual void Schedule(const Notification&) {}
    virtual void Cancel(int /*id*/) {}
};

}  // namespace Platform
