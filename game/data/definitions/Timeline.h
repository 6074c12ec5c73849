#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/BibleStoryDefinition.h"

namespace Game {

// A Bible story's place on the timeline.
struct TimelineEvent {
    std::string ContentID;
    int Chronology = 0;
    std::shared_ptr<BibleStoryDefinition> Definition;
    Engine::AssetID ThumbnailPath;
};

struct TimelineYear {
    int Year = 0;
    std::vector<TimelineEvent> Events;
};

}  // namespace Game
