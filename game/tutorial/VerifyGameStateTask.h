#pragma once

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/tasks/FunctionCallTask.h"

namespace Game {

// Makes sure that the game is in a state of this type, and switches to it if not.
template <class TState>
class VerifyGameStateTask : public Engine::AbstractTask<Engine::Data> {
public:
    // waitForLoadingScreenTransition: it ends when the new state can be seen, not when it has been built.
    explicit VerifyGameStateTask(Engine::Data gameStateChangeArgs = {}, bool waitForLoadingScreenTransition = true)
        : gameStateChangeArgs(std::move(gameStateChangeArgs)), waitForLoadingScreenTransition(waitForLoadingScreenTransition) {}

protected:
    // A request that comes while a state is being built would be dropped.
    void RunTask() override {
        if (!GameManager().IsLoading()) return Verify();
        GameManager().TriggerRoutine([&manager = GameManager()] { return UntilBuilt(manager); },
                                     [this, keep = this->self] {
                                         if (this->IsRunning) Verify();
                                     });
    }

private:
    static Platform::Routine UntilBuilt(Engine::AbstractGameManager& manager) {
        const auto built = [&manager] { return !manager.IsLoading(); };
        co_await Platform::Until(built);
    }

    void Verify() {
        Engine::AbstractGameManager& manager = GameManager();
        if (dynamic_cast<TState*>(manager.CurrentGameState.Get())) return NotifyResult();
        if (waitForLoadingScreenTransition) {
            before = manager.CurrentGameState;
            manager.LoadingScreenFadeComplete += Platform::Bind<&VerifyGameStateTask::OnTransitionEnded>(this);
            manager.SetNextState<TState>(gameStateChangeArgs);
        } else {
            manager.SetNextState<TState>(gameStateChangeArgs,
                                         std::make_shared<Engine::FunctionCallTask>([this, keep = self] { NotifyResult(); }));
        }
    }

    void OnTransitionEnded() {
        Engine::AbstractGameManager& manager = GameManager();
        if (before && manager.CurrentGameState == before) return;  // that was still the way to the old one
        manager.LoadingScreenFadeComplete -= Platform::Bind<&VerifyGameStateTask::OnTransitionEnded>(this);
        if (dynamic_cast<TState*>(manager.CurrentGameState.Get())) return NotifyResult();
        NotifyFault("Another state took its place", {});  // it could not be built, or somebody asked for another one
    }

    Engine::Data gameStateChangeArgs;
    bool waitForLoadingScreenTransition;
    Platform::Ref<Engine::AbstractGameState> before;
};

}  // namespace Game
