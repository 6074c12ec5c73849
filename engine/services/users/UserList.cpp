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
namespace {

// Whom the list doesn't name was deleted, or is here under another id.
void RemoveStrangers(const UserList& list) {
    for (const int id : PlayerFiles::Owners())
        if (!list.ContainsUser(id))
            Platform::Guard("what is left of a player", [id] {
                PlayerFiles::Remove(id);
                Platform::Credentials::Get().Delete(id);
            });
}

}  // namespace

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
    Platform::Guard("deleting a player", [&] {
        std::filesystem::remove_all(UserDescriptor::CacheDirectory(userID));  // on a full disk the list needs the room
        Save();                                                               // first: it must never name a player without a file
        PlayerFiles::Remove(userID);
        Platform::Credentials::Get().Delete(userID);
    });
}

// --- Accounts that change their state ---

// An older copy of the account that the service named is replaced. On a full disk the list still names the old id, whose files stay.
void UserList::SaveConverted(User& user, int idBefore) {
    if (LastActiveUserID == idBefore) LastActiveUserID = user.ID();
    std::erase_if(KnownUsers, [&](const auto& known) { return known != user.Descriptor && known->UserID == user.ID(); });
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
    user.Descriptor->State = UserState::Registered;
    user.Descriptor->FromJson(data);
    user.Descriptor->SetPassword(password);
}

// --- Files ---

// A list that is missing, empty or damaged has been lost: a sound one names its players, even when there are none. Only that one may say
// whose files can go. One that can't be read just now ends the start, and the player tries again.
bool UserList::Load() {
    const bool lost = !PlayerFiles::Read(Filepath)["KnownUsers"].IsArray();
    isRebuilt = false;
    const bool loaded = LoadOrRecover();
    if (lost && !isRebuilt) OnRecovered();
    if (!isRebuilt) RemoveStrangers(*this);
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

// Every player's file names its player. Whoever's can't be read keeps a place: somebody may still mend it.
void UserList::OnRecovered() {
    isRebuilt = true;
    for (const int id : PlayerFiles::Owners()) {
        const auto file = UserDescriptor::SaveFilepath(id);
        Platform::Guard(file.filename().string(), [&] { PlayerFiles::Mend(file); });
        if (ContainsUser(id) || !std::filesystem::exists(file)) continue;
        const auto descriptor = std::make_shared<UserDescriptor>();
        try {
            const JsonNode record = JsonNode::Parse(Platform::Files::ReadText(file));
            if (record.Members().empty()) continue;  // made, and never saved
            descriptor->FromJson(record["Descriptor"]);
        } catch (const std::exception& damage) {
            Platform::Log::Warning("The player's file " + file.filename().string() + " can't be read: " + damage.what());
        }
        descriptor->UserID = id;
        AddUser(descriptor);
    }
}

}  // namespace Engine
