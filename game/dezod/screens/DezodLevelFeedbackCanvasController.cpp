#include "game/dezod/screens/DezodLevelFeedbackCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const std::string DezodFeedbackCanvas = "Dezod/UI/DezodFeedbackCanvas";
}

using namespace Engine;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodFeedbackCanvasElements)

void DezodFeedbackCanvasElements::SetFeedbackText(const std::string& id) {
    const bool isPraise = id == "captured" || id == "saved";
    const Platform::Vector2 size = isPraise ? niceTextSize : firebugLeftSize;
    localText->minSize = static_cast<int>(size.x);
    localText->maxSize = static_cast<int>(size.y);
    localText->color = isPraise ? niceTextColor : firebugLeftColor;
    if (id == "3xBall") localText->SetLocalisedTextID("interface.AmountFirebugsLeft", {3});
    if (id == "2xBall") localText->SetLocalisedTextID("interface.AmountFirebugsLeft", {2});
    if (id == "1xBall") localText->SetLocalisedTextID("interface.SingleFirebugLeft");
    if (id == "captured") localText->SetLocalisedTextID("interface.DezodCaptured");
    if (id == "saved") localText->SetLocalisedTextID("interface.DezodSaved");
}

DezodLevelFeedbackCanvasController::DezodLevelFeedbackCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodFeedbackCanvas, {AudioDefines::SoundFX::RecaptureFeedback}) {}

void DezodLevelFeedbackCanvasController::ActivateUI() {
    elements->SetAlpha(0);
    elements->CurrentTransform().Owner().Transform.SetLocalScale({0, 0, 0});
}

void DezodLevelFeedbackCanvasController::GameUpdate(float dt) {
    if (!std::exchange(hasFeedbackCanvasBeenDisabled, true)) elements->feedbackCanvas->Owner().SetActive(false);
    Screen::GameUpdate(dt);
}

// One that is still under way goes on.
void DezodLevelFeedbackCanvasController::ShowFeedback(const std::string& id, const AssetID& audio) {
    constexpr float SECONDS = 0.3f;
    elements->SetFeedbackText(id);
    elements->feedbackCanvas->Owner().SetActive(true);
    elements->CurrentTransform().SetAnchoredPosition({0, 0});
    CreateAndRegisterAnimationSequence()
        .Parallel({Tween::Fade(&elements->imageCanvasGroup->Owner(), SECONDS, 0, 1),
                   Tween::Scale(&elements->CurrentTransform().Owner(), SECONDS, 0.0f, 1.0f, Ease::BoingTo)})
        .Play(Platform::Bind(this, [this, audio] { AnimateOut(audio); }));
}

void DezodLevelFeedbackCanvasController::AnimateOut(const AssetID& audio) {
    constexpr float SECONDS = 0.3f, REST = 0.1f, WAY = 200;
    if (!audio.StringID.empty())
        gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(audio));
    Platform::Object* text = &elements->CurrentTransform().Owner();
    const Platform::Vector3 place = text->Transform.LocalPosition();
    CreateAndRegisterAnimationSequence()
        .Wait(REST)
        .Parallel({Tween::Fade(&elements->imageCanvasGroup->Owner(), SECONDS, 1, 0, Ease::BoingFrom),
                   Tween::Move(text, SECONDS, place, place + Platform::Vector3(0, WAY, 0), Ease::SineIn)})
        .Activate(&elements->feedbackCanvas->Owner(), false)
        .Play();
}

}  // namespace Game::Dezod
