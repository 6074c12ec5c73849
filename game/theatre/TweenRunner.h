#pragma once

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/ui/tween/TweenedAnimation.h"

namespace Game::Theatre {

// Plays any number of animations side by side in the game's steps, also while the loading screen is still there. What begins within a
// step moves on with the next one.
class TweenRunner : public Platform::Referable {
public:
    explicit TweenRunner(Engine::AbstractGameManager& gameManager) : gameManager(gameManager) {}

    void Play(Engine::AnimationPointer animation, Engine::TweenedAnimation::Callback onComplete = {});
    void Stop();  // all of them, where they are

private:
    void Update(float dt);

    Engine::AbstractGameManager& gameManager;
    std::vector<Engine::AnimationPointer> running;
};

}  // namespace Game::Theatre
