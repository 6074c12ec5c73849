#pragma once

#include "engine/services/users/User.h"
#include "engine/services/web/WebServiceTask.h"

namespace Game {

// Asks for the firebugs that other players have given since the last one that is known.
class PullNewDonationsTask : public Engine::WebServiceTask<Engine::HttpAnswer> {
public:
    explicit PullNewDonationsTask(std::shared_ptr<Engine::User> user);

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;

private:
    std::shared_ptr<Engine::User> user;
};

}  // namespace Game
