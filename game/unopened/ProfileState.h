#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/home/wardrobe/WardrobeRoomCanvasController.h"

namespace Game {

// The player's wardrobe alone, without the other rooms of the home. Its close button leads to the map.
class ProfileState : public Engine::AbstractGameState {
public:
    static constexpr Engine::NamedEvent CLOSE{"ToOlvane"};

    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void EnterRoom();

    Platform::Ref<WardrobeRoomCanvasController> profileCanvasController;
};

}  // namespace Game
