#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/definitions/BibleStoryDefinition.h"

namespace Game {

// A Bible story's place on the timeline. The ring begins with the smallest chronology; later ones follow to its right.
struct TimelineEvent {
    std::string ContentID;
    int Chronology = 0;
    std::shared_ptr<BibleStoryDefinition> Definition;
    Engine::AssetID ThumbnailPath;

    const std::string& Title() const { return Definition->Name.Value(); }
    // Of the narration; empty when there is none in this language.
    std::string AudioFilename() const {
        const std::string& name = Definition->AudioFilename.Value();
        const bool isMissing =
            name == Engine::LocalisationConstants::NO_TRANSLATION_FOUND || name == Engine::Localisation::INVALID_LOCALISATION_ID;
        return isMissing ? std::string() : name;
    }
    bool HasAudio() const { return !AudioFilename().empty(); }
};

// The same with what this player has of it.
struct TimelineEventDisplay {
    std::shared_ptr<const TimelineEvent> Evt;
    bool IsUnlocked = false;
};

struct TimelineYear {
    int Year = 0;
    std::vector<TimelineEvent> Events;

    void AddTimelineEvent(TimelineEvent evt) { Events.push_back(std::move(evt)); }
};

}  // namespace Game
