#pragma once

#include <string>

#include "engine/framework/utils/Data.h"
#include "game/data/profile/PrayerDef.h"

namespace Game {

// What the new post is to be.
struct PrayerCreationToolControllerArgs : Engine::Args {
    explicit PrayerCreationToolControllerArgs(PrayerVisibilityType visibilityType, std::string inspirationID = {}, int promptID = -1,
                                              std::string questID = {}, bool addXPReward = false)
        : VisibilityType(visibilityType),
          InspirationID(std::move(inspirationID)),
          PromptID(promptID),
          QuestID(std::move(questID)),
          AddXPReward(addXPReward) {}
    PrayerVisibilityType VisibilityType;
    std::string InspirationID;  // what it answers
    int PromptID;               // the community's question; -1: none
    std::string QuestID;        // for the quest manager
    bool AddXPReward;           // it completes the current quest
};

}  // namespace Game
