#pragma once

#include <string>

#include "engine/framework/tasks/AbstractTask.h"
#include "game/map/citizens/Citizen.h"

namespace Game {

// Makes one citizen, at a node, below the object that holds all of them. A character without a model aborts it.
class SpawnCitizenTask : public Engine::AbstractTask<Platform::Ref<Citizen>> {
public:
    SpawnCitizenTask(std::string characterID, NavigationNode& spawnPoint, Platform::Object& parent, std::string name)
        : SpawnPoint(&spawnPoint), characterID(std::move(characterID)), parent(&parent), name(std::move(name)) {}

    Platform::Ref<NavigationNode> SpawnPoint;

protected:
    void RunTask() override;

private:
    std::string characterID;
    Platform::Ref<Platform::Object> parent;
    std::string name;
};

}  // namespace Game
