#pragma once

#include <functional>

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/game/PhaseControllerArgs.h"
#include "game/tutorial/ComponentGrabber.h"
#include "platform/screen/Button.h"

// Small parts of tutorial phases, and how a phase's description gets them.
namespace Game {

struct ControllerActivatedListenerArgs : Engine::Args {
    explicit ControllerActivatedListenerArgs(Engine::ControllerType controllerType) : ControllerType(std::move(controllerType)) {}
    Engine::ControllerType ControllerType;
};

// Ends when a controller of exactly this type has become active.
class ControllerActivatedListener : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void HandleActivated(const AbstractController* activated);
    std::shared_ptr<ControllerActivatedListenerArgs> args;
};

struct EventListenerArgs : Engine::Args {
    explicit EventListenerArgs(const Engine::NamedEvent<>& event) : EventName(event) {}
    Engine::NamedEvent<> EventName;
};

// Ends at the first global event of this name.
class EventListener : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void HandleEvent();
    std::shared_ptr<EventListenerArgs> args;
};

struct ButtonFunctionOverriderArgs : Engine::Args {
    using Grabber = std::shared_ptr<ComponentGrabber<Platform::Button>>;
    ButtonFunctionOverriderArgs(Grabber buttonGrabber, std::function<void()> overriddenAction, bool removeDefaultBehaviour)
        : ButtonGrabber(std::move(buttonGrabber)),
          OverriddenAction(std::move(overriddenAction)),
          RemoveDefaultBehaviour(removeDefaultBehaviour) {}
    Grabber ButtonGrabber;
    std::function<void()> OverriddenAction;
    bool RemoveDefaultBehaviour;
};

// Gives a button of another screen one more thing to do, for as long as that button lives; as soon as it is there.
class ButtonFunctionOverrider : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void GameUpdate(float dt) override;

private:
    void Override();
    std::shared_ptr<ButtonFunctionOverriderArgs> args;
    bool isDone = false;
};

// What ends the phase of this description. Its parts may hold it: it does not hold the description in turn.
std::function<void()> CompletionOf(const std::shared_ptr<Engine::PhaseControllerArgs>& config);

namespace PhaseConfigExtensions {

template <class T>
void ListenForControllerActivated(Engine::PhaseControllerArgs& config) {
    config.AddChild<ControllerActivatedListener>(std::make_shared<ControllerActivatedListenerArgs>(Engine::ControllerType::Of<T>()));
}
void ListenForGlobalEvent(Engine::PhaseControllerArgs& config, const Engine::NamedEvent<>& event);
// A press on the button ends the phase, after what the button does anyway.
void OverrideButton(const std::shared_ptr<Engine::PhaseControllerArgs>& config, ButtonFunctionOverriderArgs::Grabber buttonGrabber,
                    bool removeDefaultBehaviour = false);

}  // namespace PhaseConfigExtensions

}  // namespace Game
