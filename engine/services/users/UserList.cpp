#include "engine/services/users/UserList.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/users/PlayerFiles.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/Log.h"
#include "platform/devices/Credentials.h"

using Platform::JsonNode;

namespace Engine {
PERSISTED_RECORD(UserList)

UserList::UserList() : RootPersistable(Platform::Files::Get().DataFolder / "Users.json") {}

int UserList::GetNextLocalUserID() const {
    int next = -1;
    for (const auto& user : KnownUsers)
        if (user->IsOfflineUser()) next = std::min(next, user->UserID - 1);
    const auto owners = PlayerFiles::Owners();  // what a crash has left behind belongs to nobody new
    while (owners.contains(next)) --next;
    return next;
}

std::shared_ptr<UserDescriptor> UserList::CreateNewUserDescriptor() const {
    return std::make_shared<UserDescriptor>(GetNextLocalUserID(), Localisation::Get().GetTranslation("interface.GUEST_USER_NAME"));
}

std::shared_ptr<UserDescriptor> UserList::GetUserFromId(int id) const {
    const auto found = std::find_if(KnownUsers.begin(), KnownUsers.end(), [id](const auto& user) { return user->UserID == id; });
    return found == KnownUsers.end() ? nullptr : *found;
}

void UserList::AddUser(std::shared_ptr<UserDescriptor> descriptor) {
    std::erase_if(KnownUsers, [&](const auto& user) { return user->UserID == descriptor->UserID; });
    KnownUsers.push_back(std::move(descriptor));
}

bool UserList::RemoveKnownUserFromList(const UserDescriptor& descriptor) {
    LastActiveUserID = -1;
    return std::erase_if(KnownUsers, [id = descriptor.UserID](const auto& user) { return user->UserID == id; }) > 0;
}

void UserList::RemoveKnownUserData(int userID) {
    const auto known = GetUserFromId(userID);
    if (!known) return;
    RemoveKnownUserFromList(*known);
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::USER_DELETE_CONFIRMED);
    Platform::Guard("deleting a player", [&] {
        std::filesystem::remove_all(UserDescriptor::CacheDirectory(userID));  // on a full disk the list needs the room
        PlayerFiles::MarkDeleted(userID);
        Save();
        PlayerFiles::Remove(userID);
        Platform::Credentials::Get().Delete(userID);
    });
}

// --- Accounts that change their state ---

void UserList::SaveConverted(User& user, int idBefore) {
    if (LastActiveUserID == idBefore) LastActiveUserID = user.ID();
    Platform::Guard("saving the player's new account", [&] {
        Save();
        user.ForgetReplacedID();
    });
}

void UserList::ConvertToGuestUser(User& user, const JsonNode& data) {
    const int before = user.ID();
    user.ConvertToGuestUser(data);
    SaveConverted(user, before);
}

void UserList::ConvertToRegisteredUser(User& user, const JsonNode& data, const std::string& password) {
    const int before = user.ID();
    user.ConvertToRegisteredUser(data, password);
    SaveConverted(user, before);
}

void UserList::ConvertToLoggedInUser(User& user, const JsonNode& data, const std::string& password) {
    user.SyncUser(data, password);
}

// --- Files ---

// One that can't be read just now ends the start, and the player tries again.
bool UserList::Load() {
    const bool loaded = LoadOrRecover();
    CompareWithFiles();
    ++AppUseCount;
    return loaded;
}

void UserList::FromJson(const JsonNode& node) {
    RootPersistable::FromJson(node);
    if (std::exchange(NewInstall, false))
        AnalyticsHelper::AnalyticEvent(AnalyticEvents::NEW_INSTALL);
    else
        AlreadyInstalledGifts.Add(COLOUR_PACK_UNLOCK, true);
}

// The list may be lost, or an older one come back: every player whose files are here belongs to it. Whose record can't be read keeps a
// place, too: somebody may still mend it.
void UserList::CompareWithFiles() {
    std::set<int> named;  // whom a list names twice would have two cards, and deleting one of them would take the game from both
    std::erase_if(KnownUsers, [&](const auto& user) { return !named.insert(user->UserID).second; });
    const auto owners = PlayerFiles::Owners();
    for (const int id : owners) {
        if (PlayerFiles::FinishLeaving(id))
            std::erase_if(KnownUsers, [id](const auto& user) { return user->UserID == id; });
        else if (!ContainsUser(id))
            BringBack(id);
    }
    // Who was here when an older list was saved, and has left since.
    if (!owners.empty()) std::erase_if(KnownUsers, [&](const auto& user) { return !owners.contains(user->UserID); });
}

void UserList::BringBack(int id) {
    const auto file = UserDescriptor::SaveFilepath(id);
    Platform::Guard(file.filename().string(), [&] { PlayerFiles::Mend(file); });
    if (!std::filesystem::exists(file)) return;
    const auto descriptor = std::make_shared<UserDescriptor>();
    try {
        const JsonNode record = JsonNode::Parse(Platform::Files::ReadText(file))["Descriptor"];
        if (!record) return;  // made, and never saved; or no player's
        descriptor->FromJson(record);
    } catch (const std::exception& damage) {
        Platform::Log::Warning("The player's file " + file.filename().string() + " can't be read: " + damage.what());
        const Lenience lenience;
        descriptor->FromJson(PlayerFiles::Read(file)["Descriptor"]);
    }
    descriptor->UserID = id;
    AddUser(descriptor);
}

}  // namespace Engine
