#pragma once

#include "engine/services/users/User.h"
#include "game/characters/CharacterVisuals.h"
#include "platform/render/Camera.h"

namespace Game {

// A player's avatar, and the camera that films it for the list of players.
class UserCharacter : public Platform::Component {
public:
    Platform::Ref<Platform::Camera> characterCamera;
    Platform::Ref<Home::CharacterVisuals> character;

    void CreateCharacter(const Home::CharacterVisuals& characterTemplate, const Engine::User& user);

    COMPONENT(UserCharacter, Platform::Component, characterCamera, character)
};

// Where the portraits of the list of players stand.
class UserSelectWorldBehaviour : public Platform::Component {
public:
    static constexpr float CHARACTER_PADDING = 3;  // units between two of them

    Platform::Ref<Home::CharacterVisuals> maleCharacter, femaleCharacter;  // hidden: what the avatars are copied from
    Platform::Ref<UserCharacter> userCharacterPrefab;                      // hidden, too

    std::shared_ptr<Platform::RenderTexture> CreateCharacterRenderer(const Engine::User& user);
    void DestroyContent();

    COMPONENT(UserSelectWorldBehaviour, Platform::Component, maleCharacter, femaleCharacter, userCharacterPrefab)

private:
    std::vector<Platform::Ref<UserCharacter>> userCharacters;
};

}  // namespace Game
