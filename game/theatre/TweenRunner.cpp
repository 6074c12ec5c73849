#include "game/theatre/TweenRunner.h"

namespace Game::Theatre {

void TweenRunner::Play(Engine::AnimationPointer animation, Engine::TweenedAnimation::Callback onComplete) {
    if (running.empty()) gameManager.GameUpdate += Platform::Bind<&TweenRunner::Update>(this);
    running.push_back(animation);
    animation->Play(std::move(onComplete));
}

void TweenRunner::Stop() {
    gameManager.GameUpdate -= Platform::Bind<&TweenRunner::Update>(this);
    for (const Engine::AnimationPointer& animation : std::exchange(running, {})) animation->Abort();
}

void TweenRunner::Update(float dt) {
    std::erase_if(running, [](const Engine::AnimationPointer& animation) { return !animation->IsPlaying; });
    if (running.empty()) return Stop();
    for (const Engine::AnimationPointer& animation : std::vector(running)) animation->GameUpdate(dt);
}

}  // namespace Game::Theatre
