#pragma once

#include "engine/framework/events/Events.h"
#include "engine/services/commerce/CommerceManager.h"
#include "game/data/profile/VUVData.h"
#include "game/level/runtime/AbstractVuvBridge.h"

namespace Game {

class FirebugCollectableController;
class GameManager;
class OrbPickupCanvasController;

// Brings what happens in a level into the player's profile, and saves it at once: whoever leaves, however, keeps all that was found.
class OlvaneVuvBridge : public AbstractVuvBridge {
public:
    static constexpr Engine::NamedEvent VUV_CHAPTER_COMPLETE_EVENT{"vuv_complete"};  // global; only in the first phases of the tutorial

    OlvaneVuvBridge(GameManager& gameManager, std::shared_ptr<VUVPlaythroughState> playthrough);

    Platform::Event<const std::string&> LoadSceneRequested;
    Platform::Event<const std::string&> AreaComplete;  // the next scene
    Platform::Event<> MissionComplete;

    void Init() override;
    void Destroy() override;
    Platform::Object& CreatePlayerAvatar() override;
    void HandleAreaStart(const std::string& areaName) override;
    void HandleAreaComplete(const std::string& requestedNextScene) override;  // once a scene
    void HandleObjectiveTriggerActivated(const std::string& objective, int index) override;
    void HandleCollectedItem(const std::string& id) override;
    void HandleProgressEvent(int index) override;
    void HandleCutsceneStarted(const std::string& cutscene) override;
    void HandleCutsceneComplete(const std::string& cutscene) override;
    void HandleLoadingScreenFadeComplete() override;

    void DestroyFirebugCollectibleController();

private:
    using Products = std::vector<Engine::CommerceManager::ProductPointer>;

    void SetupFirebugs();
    void SetupPersistentCollectables();
    bool IsReached(int objective) const;
    void SilenceRequests();  // for what is done
    void HandleMissionComplete();
    void GiveRewards();
    Products GetRewards(const std::vector<std::string>& rewards) const;  // those that the player lacks
    void Save();

    GameManager& gameManager;
    std::shared_ptr<VUVPlaythroughState> playthroughState;
    std::shared_ptr<OrbPickupCanvasController> orbPickupCanvasController;  // of the level
    Platform::Ref<FirebugCollectableController> firebugCollectableController;
    bool areaEnded = false;
};

}  // namespace Game
