/*
 * Looks up a district's quests of one type in the profile, and fills such a list up with newly
 * generated ones.
 */
#pragma once

#include <algorithm>
#include <functional>
#include <iterator>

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
        // The district must already be in the profile, as the result of Find is used directly.
        return (*AsGameManager(gameManager).Profile().DistrictData.Districts.Find(district))->Quests(type);
    }
    static void GenerateMissingQuests(int numOfMissing, std::vector<Quest>& districtQuests, const std::function<Quest()>& questGenerator) {
        // Appending may move the quests that are already in the list; a number of zero adds none.
        std::generate_n(std::back_inserter(districtQuests), numOfMissing, questGenerator);
    }
};

}  // namespace Game
