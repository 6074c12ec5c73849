#pragma once

#include <optional>
#include <string>

#include "engine/services/users/UserDescriptor.h"

namespace Engine {

// The name and password that a guest has asked for, until the answer comes. When it is lost, only a sign-in tells whether the account has
// them by now. They lie in the secure store behind the guest's own password, and go with it.
struct SentRegistration {
    std::string Username, Password;

    static std::optional<SentRegistration> Of(const UserDescriptor& guest);
    static void Keep(const UserDescriptor& guest, const std::optional<SentRegistration>& sent);
};

}  // namespace Engine
