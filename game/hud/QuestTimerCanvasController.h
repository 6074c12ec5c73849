#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID QuestTimerCanvas = "Prefabs/UI/Canvas/QuestTimerCanvas";
}

namespace Game {

// Says that new tasks come tomorrow.
class QuestTimerCanvasController : public Engine::AbstractCanvasController {
public:
    using AbstractCanvasController::AbstractCanvasController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override {
        auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
        chain->Add(CreateLoadAssetsTask({UICanvasNames::QuestTimerCanvas}));
        chain->AddFunctionCallTask([this] { InstantiateRootElement(UICanvasNames::QuestTimerCanvas); });
        return chain;
    }
};

}  // namespace Game
