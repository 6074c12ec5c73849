#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Engine {

// A state that is one screen, which is handed what the state is.
template <class TController>
class ScreenState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override {
        auto chain = AbstractGameState::GetInitialisationTasks(initData);
        screen = &CreateController<TController>();
        chain->Add(screen->GetInitialisationTasks(std::move(initData)));
        return chain;
    }
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override {
        auto chain = AbstractGameState::GetActivationTasks(activationData);
        chain->Add(screen->GetActivationTasks(std::move(activationData)));
        return chain;
    }

protected:
    Platform::Ref<TController> screen;
};

}  // namespace Engine
