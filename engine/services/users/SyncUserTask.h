#pragma once

#include "engine/services/users/AccountTasks.h"

namespace Engine {

// Signs in, and brings the record on this device and the service's copy together: the newer one counts. Without a local user the result is
// the account's player on this device, found or new.
class SyncUserTask : public LoginTask {
public:
    SyncUserTask(std::string username, std::string password, std::shared_ptr<User> localUser = {});

protected:
    void HandleResult(const HttpAnswer& response) override;

private:
    bool IsOutdated() const;
    std::shared_ptr<User> FindOrCreateUser(Platform::JsonNode account) const;
    void OnCopyReceived(const HttpAnswer& response);
    void Merge(const Platform::JsonNode& copy);
    void Adopt(Platform::JsonNode copy);

    std::string username, password;
};

}  // namespace Engine
