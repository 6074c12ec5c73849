/*
 * Runs the stage that the celebration screen shows as a picture. SetupCharacter has to come first,
 * as it chooses the avatar that DropIn or Stand then reveals; the camera's texture is made on the
 * first request.
 */
#include "game/level/screens/ChapterCompleteWorldBehaviour.h"

#include "game/characters/Avatars.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ChapterCompleteWorldBehaviour)

void ChapterCompleteWorldBehaviour::SetupCharacter(const Engine::User& user) {
    character = Home::IsGirl(user) ? femaleCharacter : maleCharacter;
    // Both are hidden, the chosen one too, so that nobody is in view before the entrance.
    for (const auto& model : {maleCharacter, femaleCharacter}) model->Owner().SetActive(false);
    character->SetFromClothingData(user.Clothes);
}

void ChapterCompleteWorldBehaviour::DropIn() {
    character->Owner().SetActive(true);
    Platform::Animator& animator = *character->Owner().Get<Platform::Animator>();
    animator.SetTrigger("DropIn");
    animator.Set("EndTutorial", 1);  // and cheers from then on
}

void ChapterCompleteWorldBehaviour::Stand() {
    character->Owner().SetActive(true);
}

void ChapterCompleteWorldBehaviour::IgniteFireworks() {
    for (auto* system : fireworks->Owner().GetAllBelow<Platform::ParticleSystem>()) system->Play();
}

std::shared_ptr<Platform::Texture> ChapterCompleteWorldBehaviour::GetCharacterRenderer(Platform::Vector2 size) {
    // Made once and kept: a later call gets the same texture, even if it asks for another size.
    if (!cam->Target) cam->Target = Platform::Graphics::Get().MakePicture(size);
    return cam->Target;
}

}  // namespace Game
