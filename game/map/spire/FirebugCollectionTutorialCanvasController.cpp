#include "game/map/spire/FirebugCollectionTutorialCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/ui/tween/AnimationTypes.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID FirebugCollectionTutorialCanvas = "Prefabs/UI/Canvas/FirebugCollectionTutorialCanvas";
}

namespace Game {

REGISTER_COMPONENT(FirebugCollectionTutorialElements)

FirebugCollectionTutorialCanvasController::FirebugCollectionTutorialCanvasController(Engine::AbstractGameManager& gameManager,
                                                                                     AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::FirebugCollectionTutorialCanvas),
      voiceoverAssetID(Engine::LocalisationHelpers::GetLocalisedAudioPath("Audio/Tutorial/", "razuza_olvane_1_9")) {}

std::shared_ptr<Engine::TaskChain> FirebugCollectionTutorialCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    // Not every language has a voice: the words stand there, too.
    if (Platform::Resources::Get().Exists(voiceoverAssetID.StringID)) chain->Add(CreateLoadAssetsTask({voiceoverAssetID}), false);
    return chain;
}

void FirebugCollectionTutorialCanvasController::ActivateUI() {
    using Engine::AudioDefines::VOICEOVER;
    constexpr auto SFX = Engine::AudioChannelType::SFX;
    AddButtonListener(elements->button, [this] {
        constexpr float FADE = 0.3f;  // seconds
        gameManager.AudioManager->StopAudio(SFX, VOICEOVER, FADE);
        Deactivate();
    });
    if (const auto voice = GetLoadedObject<Platform::SoundClip>(voiceoverAssetID))
        gameManager.AudioManager->PlayOneOffAudio(SFX, voice, 1, VOICEOVER);
    CreateTooltipAnimation(*elements->tapToContinue);
}

void FirebugCollectionTutorialCanvasController::CreateTooltipAnimation(Platform::Object& element) {
    RegisterAnimation(Engine::AnimationTypes::GetTooltipAnimation(element))->Loop();
}

}  // namespace Game
