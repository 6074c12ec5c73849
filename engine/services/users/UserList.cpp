#include "engine/services/users/UserList.h"

#include <charconv>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Files.h"
#include "platform/core/Log.h"
#include "platform/devices/Credentials.h"

namespace Engine {

PERSISTED_RECORD(UserList)

UserList::UserList() : RootPersistable(Platform::Files::Get().DataFolder / "Users.json") {}

int UserList::GetNextLocalUserID() const {
    int next = -1;
    for (const auto& user : KnownUsers)
        if (user->IsOfflineUser()) next = std::min(next, user->UserID - 1);
    // What a crash has left behind belongs to nobody new.
    while (std::filesystem::exists(UserDescriptor::SaveFilepath(next)) || std::filesystem::exists(UserDescriptor::CacheDirectory(next)))
        --next;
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

void UserList::RemoveKnownUserData(int userID) {
    if (!std::erase_if(KnownUsers, [userID](const auto& user) { return user->UserID == userID; })) return;
    LastActiveUserID = -1;
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::USER_DELETE_CONFIRMED);
    Save();  // first: the list must never name a player without a file
    std::filesystem::remove(UserDescriptor::SaveFilepath(userID));
    std::filesystem::remove_all(UserDescriptor::CacheDirectory(userID));
    Platform::Credentials::Get().Delete(userID);
}

// --- Accounts that change their state ---

// An older copy of the account that the service named is replaced.
void UserList::SaveConverted(User& user, int idBefore) {
    if (LastActiveUserID == idBefore) LastActiveUserID = user.ID();
    std::erase_if(KnownUsers, [&](const auto& known) { return known != user.Descriptor && known->UserID == user.ID(); });
    Save();
    user.ForgetReplacedID();
}

void UserList::ConvertToGuestUser(User& user, const Platform::JsonNode& data) {
    const int before = user.ID();
    user.ConvertToGuestUser(data);
    SaveConverted(user, before);
}

void UserList::ConvertToRegisteredUser(User& user, const Platform::JsonNode& data, const std::string& password) {
    const int before = user.ID();
    user.ConvertToRegisteredUser(data, password);
    SaveConverted(user, before);
}

void UserList::ConvertToLoggedInUser(User& user, const Platform::JsonNode& data, const std::string& password) {
    user.Descriptor->State = UserState::Registered;
    user.Descriptor->FromJson(data);
    user.Descriptor->SetPassword(password);
}

// --- Files ---

bool UserList::Load() {
    const bool loaded = LoadOrRecover();
    ++AppUseCount;
    return loaded;
}

void UserList::FromJson(const Platform::JsonNode& node) {
    RootPersistable::FromJson(node);
    if (std::exchange(NewInstall, false))
        AnalyticsHelper::AnalyticEvent(AnalyticEvents::NEW_INSTALL);
    else
        AlreadyInstalledGifts.Add(COLOUR_PACK_UNLOCK, true);
}

// Every player's file names its player.
void UserList::OnRecovered() {
    for (const auto& entry : std::filesystem::directory_iterator(Filepath.parent_path())) {
        const std::string name = entry.path().stem().string();
        int id = 0;
        const auto [end, fault] = std::from_chars(name.data(), name.data() + name.size(), id);
        if (entry.path().extension() != ".json" || fault != std::errc() || end != name.data() + name.size() || ContainsUser(id)) continue;
        try {
            auto descriptor = std::make_shared<UserDescriptor>();
            descriptor->FromJson(Platform::JsonNode::Parse(Platform::Files::ReadText(entry.path()))["Descriptor"]);
            if (descriptor->UserID == id) AddUser(std::move(descriptor));
        } catch (const std::exception& damage) {
            Platform::Log::Warning("The player's file " + name + " can't be read: " + damage.what());
        }
    }
}

}  // namespace Engine
