/*
 * Creates the settings canvas's controller while its own initialisation chain is being built, then
 * appends the canvas's tasks to those of the base class. Activation is chained in the same way. It
 * uses the reference set during initialisation, so the initialisation chain has to be asked for
 * first.
 */
#pragma once

#include "game/settings/SettingsCanvasController.h"

namespace Game {

// Hosts the settings where there is no map.
class SettingsController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override {
        auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
        settingsCanvasController = &CreateController<SettingsCanvasController>();
        chain->Add(settingsCanvasController->GetInitialisationTasks());
        return chain;
    }
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override {
        auto chain = AbstractController::GetActivationTasks(std::move(activationData));
        chain->Add(settingsCanvasController->GetActivationTasks());
        return chain;
    }

private:
    Platform::Ref<SettingsCanvasController> settingsCanvasController;
};

}  // namespace Game
