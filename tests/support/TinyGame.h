/*
 * Assembles a whole game around an otherwise empty world and wakes it with the state a test asks
 * for. The constructor puts the manager and its services on an inactive object, so a test can
 * still fill bootstrapTasks or recovery before Start activates it. From then on the manager's
 * overrides feed in what the test set and record what it gets back, such as faults and loading
 * progress.
 */
#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/game/AbstractLoadingController.h"
#include "engine/framework/input/InputManager.h"
#include "engine/services/assets/AssetDatabase.h"
#include "platform/scene/Object.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

// A loading screen without a picture, and a game manager that remembers what it was told.
class TinyLoadingController : public Engine::AbstractLoadingController {
public:
    using AbstractLoadingController::AbstractLoadingController;

    std::vector<float> progress;
    int fades = 0;

    void UpdateProgress(float value) override { progress.push_back(value); }
    void ForceToTop() override {}
    void FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) override {
        ++fades;
        // The two callbacks are spaced by the waits: with a delay of 0.5 and a fadeTime of 0.25,
        // onFadeStarted runs after 0.5 seconds and onComplete after 0.75.
        CreateAndRegisterAnimationSequence()
            .Wait(delay)
            .Call([onFadeStarted] { onFadeStarted(); })
            .Wait(fadeTime)
            .Play(std::move(onComplete));
    }
};

class TinyGameManager : public Engine::AbstractGameManager {
public:
    std::vector<std::string> faults;
    Engine::ControllerType first, recovery;
    std::vector<Engine::TaskPointer> bootstrapTasks;

    TinyLoadingController& Loading() const { return dynamic_cast<TinyLoadingController&>(*loadingController); }

    std::shared_ptr<Engine::TaskChain> GetBootstrapTasks() override {
        // The base's tasks stay in front, so those of the test are added behind the normal ones.
        auto chain = AbstractGameManager::GetBootstrapTasks();
        for (const Engine::TaskPointer& task : bootstrapTasks) chain->Add(task);
        return chain;
    }
    void OnGameManagerInitialised() override {
        // Requested before the base goes on; an empty `first` requests nothing here.
        if (first) SetNextState(first);
        AbstractGameManager::OnGameManagerInitialised();
    }

    COMPONENT(TinyGameManager, AbstractGameManager)

protected:
    Engine::ControllerType LoadingControllerType() const override { return Engine::ControllerType::Of<TinyLoadingController>(); }
    void ShowFault(const std::string& trace) override { faults.push_back(trace); }
    Engine::ControllerType RecoveryState(const Engine::ControllerType&) override { return recovery; }
};

// A state that does nothing.
struct QuietState : Engine::AbstractGameState {
    using AbstractGameState::AbstractGameState;
};

// A running game with nothing in it; Start gives it its first state.
class TinyGame : public TinyWorld {
protected:
    TinyGame() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");  // the game's own, behind those of the test
        // Reads the settings, so the folder above must be in them by now.
        Runtime();
        Platform::Object& object = Platform::Object::Make("Gamemanager");
        // Made inactive before the components come, so that they are all in place when Start wakes
        // the object.
        object.SetActive(false);
        manager = &object.Add<TinyGameManager>();
        auto& entities = object.Add<Engine::GlobalEntities>();
        entities.UtilsParent = &Platform::Object::Make("Utils");
        entities.CanvasParent = &Platform::Object::Make("Screens");
        object.Add<Engine::AssetDatabase>();
        object.Add<Engine::InputManager>();
    }

    template <class TState>
    TState& Start() {
        // Must be set before the activation, because OnGameManagerInitialised reads it.
        manager->first = Engine::ControllerType::Of<TState>();
        manager->Owner().SetActive(true);
        // Half a second of game time. If the state isn't the current one by then, the cast below
        // throws.
        Frames(30);
        return dynamic_cast<TState&>(*manager->CurrentGameState);
    }

    Platform::Ref<TinyGameManager> manager;
};
