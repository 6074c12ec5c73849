/*
 * Supplies child controllers that a tutorial phase's description can add: two wait for a global
 * event and then deactivate themselves, one adds an action to a button. Each takes its typed
 * arguments at initialisation and starts work through a task in its activation chain, so
 * initialisation has to come first. The helpers at the end build the arguments and attach the
 * children to the description.
 */
#include "game/tutorial/PhaseParts.h"

#include "engine/framework/events/EventSystem.h"

namespace Game {
namespace {

// The result of As is dropped, as it is called for its check alone. The shared pointer lets the
// controller keep the arguments after the data has been moved on.
template <class T>
std::shared_ptr<T> Take(const Engine::Data& data) {
    data.As<T>();  // anything else is a fault of the phase's description
    return data.Shared<T>();
}

}  // namespace

// --- ControllerActivatedListener ---

std::shared_ptr<Engine::TaskChain> ControllerActivatedListener::GetInitialisationTasks(Engine::Data initData) {
    args = Take<ControllerActivatedListenerArgs>(initData);
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> ControllerActivatedListener::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // Registering is a task of its own behind the base's tasks, so building the chain doesn't yet
    // make the controller listen.
    chain->AddFunctionCallTask([this] {
        Engine::GlobalEventSystem::Get().AddEventListener(CONTROLLER_ACTIVATED,
                                                          Platform::Bind<&ControllerActivatedListener::HandleActivated>(this));
    });
    return chain;
}

void ControllerActivatedListener::HandleActivated(const AbstractController* activated) {
    // Names are compared for equality, so a controller derived from the awaited type doesn't count
    // unless it bears the same name.
    if (!activated || activated->Name() != args->ControllerType.Name()) return;
    // Listening stops before the deactivation, so a later activation of the same type can't end
    // this part again.
    Engine::GlobalEventSystem::Get().RemoveEventListener(CONTROLLER_ACTIVATED,
                                                         Platform::Bind<&ControllerActivatedListener::HandleActivated>(this));
    Deactivate();
}

// --- EventListener ---

std::shared_ptr<Engine::TaskChain> EventListener::GetInitialisationTasks(Engine::Data initData) {
    args = Take<EventListenerArgs>(initData);
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> EventListener::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask(
        [this] { Engine::GlobalEventSystem::Get().AddEventListener(args->EventName, Platform::Bind<&EventListener::HandleEvent>(this)); });
    return chain;
}

void EventListener::HandleEvent() {
    // Removal needs the same event and the same bound method as the registration, or the listener
    // would stay.
    Engine::GlobalEventSystem::Get().RemoveEventListener(args->EventName, Platform::Bind<&EventListener::HandleEvent>(this));
    Deactivate();
}

// --- ButtonFunctionOverrider ---

std::shared_ptr<Engine::TaskChain> ButtonFunctionOverrider::GetInitialisationTasks(Engine::Data initData) {
    args = Take<ButtonFunctionOverriderArgs>(initData);
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> ButtonFunctionOverrider::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { Override(); });
    return chain;
}

// Activation makes the first attempt; if the button wasn't there yet, each update tries again
// until one attempt succeeds.
void ButtonFunctionOverrider::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (!isDone) Override();
}

void ButtonFunctionOverrider::Override() {
    Platform::Button* button = args->ButtonGrabber->GetComponent();
    if (!button) return;
    // Clearing has to come before adding, or it would take the new action away too.
    if (args->RemoveDefaultBehaviour) button->Clicked.Clear();
    button->Clicked += args->OverriddenAction;
    isDone = true;
}

// The description owns its child's arguments, and these own this function. A strong pointer here
// would close the circle and none of them would be freed. Once the description is gone, the call
// does nothing.
std::function<void()> CompletionOf(const std::shared_ptr<Engine::PhaseControllerArgs>& config) {
    return [weak = std::weak_ptr(config)] {
        if (const auto phase = weak.lock()) phase->CompletePhase();
    };
}

// --- PhaseConfigExtensions ---

void PhaseConfigExtensions::ListenForGlobalEvent(Engine::PhaseControllerArgs& config, const Engine::NamedEvent<>& event) {
    config.AddChild<EventListener>(std::make_shared<EventListenerArgs>(event));
}

// The description comes as a shared pointer because CompletionOf needs one to make its weak
// pointer.
void PhaseConfigExtensions::OverrideButton(const std::shared_ptr<Engine::PhaseControllerArgs>& config,
                                           ButtonFunctionOverriderArgs::Grabber buttonGrabber, bool removeDefaultBehaviour) {
    config->AddChild<ButtonFunctionOverrider>(
        std::make_shared<ButtonFunctionOverriderArgs>(std::move(buttonGrabber), CompletionOf(config), removeDefaultBehaviour));
}

}  // namespace Game
