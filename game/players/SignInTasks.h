#pragma once

#include "engine/framework/tasks/TaskChain.h"
#include "engine/services/users/User.h"
#include "game/players/creation/AvatarSelection.h"

namespace Game {

using UserPointer = std::shared_ptr<Engine::User>;

// Who plays, for the analytics: once a session, as soon as the player has an account.
void ReportPlayer(const Engine::User& user);

// Makes a new local player with this avatar, and keeps it.
class CreateUserTask : public Engine::AbstractTask<UserPointer> {
public:
    explicit CreateUserTask(AvatarSelection avatarSelection) : avatarSelection(std::move(avatarSelection)) {}

protected:
    void RunTask() override;

private:
    AvatarSelection avatarSelection;
};

// The same without an avatar: the player becomes the one who plays as soon as the record is there.
class CreateNewUserTask : public Engine::AbstractTask<UserPointer> {
protected:
    void RunTask() override;
};

// Ties the record of who plays to what the game has: products, stories and ranks.
class ProfileSetupTask : public Engine::TaskChain {
public:
    ProfileSetupTask();
};

// Makes a player the one who plays, with all that everybody owns, and signs in. Only a registered player is kept waiting, for a moment:
// there may be more of them on another device. Whom the service doesn't answer, or refuses, plays on with what is here: an abort.
class LoadUserTask : public Engine::AbstractTask<Engine::Data> {
public:
    static constexpr float PATIENCE = 1, PATIENCE_ONLINE = 8;  // seconds; the second when the service was there a moment ago

    explicit LoadUserTask(UserPointer user) : user(std::move(user)) {}

protected:
    void RunTask() override;

private:
    void Synchronise();
    void Load(std::function<void()> report);
    Engine::TaskPointer PrepareProfile() const;

    UserPointer user;
};

// Signs in who plays already, when nobody waits for it; who was never with the web service becomes its guest first. It ends when somebody
// else plays.
class SignInTask : public Engine::AbstractTask<Engine::Data> {
public:
    explicit SignInTask(UserPointer user) : user(std::move(user)) {}

protected:
    void RunTask() override;

private:
    void RegisterAsGuest();
    void Login();
    void HandleLoggedIn();
    bool StillPlays() const;

    UserPointer user;
    int session = 0;  // that the guest's account was asked for in
    bool hasNewAccount = false;
};

// What follows a sign-in: waiting calls go out, news comes in. What fails is logged, and the rest is done all the same.
class PostUserLoginTask : public Engine::TaskChain {
public:
    explicit PostUserLoginTask(UserPointer user);

protected:
    void RunTask() override;

private:
    void AddStep(const std::string& name, std::function<Engine::TaskPointer()> make);
    void FollowAgain();

    UserPointer user;
};

}  // namespace Game
