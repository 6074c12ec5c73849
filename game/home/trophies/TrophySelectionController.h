#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/world/SceneHelpers.h"
#include "game/home/trophies/TrophyObject.h"
#include "platform/screen/Pointer.h"

namespace Game {

// Tells a tap on a trophy from a finger that turns a shelf. Activated with the TrophyRoomCamera.
class TrophySelectionController : public Engine::AbstractController {
public:
    static constexpr float DRAG_THRESHOLD = 10;  // pixels between two steps that make a swipe; a slow one leaves its place

    using AbstractController::AbstractController;

    Platform::Event<TrophyObject&> onObjectSelected;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void EnableTrophySelection(bool state);
    void ProcessInput(Engine::InputState& input) override;

private:
    void HandleTouch(const Engine::GameTouch& touch);

    bool trophySelectionAvailable = true;
    Platform::Ref<Engine::TrophyRoomCamera> trophyRoomCamera;
    int finger = Platform::Touch::NO_FINGER;     // that chooses
    Platform::Ref<TrophyObject> selectedTrophy;  // under it
    float begin = 0, previous = 0;               // where it went down, and where it was a step ago
};

}  // namespace Game
