/*
 * Loads the wardrobe's scene and canvas, then lets the room's entry run once both are active. When
 * the room's exit ends, CLOSE bubbles up to the listener set during initialisation, which leaves
 * for the map. Initialisation has to come first, since it creates the controller that activation
 * uses.
 */
#include "game/unopened/ProfileState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/Scenes.h"

using Platform::Bind;

namespace Game {

REGISTER_GAME_STATE(ProfileState)

std::shared_ptr<Engine::TaskChain> ProfileState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    chain->Add(std::make_shared<Engine::LoadSceneTask>("Wardrobe"));
    profileCanvasController = &CreateController<WardrobeRoomCanvasController>();
    chain->Add(profileCanvasController->GetInitialisationTasks());
    AddEventListener(CLOSE, Bind(this, [this] { WaysOut::ToOlvane(gameManager); }));
    return chain;
}

std::shared_ptr<Engine::TaskChain> ProfileState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(profileCanvasController->GetActivationTasks());
    chain->AddFunctionCallTask([this] { EnterRoom(); });
    return chain;
}

// Nobody stands before the door here.
void ProfileState::EnterRoom() {
    // The result is used unchecked, so the scene loaded during initialisation must hold a
    // WardrobeRoom.
    auto& room = *Platform::Scenes::Get().FindFirst<WardrobeRoom>();
    room.OnExitEnd += Bind(this, [this] { BubbleEventUp(CLOSE); });
    room.entryProvider->SetEnabled(true);
    room.Enter();
}

}  // namespace Game
