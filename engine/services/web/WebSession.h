#pragma once

#include <memory>

#include "engine/services/users/UserDescriptor.h"
#include "platform/core/Event.h"

namespace Engine {

// Whose session with the web service is open. The service knows players only by their cookies: with the last player's cookies, a call would
// be taken for theirs.
class WebSession {
public:
    static WebSession& Get();

    Platform::Event<> Opened;

    // Before a sign-in or a registration is sent: the cookies of whoever was there are forgotten. Gives the new session's number.
    int Begin();
    int Current() const { return number; }
    // It was answered. Nothing happens when another session has begun meanwhile.
    void Open(int session, std::shared_ptr<UserDescriptor> account);
    void Close() { Begin(); }  // the sign-out was answered

    bool IsOpenFor(const UserDescriptor& account) const { return current.get() == &account; }

private:
    std::shared_ptr<UserDescriptor> current;
    int number = 0;
};

}  // namespace Engine
