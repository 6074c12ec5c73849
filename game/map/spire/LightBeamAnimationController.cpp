#include "game/map/spire/LightBeamAnimationController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/PlayAnimationTask.h"
#include "game/map/spire/SpireAnimationController.h"
#include "game/map/spire/SpireLightBeamController.h"

namespace Game {

using Engine::AudioDefines::SoundFX::LightTheSpire;

std::shared_ptr<Engine::TaskChain> LightBeamAnimationController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->Add(CreateLoadAssetsTask({LightTheSpire}), false);  // light needs no sound
    chain->AddFunctionCallTask([this] { Setup(); });
    return chain;
}

void LightBeamAnimationController::Setup() {
    constexpr float INITIAL_DELAY = 1;  // seconds
    static constexpr float GLOBAL_LIGHT_INCREASE_DURATION = 2;
    constexpr float LIGHT_RISE_DURATION = 0.15f, LIGHT_BEAM_INTERVAL = 0.1f;
    if (const auto sound = GetLoadedObject<Platform::SoundClip>(LightTheSpire))
        gameManager.AudioManager->PlayOneOffAudio(Engine::AudioChannelType::SFX, sound);
    animation = std::make_shared<Engine::AnimationSequence>();
    animation->Wait(INITIAL_DELAY).Call([this] {
        BubbleEventUp(SpireAnimationController::REQUEST_LIGHT_INCREASE, GLOBAL_LIGHT_INCREASE_DURATION);
    });
    const std::vector<Platform::Object*>& beams = SpireLightBeamController::Beams(*World());
    for (std::size_t i = 0; i + 1 < beams.size(); ++i)
        animation->ScaleY(beams[i], LIGHT_RISE_DURATION, 0, 1, Engine::Ease::SineIn).Wait(LIGHT_BEAM_INTERVAL);
    animation->Play(Platform::Bind<&LightBeamAnimationController::RaiseMainBeam>(this));
}

void LightBeamAnimationController::RaiseMainBeam() {
    constexpr float MAIN_BEAM_RISE_DURATION = 2;  // seconds
    Platform::Object* mainBeam = SpireLightBeamController::Beams(*World()).back();
    const auto rise = std::make_shared<Engine::PlayAnimationTask>(Engine::Tween::ScaleAxis(mainBeam, 1, MAIN_BEAM_RISE_DURATION, 0, 1));
    Parent->AddAbortableTask<Engine::Data>(rise);
    rise->Execute();
    Deactivate();
}

void LightBeamAnimationController::GameUpdate(float dt) {
    AbstractWorldController::GameUpdate(dt);
    animation->GameUpdate(dt);
}

}  // namespace Game
