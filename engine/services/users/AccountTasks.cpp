#include "engine/services/users/AccountTasks.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/users/PlayerFiles.h"
#include "engine/services/web/WebSession.h"
#include "platform/core/Device.h"
#include "platform/core/Guard.h"

using Platform::JsonNode;

namespace Engine {
namespace {

enum Status { Unauthorised = 401, NotFound = 404, Refused = 422 };

bool Is(const HttpAnswer& answer, Status status) {
    return answer && answer->Status == status;
}

JsonNode SignInBody(const std::string& username, const std::string& password) {
    using Key = LoginTask;
    const auto user = JsonNode::Object({{Key::USER_USERNAME_KEY, username}, {Key::USER_PASSWORD_KEY, password}});
    const auto device = JsonNode::Object({{Key::DEVICE_ID_KEY, Platform::Device::Get().UniqueId()}, {Key::DEVICE_CONFIRM_KEY, "true"}});
    return JsonNode::Object({{Key::USER_KEY, user}, {Key::DEVICE_KEY, device}, {Key::CLIENT_VERSION, Properties::Get().Version}});
}

JsonNode GuestBody(const User& user) {
    return JsonNode::Object({{"guest", JsonNode::Object({{"gender", user.Gender()},
                                                         {"stickerId", user.ProfilePictureID},
                                                         {"inital_locale", LocalisationHelpers::GetServerLanguageCode()}})}});
}

JsonNode RegistrationBody(const std::string& username, const std::string& password, const std::string& friendCode) {
    return JsonNode::Object({{"user", JsonNode::Object({{"username", username},
                                                        {"password", password},
                                                        {"password_confirmation", password},
                                                        {"code", friendCode},
                                                        {"language", LocalisationHelpers::GetServerLanguageCode()}})}});
}

// The record as it is now: that of who plays, or else what was saved last.
std::shared_ptr<User> Newest(const User& user) {
    AbstractGameManager& manager = AbstractGameManager::Current();
    if (manager.User && manager.User->Descriptor == user.Descriptor) return manager.User;
    const auto saved = manager.CreateUser(user.Descriptor);
    saved->Load();
    return saved;
}

// Not when the player is gone. Nor when somebody else has files here by that number: a service that begins anew gives its numbers twice.
bool CanHave(const UserDescriptor& player, const JsonNode& account) {
    const int id = account["id"].Int();
    const UserList& list = *AbstractGameManager::Current().UserList;
    return list.GetUserFromId(player.UserID).get() == &player &&
           (id == player.UserID || (!list.ContainsUser(id) && !PlayerFiles::Owners().contains(id)));
}

std::shared_ptr<User> MakeRegistered(const User& user, const JsonNode& account, const std::string& password, bool isReplaced = false) {
    UserList& list = *AbstractGameManager::Current().UserList;
    if (!CanHave(*user.Descriptor, account)) return nullptr;
    const auto registered = Newest(user);
    if (isReplaced) WebSession::Get().AccountReplaced.Raise(*registered);
    list.ConvertToRegisteredUser(*registered, account, password);
    return registered;
}

constexpr const char* NOT_THEIRS = "The account that was answered isn't this player's.";
constexpr const char* REFUSED = "Failed to login - incorrect username/password/device";
constexpr const char* UNREADABLE = "The password can't be read just now";

void CloseIfCurrent(int session) {
    if (session == WebSession::Get().Current()) WebSession::Get().Close();
}

void TellOfRegistration(const std::shared_ptr<User>& registered) {
    AbstractGameManager& manager = AbstractGameManager::Current();
    if (manager.User == registered) manager.UserRegistered.Raise(*registered);
}

}  // namespace

JsonNode AccountIn(const HttpAnswer& response, const char* key) {
    JsonNode account = JsonNode::Parse(response->Bytes)[key];
    if (account["id"].Int() <= 0) throw std::runtime_error(std::string("The answer names no account under \"") + key + "\"");
    return account;
}

// --- Signing in ---

bool IsUnknownAccount(const Data& fault) {
    const auto* answer = fault.TryAs<JsonNode>();
    return answer && answer->ToText().find("invalid") != std::string::npos;
}

LoginTask::LoginTask(std::shared_ptr<User> user) : LoginTask(user->Username(), user->Descriptor->Password()) {
    this->user = std::move(user);
}

LoginTask::LoginTask(const std::string& username, const std::optional<std::string>& password)
    : WebServiceTask(Properties::Get().Endpoints.UserSession, HttpVerb::Post, true, SignInBody(username, password.value_or(""))),
      hasPassword(password) {}

// As refused, a guest would get another account.
void LoginTask::RunTask() {
    session = WebSession::Get().Begin();
    if (!hasPassword) return NotifyAbort(UNREADABLE, {});
    WebServiceTask::RunTask();
}

bool LoginTask::IsTheirs(const HttpAnswer& response) const {
    const int id = JsonOrNone(response)["user"]["id"].Int();
    return id <= 0 || id == user->ID();
}

void LoginTask::HandleResult(const HttpAnswer& response) {
    if (!IsTheirs(response)) {
        CloseIfCurrent(session);
        WebSession::Get().Refuse(user->Descriptor);
        return NotifyFault(NOT_THEIRS, {});
    }
    WebSession::Get().Open(session, user->Descriptor);
    NotifyResult("Logged in as user [" + std::to_string(user->ID()) + "]", user);
}

void LoginTask::HandleFault(const HttpAnswer& response) {
    if (!response) return NotifyAbort("No internet, or connection could not be established", {});
    if (!Is(response, Unauthorised)) return WebServiceTask::HandleFault(response);
    // A registration may be under way, after which the guest has another name.
    if (session != WebSession::Get().Current()) return NotifyAbort("Somebody else has begun to sign in", {});
    const JsonNode refusal = JsonOrNone(response);
    if (!user || !IsUnknownAccount(refusal)) return NotifyFault(REFUSED, refusal);
    FindRegistration(SentRegistration::Of(*user->Descriptor), refusal);
}

namespace {

// Signs a player in by another name or password: that a registration without an answer has asked for, or that was just typed.
class FindRegistrationTask : public LoginTask {
public:
    FindRegistrationTask(std::shared_ptr<User> player, const SentRegistration& sent)
        : LoginTask(sent.Username, sent.Password), player(std::move(player)), password(sent.Password) {}

protected:
    // Players keep their accounts, so another one is somebody else's.
    void HandleResult(const HttpAnswer& response) override {
        // Another sign-in has begun, perhaps of the same player: it must find the player as before.
        if (session != WebSession::Get().Current()) return NotifyAbort("Somebody else has begun to sign in", {});
        const JsonNode account = AccountIn(response, "user");
        const auto registered = account["id"].Int() == player->ID() ? MakeRegistered(*player, account, password) : nullptr;
        if (!registered) {
            CloseIfCurrent(session);
            return NotifyFault(NOT_THEIRS, {});
        }
        WebSession::Get().Open(session, registered->Descriptor);
        NotifyResult("The player is registered as [" + registered->Username() + "]", registered);
        TellOfRegistration(registered);
    }

private:
    std::shared_ptr<User> player;
    std::string password;
};

}  // namespace

void LoginTask::FindRegistration(std::vector<SentRegistration> sent, const JsonNode& refusal) {
    if (sent.empty()) {
        WebSession::Get().Refuse(user->Descriptor);
        return NotifyFault(REFUSED, refusal);
    }
    const SentRegistration newest = sent.back();
    sent.pop_back();
    const auto found = [this](const std::shared_ptr<User>& registered) { NotifyResult("Registered before", registered); };
    const auto unknown = [this, sent, refusal](const Data& fault) {
        if (fault.Is<HttpAnswer>()) return NotifyAbort("The service has failed", {});  // and says nothing about the account
        FindRegistration(sent, refusal);
    };
    const auto unanswered = [this] { NotifyAbort("No internet, or connection could not be established", {}); };
    std::make_shared<FindRegistrationTask>(user, newest)
        ->Execute(Platform::Bind(this, found), Platform::Bind(this, unknown), Platform::Bind(this, unanswered));
}

// --- Registering ---

RegisterGuestUserTask::RegisterGuestUserTask(std::shared_ptr<User> user)
    : WebServiceTask(Properties::Get().Endpoints.Guest, HttpVerb::Post, true, GuestBody(*user)), user(std::move(user)) {}

void RegisterGuestUserTask::RunTask() {
    idBefore = user->ID();
    session = WebSession::Get().Begin();
    WebServiceTask::RunTask();
}

void RegisterGuestUserTask::HandleResult(const HttpAnswer& response) {
    const JsonNode account = AccountIn(response, "guest");
    // The player may have left, come back and played on, been registered or been deleted meanwhile.
    if (!CanHave(*user->Descriptor, account)) {
        CloseIfCurrent(session);
        return NotifyFault(NOT_THEIRS, {});
    }
    user = Newest(*user);
    if (user->ID() == idBefore && !user->IsRegisteredUser()) {
        if (user->IsGuestUser()) WebSession::Get().AccountReplaced.Raise(*user);
        GameManager().UserList->ConvertToGuestUser(*user, account);
        WebSession::Get().Open(session, user->Descriptor);
    }
    NotifyResult("Created new guest user [" + std::to_string(user->ID()) + "]", user);
}

RegisterUserTask::RegisterUserTask(const std::string& username, const std::string& password, std::shared_ptr<User> user,
                                   const std::string& friendCode)
    : WebServiceTask(Properties::Get().Endpoints.UserRegistration, HttpVerb::Post, true, RegistrationBody(username, password, friendCode)),
      user(std::move(user)),
      wanted{username, password} {}

// By the guest's own session the service knows whose account it is that gets a name. A registered player without one has another password
// by now, which was just typed, or no account any more.
void RegisterUserTask::RunTask() {
    if (user->IsOfflineUser() || WebSession::Get().IsOpenFor(*user->Descriptor)) return Register();
    const bool isGuest = user->IsGuestUser();
    if (isGuest && !user->Descriptor->Password()) return NotifyFault(UNREADABLE, {});
    const auto signedIn = [this, isGuest](const std::shared_ptr<User>& player) {
        isGuest ? Register() : NotifyResult("Signed in as [" + player->Username() + "]", player);
    };
    const auto failed = [this](const Data& data) {
        const bool isSomebodyElses = !data;  // the account that has the name
        if (!isSomebodyElses && !IsUnknownAccount(data)) return HandleFault(nullptr);
        if (const auto* answer = data.TryAs<JsonNode>()) refusal = *answer;
        Register();
    };
    const auto signIn = isGuest ? std::make_shared<LoginTask>(user) : std::make_shared<FindRegistrationTask>(user, wanted);
    signIn->Execute(Platform::Bind(this, signedIn), Platform::Bind(this, failed), Platform::Bind(this, [this] { HandleFault(nullptr); }));
}

void RegisterUserTask::Register() {
    const bool isSignedIn = WebSession::Get().IsOpenFor(*user->Descriptor);
    isReplaced = user->IsOnlineUser() && !isSignedIn;
    session = isSignedIn ? WebSession::Get().Current() : WebSession::Get().Begin();
    sentBefore = SentRegistration::Of(*user->Descriptor);
    if (user->IsGuestUser())
        Platform::Guard("keeping a registration", [this] {
            std::vector<SentRegistration> sent = sentBefore;
            std::erase(sent, wanted);
            sent.push_back(wanted);
            SentRegistration::Keep(*user->Descriptor, sent);
        });
    WebServiceTask::RunTask();
}

void RegisterUserTask::HandleResult(const HttpAnswer& response) {
    const auto registered = MakeRegistered(*user, AccountIn(response, "user"), wanted.Password, isReplaced);
    if (!registered) {
        CloseIfCurrent(session);
        return NotifyFault(NOT_THEIRS, {});
    }
    user = registered;
    WebSession::Get().Open(session, user->Descriptor);
    NotifyResult("User with displayname [" + user->DisplayName() + "] registered with username [" + user->Username() + "]", registered);
    TellOfRegistration(registered);
}

void RegisterUserTask::HandleFault(const HttpAnswer& response) {
    if (!Is(response, Refused)) return WebServiceTask::HandleFault(response);
    if (user->IsGuestUser()) SentRegistration::Keep(*user->Descriptor, sentBefore);
    // The name is taken by the player's own account: the password is wrong.
    const bool isOwnName = user->IsRegisteredUser() && user->Username() == wanted.Username;
    if (refusal && isOwnName && JsonOrNone(response)["errors"]["user"]["username"]) return NotifyFault("Failed to login", refusal);
    NotifyFault("Error when registering user.", response);
}

// --- Help and versions ---

RecoverDetailsTask::RecoverDetailsTask(const std::string& parentsEmail)
    : WebServiceTask(Properties::Get().Endpoints.PasswordResets, HttpVerb::Post, true,
                     JsonNode::Object({{USER_KEY, JsonNode::Object({{EMAIL_KEY, parentsEmail}})}})) {}

void RecoverDetailsTask::HandleFault(const HttpAnswer& response) {
    if (Is(response, Unauthorised) || Is(response, NotFound) || Is(response, Refused)) return NotifyFault("Failed", response);
    WebServiceTask::HandleFault(response);
}

LatestClientVersionTask::LatestClientVersionTask() : WebServiceTask(Properties::Get().Endpoints.LatestClientVersion) {}

void LatestClientVersionTask::HandleResult(const HttpAnswer& response) {
    NotifyResult("isLatestVersion: ", JsonNode::Parse(response->Bytes)["clientVersion"].Text() == Properties::Get().Version);
}

void LatestClientVersionTask::HandleFault(const HttpAnswer& response) {
    if (Is(response, Unauthorised)) return NotifyFault("Failed to get latest client version from the server.", response);
    WebServiceTask::HandleFault(response);
}

}  // namespace Engine
