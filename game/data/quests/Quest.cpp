#include "game/data/quests/Quest.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Random.h"

namespace Game {

PERSISTED_RECORD(Quest)

std::string Quest::GenerateNPCString() {
    constexpr int MEN = 5, WOMEN = 4;
    const bool man = Platform::Random::Get().Value() >= 0.5f;
    const int number = Platform::Random::Get().Between(1, (man ? MEN : WOMEN) + 1);
    return std::string("Textures/UI/NPC/Villagers/npc_generic_") + (man ? "male" : "female") + "_citizen_" + std::to_string(number);
}

}  // namespace Game
