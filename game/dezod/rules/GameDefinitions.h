#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/services/assets/Asset.h"
#include "game/dezod/rules/LevelEvents.h"

namespace Game::Dezod {

// How an event is told to the player.
struct EventDescription {
    Dezod::EventType EventType = Dezod::EventType::None;
    std::string Description;      // as a task; {0} is the amount, {1} an English "s" for several
    std::string FailDescription;  // when it has ended the game
};

// What this game knows beside its levels.
class GameDefinitions {
public:
    static constexpr const char* EVENT_DESCRIPTION_LIST = "Dezod/Definitions/Events/EventList";
    // Only these can be shown as tasks.
    static const std::map<EventType, Engine::SpriteAssetID> ObjectiveIcons;
    static std::vector<Engine::AssetID> AllIcons();

    void Load();
    // Translated. None when the list doesn't have it.
    const EventDescription* GetEventDefinition(EventType eventType);

private:
    struct Entry {
        EventDescription Description;
        bool Translated = false;  // until then the texts are ids
    };
    std::map<EventType, Entry> eventDescriptions;
};

}  // namespace Game::Dezod
