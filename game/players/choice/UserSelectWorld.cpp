/*
 * Builds a small stage for each player: a copied place, a dressed avatar in it, and a camera that
 * films it into a texture, which goes back to the caller to be shown. The list of places decides
 * where the next one stands and serves to tear them all down.
 */
#include "game/players/choice/UserSelectWorld.h"

#include "game/characters/Avatars.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(UserCharacter)
REGISTER_COMPONENT(UserSelectWorldBehaviour)

void UserCharacter::CreateCharacter(const Home::CharacterVisuals& characterTemplate, const Engine::User& user) {
    constexpr int PICTURE_SIZE = 512;
    Platform::Object& model = characterTemplate.Owner().Clone(&Owner());
    model.Transform.SetLocalPosition({0, 0, 0});
    model.Transform.SetLocalEuler({0, 90, 0});
    model.SetActive(true);
    character = model.Get<Home::CharacterVisuals>();
    character->SetFromClothingData(user.Clothes);
    characterCamera->Target = std::make_shared<Platform::RenderTexture>(PICTURE_SIZE, PICTURE_SIZE);
}

std::shared_ptr<Platform::RenderTexture> UserSelectWorldBehaviour::CreateCharacterRenderer(const Engine::User& user) {
    Platform::Object& portrait = userCharacterPrefab->Owner().Clone(&Owner());
    // Counted before the new one joins the list: the first stands at 0, the second at 3, the third
    // at 6.
    portrait.Transform.SetLocalPosition({static_cast<float>(userCharacters.size()) * CHARACTER_PADDING, 0, 0});
    portrait.SetActive(true);
    UserCharacter& userCharacter = *portrait.Get<UserCharacter>();
    userCharacters.emplace_back(&userCharacter);
    userCharacter.CreateCharacter(Home::IsGirl(user) ? *femaleCharacter : *maleCharacter, user);
    // CreateCharacter has just made this texture, so that call must come first.
    return userCharacter.characterCamera->Target;
}

void UserSelectWorldBehaviour::DestroyContent() {
    // The emptied list also makes the next row start at 0 again.
    for (; !userCharacters.empty(); userCharacters.pop_back()) userCharacters.back()->Owner().Destroy();
}

}  // namespace Game
