#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Engine {

// A state that is one screen.
template <class TController>
class ScreenState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override {
        auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
        screen = &CreateController<TController>();
        chain->Add(screen->GetInitialisationTasks());
        return chain;
    }
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override {
        auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
        chain->Add(screen->GetActivationTasks());
        return chain;
    }

protected:
    Platform::Ref<TController> screen;
};

}  // namespace Engine
