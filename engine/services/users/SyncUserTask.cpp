#include "engine/services/users/SyncUserTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/users/PlayerFiles.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/WebSession.h"

using Platform::DateTime;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* NO_COPY = "Failed to get profile data";
constexpr const char* SOMEBODY_ELSE = "Somebody else has begun to sign in";

}  // namespace

SyncUserTask::SyncUserTask(std::string username, std::string password, std::shared_ptr<User> localUser)
    : LoginTask(username, password), username(std::move(username)), password(std::move(password)) {
    user = std::move(localUser);
}

// Too late, the record may be older than what has been played since.
bool SyncUserTask::IsOutdated() const {
    return session != WebSession::Get().Current();
}

void SyncUserTask::HandleResult(const HttpAnswer& response) {
    if (IsOutdated()) return NotifyAbort(SOMEBODY_ELSE, {});
    if (!user) user = FindOrCreateUser(AccountIn(response, "user"));
    if (!user || !IsTheirs(response)) {
        WebSession::Get().Close();
        return NotifyFault("This number belongs to somebody else here", JsonNode::Object());
    }
    user->Descriptor->SetPassword(password);
    WebSession::Get().Open(session, user->Descriptor);

    const auto failed = Platform::Bind(this, [this](const Data& data) {
        const HttpAnswer* answer = data.TryAs<HttpAnswer>();
        NotifyFault(NO_COPY, answer ? Data(JsonOrNone(*answer)) : Data());
    });
    std::make_shared<WebServiceTask<HttpAnswer>>(Properties::Get().Endpoints.Profile)
        ->Execute(Platform::Bind<&SyncUserTask::OnCopyReceived>(this), failed, failed);
}

// An account that is on this device already keeps what was played here. A service that begins anew may give its number to another child.
std::shared_ptr<User> SyncUserTask::FindOrCreateUser(JsonNode account) const {
    UserList& list = *GameManager().UserList;
    const auto known = list.GetUserFromId(account["id"].Int());
    if (known) {
        const auto sent = SentRegistration::Of(*known);
        const std::string name = sent ? sent->Username : known->Username.value_or("");
        if (name != username && name != account["username"].Text()) return nullptr;
    }
    account.Set("username", username);
    const auto descriptor = known ? known : list.CreateNewUserDescriptor();
    descriptor->UserID = account["id"].Int();
    const auto found = GameManager().CreateUser(descriptor);
    if (known) {
        PlayerFiles::Mend(found->Filepath);
        found->LoadOrRecover();
        found->Load();
    }
    list.ConvertToLoggedInUser(*found, account, password);
    if (known) {  // perhaps as a guest until now; its time stays
        found->Save(descriptor->SaveFilepath());
        list.Save();
    }
    return found;
}

void SyncUserTask::OnCopyReceived(const HttpAnswer& response) {
    if (IsOutdated()) return NotifyAbort(SOMEBODY_ELSE, {});
    try {
        Merge(JsonNode::Parse(response->Bytes)["data"]);
    } catch (const std::exception& fault) {
        return NotifyFault(std::string(NO_COPY) + ": " + fault.what(), {});
    }
    NotifyResult("Synced user [" + std::to_string(user->ID()) + "]", user);
}

void SyncUserTask::Merge(const JsonNode& copy) {
    const int owner = copy["Descriptor"]["id"].Int();
    if (owner > 0 && owner != user->ID()) throw std::runtime_error("it is somebody else's");  // as from a cache that minds no cookies
    const auto serverTime = DateTime::Parse(copy["TimestampString"].Text());
    const auto localTime = DateTime::Parse(user->TimestampString.value_or(""));
    UserList& list = *GameManager().UserList;
    const bool known = list.ContainsUser(user->ID());
    if (known && !localTime) user->Save();

    if (serverTime ? localTime && *serverTime < *localTime : known) return GameManager().ProfileSaveService->SaveNow(*user);
    const bool same = serverTime && serverTime == localTime;  // or newer here by less than a second
    if (!same) {
        Adopt(copy);
        user->Save();
    }
    if (!known) {
        list.AddUser(user->Descriptor);
        list.Save();
    }
}

// Who the player is was settled by the sign-in. Whatever can't be read of the copy stays as it is here.
void SyncUserTask::Adopt(JsonNode copy) {
    if (JsonNode* descriptor = copy.Find("Descriptor"); descriptor && descriptor->IsObject()) {
        descriptor->Set("username", username);  // the copy may be older than the name
        descriptor->Set("State", "Registered");
        descriptor->Set("password", password);
    }
    const BasePersistable::Lenience lenience;
    user->FromJson(copy);
}

}  // namespace Engine
