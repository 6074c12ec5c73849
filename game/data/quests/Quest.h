#pragma once

#include <optional>
#include <string>

#include "engine/services/persistence/BasePersistable.h"

namespace Game {

// Something for today: to play, answer or write.
class Quest : public Engine::BasePersistable {
public:
    Quest() = default;
    Quest(std::string contentType, std::string contentID)
        : ContentID(std::move(contentID)), ContentType(std::move(contentType)), NodeIndex(0), ImageName(GenerateNPCString()) {}

    std::string ContentID, ContentType;
    bool QuestComplete = false;
    bool NeedToGiveReward = false;         // complete, and not yet paid
    int NodeIndex = -1;                    // its place on the map
    std::optional<std::string> ImageName;  // the villager who asks

    void CompleteQuest() { QuestComplete = NeedToGiveReward = true; }
    void GivenReward() { NeedToGiveReward = false; }
    static std::string GenerateNPCString();

    PERSISTED(Quest, BasePersistable, ContentID, ContentType, QuestComplete, NeedToGiveReward, NodeIndex, ImageName)
};

}  // namespace Game
