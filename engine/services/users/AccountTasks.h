#pragma once

#include <memory>
#include <string>

#include "engine/services/users/SentRegistration.h"
#include "engine/services/users/User.h"
#include "engine/services/web/WebServiceTask.h"

namespace Engine {

// The account under `key` of an answer; throws when it names none.
Platform::JsonNode AccountIn(const HttpAnswer& response, const char* key);

// Whether a sign-in has failed because the service no longer knows this name or password.
bool IsUnknownAccount(const Data& fault);

// Signs a player in with the stored credential. Without an answer, or while that can't be read, it aborts: the player goes on offline. A
// refusal is a fault whose data is the answer's JSON (JsonNode, none when it is no JSON). A guest may be signed in as a registered player:
// when the answer to a registration was lost.
class LoginTask : public WebServiceTask<std::shared_ptr<User>> {
public:
    static constexpr const char *USER_KEY = "user", *USER_USERNAME_KEY = "username", *USER_PASSWORD_KEY = "password";
    static constexpr const char *DEVICE_KEY = "device", *DEVICE_ID_KEY = "id", *DEVICE_CONFIRM_KEY = "confirm";
    static constexpr const char* CLIENT_VERSION = "clientVersion";

    explicit LoginTask(std::shared_ptr<User> user);

protected:
    LoginTask(const std::string& username, const std::optional<std::string>& password);

    void RunTask() override;
    void HandleResult(const HttpAnswer& response) override;
    void HandleFault(const HttpAnswer& response) override;

    // A service that has begun anew may have given the same name to somebody else, who must not get this player's record and pictures.
    bool IsTheirs(const HttpAnswer& response) const;

    std::shared_ptr<User> user;
    int session = 0;
    const bool hasPassword;  // else it can't be read just now

private:
    // The newest of these first: only the service knows which of them it has heard.
    void FindRegistration(std::vector<SentRegistration> sent, const Platform::JsonNode& refusal);
};

// Gives a player of this device an account as the service's guest: the first one, or another when the service no longer knows it.
class RegisterGuestUserTask : public WebServiceTask<std::shared_ptr<User>> {
public:
    explicit RegisterGuestUserTask(std::shared_ptr<User> user);

protected:
    void RunTask() override;
    void HandleResult(const HttpAnswer& response) override;

private:
    std::shared_ptr<User> user;
    int session = 0;
    int idBefore = 0;
};

// Gives a player a name and a password to sign in with elsewhere. A guest keeps the account, unless the service has lost it. Who is
// registered and was refused signs in by what was typed, or gets a new account. What the service refuses (422) is a fault whose data is the
// answer (HttpAnswer): {"errors": {"user": {field: text}}}; a wrong password for the player's own name is one whose data is the sign-in's
// (JsonNode).
class RegisterUserTask : public WebServiceTask<std::shared_ptr<User>> {
public:
    RegisterUserTask(const std::string& username, const std::string& password, std::shared_ptr<User> user, const std::string& friendCode);

protected:
    void RunTask() override;
    void HandleResult(const HttpAnswer& response) override;
    void HandleFault(const HttpAnswer& response) override;

private:
    void Register();

    std::shared_ptr<User> user;
    SentRegistration wanted;
    std::vector<SentRegistration> sentBefore;
    Platform::JsonNode refusal;  // of the sign-in before; none: there was none
    int session = 0;
    bool isReplaced = false;  // the account that the player had
};

// Asks the service to send a forgotten password to the parents.
class RecoverDetailsTask : public WebServiceTask<HttpAnswer> {
public:
    static constexpr const char *USER_KEY = "user", *EMAIL_KEY = "email";

    explicit RecoverDetailsTask(const std::string& parentsEmail);

protected:
    void HandleFault(const HttpAnswer& response) override;
};

// Whether this is the newest version of the game.
class LatestClientVersionTask : public WebServiceTask<bool> {
public:
    LatestClientVersionTask();

protected:
    void HandleResult(const HttpAnswer& response) override;
    void HandleFault(const HttpAnswer& response) override;
};

}  // namespace Engine
