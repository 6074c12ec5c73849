#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

// Knows the quests of the districts.
class QuestController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    // See ContentDefines::QuestType.
    std::vector<Quest>& GetQuests(const std::string& type, const std::string& district) const {
        return (*AsGameManager(gameManager).Profile().DistrictData.Districts.Find(district))->Quests(type);
    }
};

}  // namespace Game
