#pragma once

#include <boost/describe/enum.hpp>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/DateTime.h"

namespace Engine {

// How an account stands with the web service. It only moves forward.
enum class UserState {
    Offline = 0,    // exists only on this device
    Guest = 1,      // a guest account of the service
    Registered = 2  // a registered one
};
BOOST_DESCRIBE_ENUM(UserState, Offline, Guest, Registered)

// Who a local account is. Its credential lives in the secure store under the account's id, and is written into no JSON.
class UserDescriptor : public BasePersistable {
public:
    UserDescriptor() = default;
    explicit UserDescriptor(int id, std::string displayName = {}) : UserID(id), DisplayName(std::move(displayName)) {}

    int UserID = 0;  // below 0 for offline accounts, else the web service's
    std::optional<std::string> Username;
    std::string DisplayName;
    std::string Gender;  // "m" or "f"
    UserState State = UserState::Offline;
    Platform::DateTime CopyTime;  // of the web service's newest copy whose contents this device has

    std::optional<std::string> Password() const;  // "" when there is none; none when it can't be read just now
    void SetPassword(const std::string& password);
    void SetGender(std::string gender) { Gender = std::move(gender); }

    // `data` is what the web service says of the account.
    void ConvertToGuestUser(const Platform::JsonNode& data);
    void ConvertToRegisteredUser(const Platform::JsonNode& data, const std::string& password);

    bool IsOfflineUser() const { return State == UserState::Offline; }
    bool IsGuestUser() const { return State == UserState::Guest; }
    bool IsRegisteredUser() const { return State == UserState::Registered; }
    bool IsOnlineUser() const { return !IsOfflineUser(); }

    std::filesystem::path SaveFilepath() const { return SaveFilepath(UserID); }
    std::filesystem::path CacheDirectory() const { return CacheDirectory(UserID); }  // pictures and recordings
    static std::filesystem::path SaveFilepath(int userID);
    static std::filesystem::path CacheDirectory(int userID);

    // A "password" among the keys becomes the credential. When the id changes, the credential moves along.
    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(UserDescriptor, BasePersistable, UserID, Username, DisplayName, Gender, State, CopyTime)
    static constexpr Persisted MARKS[] = {
        {"UserID", "id"}, {"Username", "username"}, {"DisplayName", "displayName"}, {"Gender", "gender", "Gender"}};
};

}  // namespace Engine
