#pragma once

#include "game/map/spire/DistrictMapState.h"

namespace Game {

class SpireAnimationController;
class SpireLightBeamController;

// The spire. After a finished story the player lights it and catches the firebugs that come; then the map returns.
class SpireDistrictMapState : public DistrictMapState {
public:
    static constexpr Engine::NamedEvent LOADING_SCREEN_COMPLETE{"LoadingScreenComplete"};

    using DistrictMapState::DistrictMapState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // SpireDistrictMapStateChangeArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void OnLoadingScreenFadeComplete() override { BubbleEventUp(LOADING_SCREEN_COMPLETE); }

    // A screen that covers everything: while it is there, the district isn't drawn.
    void SetupWorldToggle(AbstractController& controller);

private:
    void SetupUi();
    void HandleTimlineClicked();
    void HandleVideosClicked();
    std::shared_ptr<Engine::TaskChain> GetSpireAnimationTasks();

    std::shared_ptr<SpireDistrictMapStateChangeArgs> args;
    Platform::Ref<SpireLightBeamController> spireLightBeamsController;
    Platform::Ref<SpireAnimationController> spireAnimationController;
};

}  // namespace Game
