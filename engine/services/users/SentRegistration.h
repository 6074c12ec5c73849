#pragma once

#include <string>
#include <vector>

#include "engine/services/users/UserDescriptor.h"

namespace Engine {

// A name and password that a guest has asked for. When the answer is lost, only a sign-in tells whether the account has them by now. They
// lie in the secure store behind the guest's own password, the newest last, and go with it.
struct SentRegistration {
    std::string Username, Password;

    static std::vector<SentRegistration> Of(const UserDescriptor& guest);
    static void Keep(const UserDescriptor& guest, const std::vector<SentRegistration>& sent);

    bool operator==(const SentRegistration&) const = default;
};

}  // namespace Engine
