#pragma once

#include "game/characters/CharacterVisuals.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/render/Camera.h"

namespace Engine {
class User;
}

namespace Game {

// The small stage of the celebration: the player's avatar drops onto it, and fireworks rise behind.
class ChapterCompleteWorldBehaviour : public Platform::Component {
public:
    Platform::Ref<Home::CharacterVisuals> maleCharacter, femaleCharacter;
    Platform::Ref<Platform::ParticleSystem> fireworks;
    Platform::Ref<Platform::Camera> cam;

    void SetupCharacter(const Engine::User& user);
    void DropIn();
    void Stand();  // simply there
    void IgniteFireworks();
    std::shared_ptr<Platform::Texture> GetCharacterRenderer(Platform::Vector2 size);  // what the stage's camera films

    COMPONENT(ChapterCompleteWorldBehaviour, Platform::Component, maleCharacter, femaleCharacter, fireworks, cam)

private:
    Platform::Ref<Home::CharacterVisuals> character;  // the one like the player
};

}  // namespace Game
