#pragma once

#include "engine/framework/utils/Data.h"
#include "game/data/profile/VaZuridIVEUser.h"

namespace Game {

enum class MyStoryProfileDestination { Default = 0, Creations = 1, Following = 2, Followers = 3 };

// Whose profile is shown, and which of its lists.
struct MyStoryProfileControllerArgs : Engine::Args {
    MyStoryProfileControllerArgs(std::shared_ptr<VaZuridIVEUser> user, bool forceRefresh, MyStoryProfileDestination destination)
        : User(std::move(user)), ForceRefresh(forceRefresh), Destination(destination) {}
    std::shared_ptr<VaZuridIVEUser> User;
    bool ForceRefresh;  // also when this player was shown last
    MyStoryProfileDestination Destination;
};

}  // namespace Game
