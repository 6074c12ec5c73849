/*
 * Loads the texts that tell level events to the player and holds the icons of those that can be
 * shown as tasks. Load reads the event list into a map with the texts still as ids;
 * GetEventDefinition translates an entry when it is first asked for and hands out a pointer into
 * that map. Load has to come first, since on an empty map each lookup gives null.
 */
#include "game/dezod/rules/GameDefinitions.h"

#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/ContentJson.h"

namespace Game::Dezod {
namespace {

// Either text may be absent, and Load then stores an empty string. A new field has to be named in
// BOOST_DESCRIBE_CLASS too, or reflection won't see it.
struct EventEntry {
    EventType eventType = EventType::None;
    std::optional<std::string> description, fail;
    BOOST_DESCRIBE_CLASS(EventEntry, (), (eventType, description, fail), (), ())
};
struct EventListFile {
    std::vector<EventEntry> eventList;
    BOOST_DESCRIBE_CLASS(EventListFile, (), (eventList), (), ())
};

std::string Translated(const std::string& id) {
    return id.empty() ? id : Engine::Localisation::Get().GetTranslation(id);
}

}  // namespace

const std::map<EventType, Engine::SpriteAssetID> GameDefinitions::ObjectiveIcons = {
    {EventType::HitMasque, Engine::SpriteAssetID("Dezod/UI/Sheets/ui_elements1", "Dezod_assets_masque1")},
    {EventType::DestroyOrangePeg, Engine::SpriteAssetID("Dezod/UI/Sheets/ui_elements0", "ui_objective_orange_pegs")},
    {EventType::DestroyBomb, Engine::SpriteAssetID("Dezod/UI/Sheets/ui_elements0", "Dezod_assets_peg_time_bomb")},
    {EventType::DestroyFirePeg, Engine::SpriteAssetID("Dezod/UI/Sheets/ui_elements0", "Dezod_assets_peg_rectangle_fire")},
};

std::vector<Engine::AssetID> GameDefinitions::AllIcons() {
    std::vector<Engine::AssetID> icons;
    for (const auto& [type, icon] : ObjectiveIcons) icons.push_back(icon);
    return icons;
}

void GameDefinitions::Load() {
    for (const EventEntry& entry : ContentJson::ReadFile<EventListFile>(EVENT_DESCRIPTION_LIST).eventList) {
        const EventDescription description{entry.eventType, entry.description.value_or(""), entry.fail.value_or("")};
        // emplace leaves an existing key alone and returns false, so a second entry for the same
        // event stops the load with an exception instead of being dropped silently.
        if (!eventDescriptions.emplace(entry.eventType, Entry{description}).second)
            throw std::runtime_error(std::string(EVENT_DESCRIPTION_LIST) + " describes an event twice");
    }
}

const EventDescription* GameDefinitions::GetEventDefinition(EventType eventType) {
    const auto found = eventDescriptions.find(eventType);
    if (found == eventDescriptions.end()) return nullptr;
    Entry& entry = found->second;
    // exchange sets the flag and returns its old value, so only the first call translates. Without
    // it a later call would look up the finished text as if it were an id.
    if (!std::exchange(entry.Translated, true)) {
        entry.Description.Description = Translated(entry.Description.Description);
        entry.Description.FailDescription = Translated(entry.Description.FailDescription);
    }
    return &entry.Description;
}

}  // namespace Game::Dezod
