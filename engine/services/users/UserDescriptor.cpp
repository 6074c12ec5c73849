#include "engine/services/users/UserDescriptor.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Files.h"
#include "platform/devices/Credentials.h"

namespace Engine {

PERSISTED_RECORD(UserDescriptor)

std::optional<std::string> UserDescriptor::Password() const {
    auto stored = Platform::Credentials::Get().Read(UserID);
    if (stored) stored->resize(std::min(stored->size(), stored->find('\n')));  // see SentRegistration
    return stored;
}
void UserDescriptor::SetPassword(const std::string& password) {
    Platform::Credentials::Get().Store(UserID, password);
}

void UserDescriptor::ConvertToGuestUser(const Platform::JsonNode& data) {
    State = UserState::Guest;
    FromJson(data);
}
void UserDescriptor::ConvertToRegisteredUser(const Platform::JsonNode& data, const std::string& password) {
    State = UserState::Registered;
    FromJson(data);
    SetPassword(password);
}

std::filesystem::path UserDescriptor::SaveFilepath(int userID) {
    return Platform::Files::Get().DataFolder / (std::to_string(userID) + ".json");
}
std::filesystem::path UserDescriptor::CacheDirectory(int userID) {
    return Platform::Files::Get().DataFolder / std::to_string(userID);
}

void UserDescriptor::FromJson(const Platform::JsonNode& node) {
    const int before = UserID;
    BasePersistable::FromJson(node);
    if (before != 0 && UserID != before) Platform::Credentials::Get().Move(before, UserID);
    if (node["password"]) SetPassword(node["password"].Text());
}

}  // namespace Engine
