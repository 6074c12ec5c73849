#pragma once

#include <memory>
#include <vector>

#include "engine/services/persistence/RootPersistable.h"
#include "engine/services/users/User.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

// All local accounts, and what concerns this installation: "Users.json".
class UserList : public RootPersistable {
public:
    static constexpr const char* COLOUR_PACK_UNLOCK = "Color Pack";

    UserList();

    std::vector<std::shared_ptr<UserDescriptor>> KnownUsers;
    int LastActiveUserID = 0;  // -1 after an account was removed
    bool NewInstall = true;
    int AppUseCount = 0;
    Platform::OrderedMap<std::string, bool> AlreadyInstalledGifts = {{COLOUR_PACK_UNLOCK, false}};

    int GetNextLocalUserID() const;
    std::shared_ptr<UserDescriptor> CreateNewUserDescriptor() const;  // not added yet

    void AddUser(std::shared_ptr<UserDescriptor> descriptor);  // takes the place of one with the same id
    bool ContainsUser(int userId) const { return GetUserFromId(userId) != nullptr; }
    std::shared_ptr<UserDescriptor> GetUserFromId(int id) const;
    std::shared_ptr<UserDescriptor> LastActiveUser() const { return GetUserFromId(LastActiveUserID); }
    void SetKnownUsers(std::vector<std::shared_ptr<UserDescriptor>> users) { KnownUsers = std::move(users); }
    bool RemoveKnownUserFromList(const UserDescriptor& descriptor);  // whether it was there; the files stay
    // The account with its file, pictures and credential.
    void RemoveKnownUserData(int userID);

    void ConvertToGuestUser(User& user, const Platform::JsonNode& data);
    void ConvertToRegisteredUser(User& user, const Platform::JsonNode& data, const std::string& password);
    void ConvertToLoggedInUser(User& user, const Platform::JsonNode& data, const std::string& password);  // nothing is saved here

    // Counts a use of the game. Whom the file doesn't name, or if it is lost, comes back from the players' own files.
    using RootPersistable::Load;
    bool Load() override;
    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(UserList, RootPersistable, KnownUsers, LastActiveUserID, NewInstall, AppUseCount, AlreadyInstalledGifts)

private:
    void SaveConverted(User& user, int idBefore);
    void CompareWithFiles();
    void BringBack(int id);
};

}  // namespace Engine
