#pragma once

#include <vector>

#include "engine/framework/game/AbstractController.h"

namespace Game {

// Pages of a tutorial, one after the other. It is initialised with the AssetIDs of their canvases.
class SimpleTutorialSequenceController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Event<> OnTutorialCompleted;  // after the last page's last text; never when there are no pages

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void Begin();
    void OpenTutorialPage();
    void OpenNextTutorialPage();

    std::vector<Engine::AssetID> pageAssetIds;
    std::size_t currentPageIndex = 0;
};

}  // namespace Game
