#include "game/hub/creation/PrayerPreviewController.h"

#include "engine/framework/game/AbstractGameState.h"
#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/tween/Animations.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/EntryArgs.h"
#include "game/hub/creation/DoubleClick.h"
#include "game/hub/creation/RecordAudioController.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/core/Utf8.h"
#include "platform/screen/AspectRatio.h"
#include "platform/sound/Microphone.h"

using Engine::NodeUtils::GetNamed;

namespace Game {

std::shared_ptr<Engine::TaskChain> PrayerPreviewController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractMainHUBController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void PrayerPreviewController::SetupUI() {
    Platform::Object& root = RootTransform->Owner();
    creationImage = GetNamed(root, "ImageCanvas").Get<Platform::RawImage>();
    postButton = GetNamed(root, "PostButton").Get<Platform::Button>();
    addAudioButton = GetNamed(root, "AddAudioButton").Get<Platform::Button>();
    descriptionInputField = GetNamed(root, "DescriptionBox").Get<Platform::InputField>();
    root.GetBelow<Platform::AspectRatio>()->SetRatio(GameConfig::VaZuridIVEValues.CreationsAspectRatio);
    descriptionInputField->Changed += Platform::Bind<&PrayerPreviewController::DescriptionChanged>(this);
}

std::shared_ptr<Engine::TaskChain> PrayerPreviewController::GetActivationTasks(Engine::Data activationData) {
    prayerDef = activationData.As<std::shared_ptr<PrayerDef>>();
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

void PrayerPreviewController::ActivateUI() {
    creationImage->Texture = prayerDef->Image.Texture;
    const bool forOneself = prayerDef->Visibility == PrayerVisibilityType::Private;
    Engine::NodeUtils::GetFirstInChildren<Engine::LocalisedText>(postButton->Owner())
        ->SetLocalisedTextID(forOneself ? "interface.HUB.POST_FOR_ME" : "interface.HUB.POST");
    descriptionInputField->Owner().SetActive(forOneself);
    descriptionInputField->SetValue(prayerDef->Text.value_or(""));
    addAudioButton->Owner().SetActive(forOneself && !Platform::Microphone::Get().Names().empty());
    AddButtonListener(postButton.Get(), Platform::Bind<&PrayerPreviewController::PostPrayer>(this));
    AddButtonListener(addAudioButton.Get(), Platform::Bind<&PrayerPreviewController::StartAudioRecording>(this));
    AddButtonListener(RootTransform->Owner(), "ClickOffBackground", Platform::Bind(this, [this, opening = DoubleClick()] {
                          if (opening.IsOver()) Cancel();
                      }));
    AddButtonListener(RootTransform->Owner(), "CloseButton", Platform::Bind<&PrayerPreviewController::Cancel>(this));
}

void PrayerPreviewController::DescriptionChanged(const std::string& text) {
    if (Platform::Utf8::CountLetters(text) > LETTERS)
        return descriptionInputField->SetValue(std::string(Platform::Utf8::First(text, LETTERS)));
    prayerDef->SetText(text);
}

void PrayerPreviewController::StartAudioRecording() {
    const auto recorder = std::make_shared<RecordAudioControllerArgs>();
    recorder->Recorded = prayerDef->Audio.AudioClip;
    recorder->OnDone = Platform::Bind<&PrayerPreviewController::OnAudioRecorded>(this);
    CreateController<RecordAudioController>().GetInitialiseAndActivateTasks({}, recorder)->Execute();
}

// Who has recorded nothing new keeps what was there.
void PrayerPreviewController::OnAudioRecorded(std::shared_ptr<Platform::SoundClip> clip) {
    if (clip) prayerDef->Audio.AudioClip = std::move(clip);
}

void PrayerPreviewController::Cancel() {
    if (Updating()) return;  // it is on its way
    const Platform::Ref<PrayerPreviewController> self = this;
    OnCancel.Raise();
    if (self) Destroy();
}

// --- Off it goes ---

// Once: the sign-in may take some seconds.
void PrayerPreviewController::PostPrayer() {
    SetSending(true);
    auto chain = CreateHUBWebServiceTaskChain();
    chain->Add(std::make_shared<PushPostTask>(prayerDef));
    chain->Execute(Platform::Bind<&PrayerPreviewController::PostPublished>(this),
                   Platform::Bind<&PrayerPreviewController::PostFailed>(this));
}

void PrayerPreviewController::SetSending(bool sending) {
    postButton->interactable = addAudioButton->interactable = descriptionInputField->interactable = !sending;
    for (Platform::Object* element : {&postButton->Owner(), &addAudioButton->Owner(), &descriptionInputField->Owner()})
        RegisterAnimation(
            std::make_shared<Engine::UIFadeAnimation>(element, FADE_TIME, sending ? 1 : SENDING_ALPHA, sending ? SENDING_ALPHA : 1))
            ->Play();
}

void PrayerPreviewController::PostPublished() {
    OnPosted.Raise();
    GameManager& game = AsGameManager(gameManager);
    game.HandleSentPost();
    WaysOut::To(game, "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::UserProfile));
}

// The picture is still there: the player can try again, or go on with it.
void PrayerPreviewController::PostFailed() {
    SetSending(false);
    AsGameManager(gameManager).ShowMessage("interface.HUB.POST_FAILED");
}

}  // namespace Game
