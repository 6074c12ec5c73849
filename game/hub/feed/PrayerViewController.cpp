#include "game/hub/feed/PrayerViewController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/WWWLoaderTask.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/hub/tasks/PullTasks.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "platform/sound/SoundClip.h"

namespace Game::UICanvasNames {
const Engine::AssetID PrayerViewCanvas = "Prefabs/UI/Canvas/PrayerViewCanvas";
}

using Platform::Bind;

namespace AnalyticEvents = Engine::AnalyticEvents;

namespace Game {

static constexpr const char* VOICE = "Voice of a post";

PrayerViewController::PrayerViewController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::PrayerViewCanvas) {}

void PrayerViewController::Deactivate() {
    gameManager.AudioManager->StopAudio(Engine::AudioChannelType::SFX, VOICE);
    Screen::Deactivate();
}

void PrayerViewController::ActivateUI() {
    const Post& post = args->PrayerDef;
    if (post->Visibility == PrayerVisibilityType::Public)
        ShowPublic(post);
    else
        elements->SetupPrivate(args->Picture, post->Text.value_or(""),
                               !post->Audio.LocalURL.value_or("").empty() || !post->Audio.AudioURL.value_or("").empty());
    // Strangers could write anything there.
    const std::string question = post->InspirationID.value_or("");
    const bool known = post->Visibility == PrayerVisibilityType::Private || PullHubPromptsTask::HasAsked(question);
    elements->SetPostDescriptionID(known ? question : "");
    UpdateFlagInapropriateButton();
    elements->reportButton->Owner().SetActive(Engine::Properties::Get().HasWebService());  // nobody else would hear of it
    AddButtonListener(elements->reportButton, [this] { Report(); });
    AddButtonListener(elements->audioButton, [this] { Listen(); });
    AddButtonListener(elements->closeButton, [this] { Destroy(); });
    AddButtonListener(elements->ClickOffArea, [this] { Destroy(); });
    Engine::AnalyticsClient::Instance().LogEvent(AnalyticEvents::VA_ZURID_IVE, AnalyticEvents::PRAYER_VIEWED, std::to_string(post->PostID));
}

void PrayerViewController::ShowPublic(const Post& post) {
    elements->SetupPublic(args->Picture, post->Creator.Name);
    elements->SetFirebugs(post->FirebugDonationCount, !post->FirebugDonated && post->StoredRemotely());
    elements->SetProfilePic(
        AsGameManager(gameManager).ProfileStickers->GetStickerOrFirst(VaZuridIVEUser(post->Creator).ProfileStickerID()));
    AddButtonListener(elements->DonateFirebugsButton, [this] { Donate(); });
    AddButtonListener(elements->SelectProfileButton, [this] { ToCreator(); });
}

void PrayerViewController::Donate() {
    std::make_shared<DonateFirebugsToPostTask>(args->PrayerDef)
        ->Execute(Bind(this,
                       [this] {
                           elements->SetFirebugs(args->PrayerDef->FirebugDonationCount, false);
                           OnDonated.Raise();
                       }),
                  Bind(this, [this] { AsGameManager(gameManager).ShowMessage("interface.HUB.TOO_FEW_FIREBUGS"); }));
}

void PrayerViewController::ToCreator() {
    const auto user = std::make_shared<VaZuridIVEUser>(args->PrayerDef->Creator);
    const Platform::Ref<PrayerViewController> self = this;
    BubbleEventUp(VaZuridIVEScreenController::TO_PROFILE,
                  std::make_shared<MyStoryProfileControllerArgs>(user, true, MyStoryProfileDestination::Default));
    if (self) Destroy();
}

void PrayerViewController::Report() {
    elements->reportButton->interactable = false;
    const auto update = Bind<&PrayerViewController::UpdateFlagInapropriateButton>(this);
    std::make_shared<ReportPostTask>(args->PrayerDef)->Execute(Engine::ITask::Done(update), update);
}

void PrayerViewController::UpdateFlagInapropriateButton() {
    elements->reportButton->interactable = args->PrayerDef->Flaggable;
}

// The player's own copy, or the service's: it may have been recorded on another device. Another tap begins it anew.
void PrayerViewController::Listen() {
    const AudioData& audio = args->PrayerDef->Audio;
    const auto play = Bind(this, [this](const std::shared_ptr<Platform::UrlLoader>& loader) {
        if (const auto clip = loader->As<Platform::SoundClip>())
            gameManager.AudioManager->PlayOneOffAudio(Engine::AudioChannelType::SFX, clip, 1, VOICE);
    });
    const auto fail = Bind(this, [this] { AsGameManager(gameManager).ShowMessage("interface.CONNECTION.NO_RESPONSE"); });
    const auto ask = [=, address = Engine::WebCall::Complete(audio.AudioURL.value_or(""))] {
        Engine::WebCall::LeadsToService(address) ? std::make_shared<Engine::WWWLoaderTask>(address)->Execute(play, fail) : fail.Call();
    };
    std::make_shared<Engine::WWWLoaderTask>(PathOfOwnFile(audio.LocalURL.value_or("")))->Execute(play, ask);
}

}  // namespace Game
