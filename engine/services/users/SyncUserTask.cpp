#include "engine/services/users/SyncUserTask.h"

#include <algorithm>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/users/PlayerFiles.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/WebSession.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"

using Platform::DateTime;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* NO_COPY = "Failed to get profile data";
constexpr const char* SOMEBODY_ELSE = "Somebody else has begun to sign in";

}  // namespace

SyncUserTask::SyncUserTask(std::string username, const std::optional<std::string>& password, std::shared_ptr<User> localUser)
    : LoginTask(username, password), username(std::move(username)), password(password.value_or("")) {
    user = std::move(localUser);
}

void SyncUserTask::RunTask() {
    if (user && hasPassword) Platform::Guard("another device's record", [this] { JoinWaitingCopy(); });
    LoginTask::RunTask();
}

// Too late, the record may be older than what has been played since.
bool SyncUserTask::IsOutdated() const {
    return session != WebSession::Get().Current();
}

void SyncUserTask::HandleResult(const HttpAnswer& response) {
    if (IsOutdated()) return NotifyAbort(SOMEBODY_ELSE, {});
    if (!user)
        account = AccountIn(response, "user");
    else if (!IsTheirs(response))
        return RefuseNumber();
    if (user || IsNameHere()) OpenSession();

    const auto failed = Platform::Bind(this, [this](const Data& data) {
        const HttpAnswer* answer = data.TryAs<HttpAnswer>();
        NotifyFault(NO_COPY, answer ? Data(JsonOrNone(*answer)) : Data());
    });
    std::make_shared<WebServiceTask<HttpAnswer>>(Properties::Get().Endpoints.Profile)
        ->Execute(Platform::Bind<&SyncUserTask::OnCopyReceived>(this), failed, failed);
}

void SyncUserTask::OnCopyReceived(const HttpAnswer& response) {
    if (IsOutdated()) return NotifyAbort(SOMEBODY_ELSE, {});
    try {
        const JsonNode copy = JsonNode::Parse(response->Bytes)["data"];
        if (!user) {
            if (!IsNameHere() && !IsGameHere(copy)) return RefuseNumber();  // who had the number may have been deleted meanwhile
            OpenSession();
        }
        Merge(copy);
    } catch (const std::exception& fault) {
        return NotifyFault(std::string(NO_COPY) + ": " + fault.what(), {});
    }
    NotifyResult("Synced user [" + std::to_string(user->ID()) + "]", user);
}

void SyncUserTask::RefuseNumber() {
    WebSession::Get().Close();
    if (user) WebSession::Get().Refuse(user->Descriptor);
    NotifyFault("This number belongs to somebody else here", JsonNode::Object());
}

// --- Whose account it is ---

std::shared_ptr<UserDescriptor> SyncUserTask::Known() const {
    return GameManager().UserList->GetUserFromId(account["id"].Int());
}

// Whether the player of this number has this name, or asked for it; of a damaged one only the number is known. Else the child has got
// another name, or a service that began anew has given the number to another child.
bool SyncUserTask::IsNameHere() const {
    const auto known = Known();
    const auto isMeant = [this](const std::string& name) { return name == username || name == account["username"].Text(); };
    return !known || known->IsOfflineUser() || isMeant(known->Username.value_or("")) ||
           std::ranges::any_of(SentRegistration::Of(*known), isMeant, &SentRegistration::Username);
}

// All copies of a game know the second in which it began.
bool SyncUserTask::IsGameHere(const JsonNode& copy) const {
    const std::string& begun = copy["Profile"]["InstallDate"].Text();
    return !begun.empty() && begun == PlayerFiles::Read(Known()->SaveFilepath())["Profile"]["InstallDate"].Text();
}

void SyncUserTask::OpenSession() {
    if (!user) user = FindOrCreateUser();
    user->Descriptor->SetPassword(password);
    WebSession::Get().Open(session, user->Descriptor);
}

// An account that is on this device already keeps what was played here.
std::shared_ptr<User> SyncUserTask::FindOrCreateUser() {
    UserList& list = *GameManager().UserList;
    const auto known = Known();
    account.Set("username", username);
    const auto descriptor = known ? known : list.CreateNewUserDescriptor();
    descriptor->UserID = account["id"].Int();
    const auto found = GameManager().CreateUser(descriptor);
    if (known) found->Load();
    list.ConvertToLoggedInUser(*found, account, password);
    if (known) {  // perhaps as a guest until now; its time stays
        found->Save(descriptor->SaveFilepath());
        list.Save();
    }
    return found;
}

// --- The two records ---

void SyncUserTask::JoinWaitingCopy() {
    const auto file = ProfileSaveService::WaitingCopy(*user->Descriptor);
    if (!std::filesystem::exists(file)) return;
    const JsonNode copy = JsonNode::Parse(Platform::Files::Read(file))["data"];
    std::filesystem::remove(file);  // the web service still has it
    Join(copy);
}

void SyncUserTask::Merge(const JsonNode& copy) {
    UserList& list = *GameManager().UserList;
    const bool known = list.ContainsUser(user->ID());
    if (Join(copy)) return GameManager().ProfileSaveService->SaveNow(*user);
    if (known) return;
    list.AddUser(user->Descriptor);
    list.Save();
}

// Whether the record here is the newer one.
bool SyncUserTask::Join(const JsonNode& copy) {
    if (!copy.Members().empty() && copy["Descriptor"]["id"].Int() != user->ID())
        throw std::runtime_error("it is somebody else's");  // as from a cache that minds no cookies
    const auto serverTime = DateTime::Parse(copy["TimestampString"].Text());
    const auto localTime = DateTime::Parse(user->TimestampString.value_or(""));
    const bool isNews = serverTime && *serverTime > user->Descriptor->CopyTime;
    const bool known = GameManager().UserList->ContainsUser(user->ID());
    if (known && !localTime) user->Save();

    const bool isNewerHere = serverTime ? localTime && *serverTime < *localTime : known;
    const bool isSame = serverTime && serverTime == localTime;  // or newer here by less than a second
    const bool takesCopy = isNewerHere ? isNews : !isSame;
    if (takesCopy) {
        const JsonNode here = user->ToJson();
        Adopt(copy);
        if (isNewerHere) user->FromJson(here);  // played on both devices: the copy adds only what is missing
    }
    if (serverTime) user->Descriptor->CopyTime = *serverTime;
    if (takesCopy) user->Save();
    return isNewerHere;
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
