/*
 * Turns a long touch or the F1 key into opening and closing one debug menu. The controller is made
 * once, while the initialisation tasks are put together, and the updates use it without a test, so
 * those tasks must come first. ProcessInput only notes the number of fingers; the fixed update
 * measures how long they rest.
 */
#include "game/developer/DebugMenuListener.h"

#include "engine/framework/game/AbstractGameState.h"
#include "game/developer/DebugMenuController.h"
#include "platform/input/Input.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DebugMenuListener)

std::shared_ptr<Engine::TaskChain> DebugMenuListener::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    debugMenuController =
        &Engine::AbstractController::CreateController<DebugMenuController>(*Owner().Get<Engine::AbstractGameManager>(), nullptr);
    chain->Add(debugMenuController->GetInitialisationTasks());
    return chain;
}

void DebugMenuListener::ProcessInput(Engine::InputState&) {
    fingers = static_cast<int>(Platform::Input::Get().Touches().size());
}

void DebugMenuListener::GameFixedUpdate(float dt) {
    const float before = held;
    held = fingers >= TOUCH_COUNT_TO_ACTIVATE ? held + dt : 0;
    // Toggles only in the step that crosses the limit: from 1.99 to 2.01 seconds it fires, and in
    // the next step before is already past 2. Fingers must lift before they can toggle again.
    if (before < SECONDS_TO_ACTIVATE_DEBUG_MENU && held >= SECONDS_TO_ACTIVATE_DEBUG_MENU) ToggleDebugMenu();
    if (debugMenuController->IsActive) debugMenuController->GameUpdate(dt);
}

void DebugMenuListener::GameUpdate(float) {
    if (Platform::Input::Get().WentDown("F1")) ToggleDebugMenu();
}

void DebugMenuListener::ToggleDebugMenu() {
    debugMenuController->IsActive ? CloseDebugMenu() : OpenDebugMenu();
}

void DebugMenuListener::OpenDebugMenu() {
    const auto& manager = Engine::AbstractGameManager::Current();
    const auto* state = manager.CurrentGameState.Get();
    if (!manager.User || !state || state->Name() == "PlayModuleState" || state->Name() == "VaZuridIVEState") return;
    debugMenuController->Activate(Platform::Bind<&DebugMenuController::ForceToTop>(debugMenuController.Get()));
}

void DebugMenuListener::CloseDebugMenu() {
    debugMenuController->Deactivate();
}

}  // namespace Game
