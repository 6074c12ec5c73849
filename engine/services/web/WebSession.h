#pragma once

#include <memory>

#include "services/users/UserDescriptor.h"

namespace Engine {

// Whose session with the web service is open. The service knows players only by their cookies: with the last player's cookies, a call would
// be taken for theirs.
class WebSession {
public:
    static WebSession& Get();

    // Before a sign-in or a registration is sent: the cookies of whoever was there are forgotten.
    void Begin();
    void Open(std::shared_ptr<UserDescriptor> account);  // it was answered
    void Close() { Begin(); }                             // the sign-out was answered

    bool IsOpenFor(const UserDescriptor& account) const { return current.get() == &account; }

private:
    std::shared_ptr<UserDescriptor> current;
};

}  // namespace Engine
