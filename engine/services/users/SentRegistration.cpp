#include "engine/services/users/SentRegistration.h"

#include <sstream>

#include "platform/devices/Credentials.h"

namespace Engine {

std::optional<SentRegistration> SentRegistration::Of(const UserDescriptor& guest) {
    std::istringstream lines(Platform::Credentials::Get().Read(guest.UserID));
    std::string own;
    SentRegistration sent;
    if (!std::getline(lines, own) || !std::getline(lines, sent.Username) || !std::getline(lines, sent.Password)) return {};
    return sent;
}

void SentRegistration::Keep(const UserDescriptor& guest, const std::optional<SentRegistration>& sent) {
    const std::string further = sent ? "\n" + sent->Username + "\n" + sent->Password : "";
    Platform::Credentials::Get().Store(guest.UserID, guest.Password() + further);
}

}  // namespace Engine
