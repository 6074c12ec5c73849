/*
 * Keeps the list of game states that can be looked up by name, filled by static initialisers and
 * searched in order of registration, and returns free heap memory to the system after loading.
 */
#include "engine/framework/game/AbstractGameState.h"

#include <malloc.h>

#include <algorithm>
#include <vector>

namespace Engine {
namespace {

std::vector<ControllerType>& KnownStates() {
    // Built on first use, because registrations run during static initialisation, when a plain
    // global here might not be constructed yet.
    static std::vector<ControllerType> states;
    return states;
}

}  // namespace

void AbstractGameState::ReleaseLeftovers() {
    malloc_trim(0);
}

bool RegisterGameState(ControllerType type) {
    KnownStates().push_back(std::move(type));
    return true;
}

bool HasGameState(const std::string& name) {
    return std::ranges::any_of(KnownStates(), [&](const ControllerType& type) { return type.Name() == name; });
}

ControllerType GameStateNamed(const std::string& name) {
    // An empty name matches at once, so the first entry wins; with no entries even that throws.
    for (const ControllerType& type : KnownStates())
        if (name.empty() || type.Name() == name) return type;
    throw std::invalid_argument("There is no game state " + name);
}

}  // namespace Engine
