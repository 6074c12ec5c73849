/*
 * Fills the static sections of GameConfig from one JSON resource: ParseGlobalValues gets the text
 * from GetGlobalJson, parses it, and reads each section from its own key.
 */
#include "game/manager/GameConfig.h"

#include "engine/services/config/ConfigFile.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "platform/resources/Resources.h"

namespace Game {

PERSISTED_RECORD(Reward)
PERSISTED_RECORD(RewardValues)
PERSISTED_RECORD(DefaultInventoryValues)
PERSISTED_RECORD(DefaultAudioValues)
PERSISTED_RECORD(VaZuridIVEValues)
PERSISTED_RECORD(TimingValues)

std::string GameConfig::GetGlobalJson() {
    const auto text = Platform::Resources::Get().ReadBytes(std::string(BUILD_CONFIG_FILEPATH) + ".json");
    if (!text) throw std::runtime_error("The resource \"GameConfig\" is missing.");
    return *text;
}

void GameConfig::ParseGlobalValues() {
    // Fetching the text comes before any section is touched, so a missing resource leaves the old
    // values in place.
    const Platform::JsonNode root = Engine::ParseConfig(BUILD_CONFIG_FILEPATH, GetGlobalJson());
    const auto read = [&root](auto& section, const char* key) {
        // Back to the header's defaults, so that nothing from an earlier call remains.
        section = {};
        section.FromJson(root[key]);
    };
    read(RewardValues, "rewards");
    read(DefaultInventoryValues, "default_inventory");
    read(DefaultAudioValues, "defaultAudio");
    read(VaZuridIVEValues, "vaZuridIVE");
    read(TimingValues, "timingValues");
}

}  // namespace Game
