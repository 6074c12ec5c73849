#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/users/User.h"

namespace Engine {

// Reads a player's file.
class LoadLocalUserTask : public AbstractTask<std::shared_ptr<User>> {
public:
    explicit LoadLocalUserTask(std::shared_ptr<User> user) : user(std::move(user)) {}

protected:
    void RunTask() override {
        user->Load();
        NotifyResult("Loaded local user [" + std::to_string(user->ID()) + "]", user);
    }

private:
    std::shared_ptr<User> user;
};

}  // namespace Engine
