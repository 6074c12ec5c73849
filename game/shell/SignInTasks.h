#pragma once

#include "framework/tasks/AbstractTask.h"
#include "services/users/User.h"
#include "shell/AvatarSelection.h"

namespace Game {

// Makes a new local player with this avatar, and keeps it.
class CreateUserTask : public Engine::AbstractTask<std::shared_ptr<Engine::User>> {
public:
    explicit CreateUserTask(AvatarSelection avatarSelection) : avatarSelection(std::move(avatarSelection)) {}

protected:
    void RunTask() override;

private:
    AvatarSelection avatarSelection;
};

// Makes a player the one who plays, with all that everybody owns.
class LoadUserTask : public Engine::AbstractTask<Engine::Data> {
public:
    explicit LoadUserTask(std::shared_ptr<Engine::User> user) : user(std::move(user)) {}

protected:
    void RunTask() override;

private:
    Engine::TaskPointer PrepareProfile() const;

    std::shared_ptr<Engine::User> user;
};

}  // namespace Game
