#include "engine/services/users/SentRegistration.h"

#include <sstream>

#include "platform/devices/Credentials.h"

namespace Engine {

std::vector<SentRegistration> SentRegistration::Of(const UserDescriptor& guest) {
    std::istringstream lines(Platform::Credentials::Get().Read(guest.UserID).value_or(""));
    std::string own;
    std::getline(lines, own);
    std::vector<SentRegistration> all;
    for (SentRegistration one; std::getline(lines, one.Username) && std::getline(lines, one.Password);) all.push_back(one);
    return all;
}

void SentRegistration::Keep(const UserDescriptor& guest, const std::vector<SentRegistration>& sent) {
    auto credential = guest.Password();
    if (!credential) return;  // it would be lost
    for (const auto& [username, password] : sent) *credential += "\n" + username + "\n" + password;
    Platform::Credentials::Get().Store(guest.UserID, *credential);
}

}  // namespace Engine
