#pragma once

#include <string>

#include "platform/core/Single.h"

namespace Platform {

// Shows pages of the web outside of the game.
class Browser : public Single<Browser> {
public:
    virtual ~Browser() = default;

    // In the system's browser, without waiting for it. Only http and https addresses are opened; others are logged.
    void Open(const std::string& url);

protected:
    virtual void Start(const std::string& url);
};

}  // namespace Platform
