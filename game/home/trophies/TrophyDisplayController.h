#pragma once

#include "game/home/trophies/DisplayRowController.h"
#include "game/home/trophies/TrophyRoom.h"

namespace Game {

// All trophies of the game, on the shelves of the trophy room. Activated with its TrophyRoomBridge.
class TrophyDisplayController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void AllowDisplayInput(bool state);
    void ShowObjectZoomBackground() { trophyRoomBridge->ObjectZoomBackground->SetActive(true); }  // behind a trophy that is looked at
    void HideObjectZoomBackground() { trophyRoomBridge->ObjectZoomBackground->SetActive(false); }
    void ProcessInput(Engine::InputState& input) override;

private:
    void CreateTrophyAssets(const std::vector<std::shared_ptr<DisplayRowArgs>>& rows);
    bool CanBeWon(ContentDefines::TrophyType type) const;
    TrophyObject* CreateTrophyAsset(ContentDefines::TrophyType type);

    Platform::Ref<TrophyRoomBridge> trophyRoomBridge;
    std::vector<Platform::Ref<DisplayRowController>> displayRowControllers;
    std::vector<Platform::Ref<TrophyObject>> trophies;
};

}  // namespace Game
