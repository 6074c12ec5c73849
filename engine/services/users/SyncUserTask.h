#pragma once

#include "engine/services/users/AccountTasks.h"

namespace Engine {

// Signs in, and brings the record on this device and the service's copy together: the newer one counts, and gets what
// only the other one has when both were played on. Without a local user the result is the account's player on this device, found or new.
class SyncUserTask : public LoginTask {
public:
    SyncUserTask(std::string username, const std::optional<std::string>& password, std::shared_ptr<User> localUser = {});

protected:
    void RunTask() override;
    void HandleResult(const HttpAnswer& response) override;

private:
    bool IsOutdated() const;
    void OnCopyReceived(const HttpAnswer& response);
    void RefuseNumber();

    std::shared_ptr<UserDescriptor> Known() const;
    bool IsNameHere() const;
    bool IsGameHere(const Platform::JsonNode& copy) const;
    void OpenSession();
    std::shared_ptr<User> FindOrCreateUser();

    void JoinWaitingCopy();
    void Merge(const Platform::JsonNode& copy);
    bool Join(const Platform::JsonNode& copy);
    void Adopt(Platform::JsonNode copy);

    std::string username, password;
    Platform::JsonNode account;  // none: the local user's
};

}  // namespace Engine
