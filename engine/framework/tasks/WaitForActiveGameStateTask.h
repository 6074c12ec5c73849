#pragma once

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Waits, without a limit, until a state of this type is the current one.
template <class TGameState>
class WaitForActiveGameStateTask : public AbstractTask<Data> {
protected:
    void RunTask() override {
        GameManager().TriggerRoutine([this, keep = shared_from_this()] { return Wait(); });
    }

private:
    Platform::Routine Wait() {
        co_await Platform::EndOfFrame();
        while (!dynamic_cast<TGameState*>(GameManager().CurrentGameState.Get())) {
            if (!IsRunning) co_return;
            co_await Platform::NextFrame();
        }
        co_await Platform::EndOfFrame();
        NotifyResult();
    }
};

}  // namespace Engine
