/*
 * Declares the controller that owns the step from choosing an avatar to having a user.
 */
#pragma once

#include "engine/framework/game/AbstractController.h"

namespace Game {

class CreateAvatarCanvasController;
struct AvatarSelection;

// Makes a new player of the avatar that was chosen.
class CharacterCreationController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    // Passes on the click on the child screen's parents button.
    Platform::Event<> ShowParentPage;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void HandleAvatarSelected(const AvatarSelection& selection);

    // Set in GetInitialisationTasks, which must therefore run before GetActivationTasks.
    Platform::Ref<CreateAvatarCanvasController> createAvatarCanvasController;
};

}  // namespace Game
