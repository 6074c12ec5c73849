#include "game/unopened/square/CommunityHubStateCameraTransition.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/world/TransitionController.h"

using Platform::Bind;

namespace Game {

void CommunityHubStateCameraTransition::Begin() {
    tween = Engine::MakeTransition(Engine::TransitionDataProvider(*cameraTransform, *destination, duration));
    gameManager.GameLateUpdate += Bind<&CommunityHubStateCameraTransition::Update>(this);  // with each frame, for a smooth flight
    tween->Play(Bind(this, [this] {
        gameManager.GameLateUpdate -= Bind<&CommunityHubStateCameraTransition::Update>(this);
        Complete();
    }));
}

void CommunityHubStateCameraTransition::Update(float dt) {
    const auto playing = tween;  // its end may start the next one
    playing->GameUpdate(dt);
}

}  // namespace Game
