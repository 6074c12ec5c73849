#pragma once

#include <memory>

#include "engine/services/users/UserDescriptor.h"
#include "platform/core/Event.h"

namespace Engine {

class User;

// Whose session with the web service is open. The service knows players only by their cookies: with the last player's cookies, a call would
// be taken for theirs.
class WebSession {
public:
    static WebSession& Get();

    static constexpr double PAUSE = 60;  // seconds between two sign-ins that nobody waits for

    Platform::Event<> Opened;  // also when a guest's account has come: by then the player has another id
    Platform::Event<> Wanted;  // who plays is to be signed in, see Want
    // The service has lost a player's account and gives another one, which begins empty. The player may have left by now.
    Platform::Event<User&> AccountReplaced;

    // For whoever needs the session of who plays and finds none: Opened comes when it is there. Nothing happens without a connection, or
    // when a sign-in or a registration has begun a moment ago.
    void Want();

    // Before a sign-in or a registration is sent: the cookies of whoever was there are forgotten. Gives the new session's number.
    int Begin();
    int Current() const { return number; }
    // It was answered. Nothing happens when another session has begun meanwhile.
    void Open(int session, std::shared_ptr<UserDescriptor> account);
    void Close() { Begin(); }  // the sign-out was answered
    // The service no longer knows it, as after a sign-out on another device: the player is signed in again.
    void Lose(int session);

    bool IsOpenFor(const UserDescriptor& account) const { return current.get() == &account; }

    // Until they sign in otherwise: the service no longer knows this player by the name and password that are here.
    void Refuse(std::shared_ptr<UserDescriptor> account) { refused = std::move(account); }
    bool IsRefused(const UserDescriptor& account) const { return refused.get() == &account; }

private:
    std::shared_ptr<UserDescriptor> current, refused;
    int number = 0;
    double begun = -PAUSE;  // in real time
};

}  // namespace Engine
