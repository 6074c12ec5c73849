/*
 * Leads the player through a series of pages, each with a lit part of the HUD and, where there is
 * one, a voice-over. Initialisation makes a dimmer and an invisible button whose click is bound to
 * Next; activation sets the index to -1 and calls Next itself. From then on Next clears the
 * current page and ActivateNext brings the following one, until the index reaches the number of
 * pages and Finish reports completion.
 */
#include "game/unopened/HudTutorialController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/tween/AnimationTypes.h"
#include "game/tutorial/DimmerCanvasController.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"

namespace Game::UICanvasNames {
const Engine::AssetID HudTutorialCanvas = "Prefabs/UI/Canvas/HudTutorialCanvas";
}

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(HudTutorialElements)

// --- HudTutorialNextButtonController ---

std::shared_ptr<TaskChain> HudTutorialNextButtonController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { MakeCanvas(); });
    return chain;
}

void HudTutorialNextButtonController::MakeCanvas() {
    Platform::Object& root = CreateEmptyRootElement(CANVAS_NAME).Owner();
    root.Get<Platform::Canvas>()->sortingOrder = SORT_LAYER;
    root.Add<Platform::InputReceiver>();
    // The button is not to be seen: alpha 0 here, and no offset when pressed.
    root.Add<Platform::Image>().color = {0, 0, 0, 0};
    NextButton = &root.Add<Platform::Button>();
    NextButton->pressedOffset = {0, 0};
    SetRootTransformActive(false);
}

// --- HudTutorialController ---

static FocusControllerArgs::Grabber Grab(const char* canvas, const char* element) {
    return std::make_shared<ComponentGrabber<Platform::RectTransform>>(canvas, element);
}

HudTutorialController::HudTutorialController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::HudTutorialCanvas),
      grabbers{Grab("ExperienceRewardCanvas", "Rank"), Grab("OlvaneHudCanvas", "CommunityHub"),
               Grab("ContentSelectorIconsCanvas", "Toolbar"), Grab("OlvaneHudCanvas", "midContainer")} {}

std::shared_ptr<TaskChain> HudTutorialController::GetInitialisationTasks(Data initData) {
    auto chain = std::make_shared<TaskChain>(this);
    dimmer = &CreateController<DimmerCanvasController>();
    nextButtonController = &CreateController<HudTutorialNextButtonController>();
    chain->Add(dimmer->GetInitialisationTasks());
    // Has to come before Screen's tasks: SetupUI binds to NextButton, which exists only after
    // MakeCanvas has run.
    chain->Add(nextButtonController->GetInitialisationTasks());
    chain->Add(Screen::GetInitialisationTasks(std::move(initData)));
    return chain;
}

void HudTutorialController::SetupUI() {
    nextButtonController->NextButton->Clicked += Platform::Bind<&HudTutorialController::Next>(this);
    for (const auto& page : elements->Phases) page->SetActive(false);
}

std::shared_ptr<TaskChain> HudTutorialController::GetActivationTasks(Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(dimmer->GetActivationTasks());
    chain->Add(nextButtonController->GetActivationTasks());
    chain->AddFunctionCallTask([this] {
        // Below zero no page is up yet, so Next has nothing to clear and goes straight to
        // ActivateNext.
        currentIndex = -1;
        Next();
    });
    return chain;
}

void HudTutorialController::Next() {
    // Off until the next page has faded in, or a quick second tap would advance again during the
    // fades.
    nextButtonController->NextButton->interactable = false;
    if (currentIndex < 0) return ActivateNext();
    // Speak started the clip with the same id.
    gameManager.AudioManager->StopAudio(AudioChannelType::SFX, CurrentVoiceoverID(), FADE_DURATION);
    // Light makes a new one for each page, so the old one goes before the next page is lit.
    currentFocusController->Destroy();
    Platform::Object* page = &CurrentPhaseObject();
    CreateAndRegisterAnimationSequence().Fade(page, FADE_DURATION, 1, 0).Activate(page, false).Play(Platform::Bind(this, [this] {
        ActivateNext();
    }));
}

void HudTutorialController::ActivateNext() {
    // Counts up first: with 4 pages the indices run from 0 to 3, and the fifth call gets 4 and
    // finishes. Without pages the first call gets 0 and finishes at once.
    if (++currentIndex == static_cast<int>(elements->Phases.size())) return Finish();
    Speak();
    Light();
    Platform::Object* page = &CurrentPhaseObject();
    // The hint is optional; a page without one just has no looping animation.
    if (auto* hint = NodeUtils::SearchChildren(page, "TapToContinue"))
        RegisterAnimation(AnimationTypes::GetTooltipAnimation(*hint))->Loop();
    CreateAndRegisterAnimationSequence().Activate(page, true).Fade(page, FADE_DURATION, 0, 1).Play(Platform::Bind(this, [this] {
        nextButtonController->NextButton->interactable = true;
    }));
}

std::shared_ptr<Platform::SoundClip> HudTutorialController::CurrentVoiceover() const {
    // Pages past the end of the voice-overs are silent; ssize keeps the comparison signed.
    return currentIndex < std::ssize(elements->Voiceovers) ? elements->Voiceovers[currentIndex] : nullptr;
}

void HudTutorialController::Speak() {
    if (const auto voice = CurrentVoiceover())
        gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, voice, VOICEOVER_VOLUME, CurrentVoiceoverID());
}

// What isn't shown in the city stays unlit; its page tells of it all the same.
void HudTutorialController::Light() {
    currentFocusController = &CreateController<ComponentFocusController>();
    // Pages and grabbers share an index, so an added page needs its own grabber: there are four,
    // and at() throws beyond them.
    const auto lit = std::make_shared<FocusControllerArgs>(std::vector<FocusControllerArgs::Grabber>{grabbers.at(currentIndex)});
    currentFocusController->GetInitialiseAndActivateTasks(lit)->Execute();
}

void HudTutorialController::Finish() {
    const auto keep = args;  // what comes then may end this
    Deactivate();
    // The callback is optional and comes last, after the screen has been told to close.
    if (keep->OnComplete) keep->OnComplete();
}

}  // namespace Game
