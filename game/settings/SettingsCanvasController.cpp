/*
 * Runs the settings panel: its slide, the switches for sound and music, and the logout. An arrow
 * click reaches this class through the elements' event; it plays the slide and lets the elements
 * change their state at the end. A switch changes the saved setting first, then the audio channel
 * and buttons are set from it. Logging out is a chain of callbacks: save, wait for the save, end
 * the session at the service, move to the authorization state. A timer runs beside it and takes
 * the last step if the service is slow.
 */
#include "game/settings/SettingsCanvasController.h"

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/ProfileSaveService.h"
#include "engine/services/web/WebServiceTask.h"
#include "engine/services/web/WebSession.h"
#include "game/manager/GameManager.h"
#include "game/manager/VornAppSettings.h"
#include "game/players/AuthorizationCanvasController.h"
#include "platform/core/Guard.h"

namespace Game {
namespace {

namespace Events = Engine::AnalyticEvents;

constexpr float ANIMATION_DURATION = 0.25f;
constexpr int OPENING_PHASE = 9;       // of the tutorial
constexpr float LONGEST_FAREWELL = 5;  // seconds that a slow service may take

}  // namespace

// --- Life ---

void SettingsCanvasController::SetupUI() {
    elements->OnPopoutClicked += Platform::Bind<&SettingsCanvasController::HandlePopoutClicked>(this);
    // These two also carry the saved settings to the audio channels, so a sound switched off
    // earlier is muted from here on, before any click.
    SetSoundButton();
    SetMusicButton();
}

void SettingsCanvasController::ActivateUI() {
    AddButtonListener(elements->ToggleSoundOnButton, [this] { SoundButtonClicked(); });
    AddButtonListener(elements->ToggleSoundOffButton, [this] { SoundButtonClicked(); });
    AddButtonListener(elements->ToggleMusicOnButton, [this] { MusicButtonClicked(); });
    AddButtonListener(elements->ToggleMusicOffButton, [this] { MusicButtonClicked(); });
    AddButtonListener(elements->ToggleDescriptionButton, [this] { DescriptionButtonClicked(); });
    AddButtonListener(elements->LogoutButton, [this] { LogoutButtonClicked(); });
    AddButtonListener(elements->AcceptLogout, [this] { Logout(); });
    AddButtonListener(elements->CloseLogout, [this] { CancelLogout(); });
    elements->ToggleDescriptionButton->Owner().SetActive(!OnToggleDescription.Empty());
    LogScreenLoaded();
    FadeIn();
}

// --- Sliding ---

void SettingsCanvasController::SetUIActive(bool flag) {
    if (elements) elements->ContainerTransform->Owner().SetActive(flag);
}

void SettingsCanvasController::HandlePopoutClicked() {
    // The logout question doesn't stay open over a slide; the panel comes back without it.
    elements->LogoutContainer->SetActive(false);
    Platform::Object& container = elements->ContainerTransform->Owner();
    // The move is measured with the scale: a size of 400 at a scale of 0.5 gives a way of 200.
    const float width = elements->ContainerTransform->Size().x * container.Transform.LocalScale().x;
    // CurrentState is still the one before the slide. A closed panel moves left, into view, an
    // open one to the right.
    const float way = elements->CurrentState == PopoutState::Closed ? -width : width;
    CreateAndRegisterAnimationSequence()
        .MoveRelative(&container, ANIMATION_DURATION, {way, 0, 0})
        .Play(Platform::Bind<&SettingsCanvasElements::HandleStateChange>(elements.Get()));
}

// Phase 4 hides the panel, phase 9 shows and opens it, -1 shows and closes it. Before the elements
// exist a phase has no effect.
void SettingsCanvasController::OnNextTutorialPhase(int tutorialPhase) {
    const bool hidden = tutorialPhase >= 0 && tutorialPhase < OPENING_PHASE;
    const PopoutState wanted = tutorialPhase < 0 ? PopoutState::Closed : PopoutState::Open;
    SetUIActive(!hidden);
    // The arrow toggles, so it is clicked only when the state differs; otherwise an open panel
    // would close in the opening phase.
    if (!hidden && elements && elements->CurrentState != wanted) elements->OnClickedArrow();
}

// --- Switches ---

VornAppSettings& SettingsCanvasController::Settings() const {
    // The cast to a reference throws std::bad_cast if the manager holds settings of another type.
    return dynamic_cast<VornAppSettings&>(*gameManager.AppSettings);
}

void SettingsCanvasController::SoundButtonClicked() {
    ToggleSoundMute();
    SetSoundButton();
}

void SettingsCanvasController::MusicButtonClicked() {
    ToggleMusicMute();
    SetMusicButton();
}

// Heard at once, also when the disk is full.
static void Toggle(bool& enabled, VornAppSettings& settings) {
    // The flag lies inside the settings, so it is flipped before they are saved.
    enabled = !enabled;
    Platform::Guard("the settings", [&settings] { settings.Save(); });
}

void SettingsCanvasController::ToggleSoundMute() {
    Toggle(Settings().SFXEnabled, Settings());
}

void SettingsCanvasController::ToggleMusicMute() {
    Toggle(Settings().MusicEnabled, Settings());
}

// Brings channel and buttons in line with the setting. Only one of the two buttons is shown at a
// time, and both have the same listener, so a click always means the other state.
void SettingsCanvasController::SetSoundButton() {
    const bool enabled = Settings().SFXEnabled;
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::SFX, !enabled);
    elements->ToggleSoundOnButton->Owner().SetActive(enabled);
    elements->ToggleSoundOffButton->Owner().SetActive(!enabled);
}

void SettingsCanvasController::SetMusicButton() {
    const bool enabled = Settings().MusicEnabled;
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::Music, !enabled);
    elements->ToggleMusicOnButton->Owner().SetActive(enabled);
    elements->ToggleMusicOffButton->Owner().SetActive(!enabled);
}

// --- The way out ---

void SettingsCanvasController::LogoutButtonClicked() {
    elements->LogoutContainer->SetActive(true);
}

void SettingsCanvasController::CancelLogout() {
    Engine::AnalyticsHelper::AnalyticEvent(Events::CHARACTER_SELECT_BUTTON_CANCELLED);
    elements->LogoutContainer->SetActive(false);
}

// The player's record goes first: without the session the service would refuse it. Who has none doesn't wait for an answer.
void SettingsCanvasController::Logout() {
    Engine::AnalyticsHelper::AnalyticEvent(Events::CHARACTER_SELECT_BUTTON_CONFIRMED);
    AsGameManager(gameManager).Save();
    Deactivate();
    ShowFarewell();
    const bool signedIn = Engine::WebSession::Get().IsOpenFor(*gameManager.User->Descriptor);
    // The timer has to exist before WhenDone is called: MoveToAuthorization does nothing while
    // `patience` is null, so an answer that came at once would be lost.
    patience = gameManager.TimerManager.RequestTimer(signedIn ? LONGEST_FAREWELL : 0,
                                                     Platform::Bind<&SettingsCanvasController::MoveToAuthorization>(this));
    gameManager.ProfileSaveService->WhenDone(Platform::Bind<&SettingsCanvasController::EndSession>(this));
}

// Nothing else can be touched while the service is asked.
void SettingsCanvasController::ShowFarewell() {
    // The panel is already deactivated, so the notice is a screen of its own.
    auto& notice = CreateController<AuthorizationCanvasController>();
    notice.GetInitialiseAndActivateTasks()->Execute(Platform::Bind<&AuthorizationCanvasController::HandleContactingServerOver>(&notice));
}

void SettingsCanvasController::EndSession() {
    const auto leave = Platform::Bind<&SettingsCanvasController::MoveToAuthorization>(this);
    // Success and failure lead the same way: a service that refuses doesn't keep the player here.
    std::make_shared<Engine::WebServiceTask<Engine::HttpAnswer>>(Engine::Properties::Get().Endpoints.UserSession, Engine::HttpVerb::Delete)
        ->Execute(leave, leave);
}

void SettingsCanvasController::MoveToAuthorization() {
    // The timer and the service's answer both end here, and the first to come wins. It leaves
    // `patience` null, which turns the later one away.
    if (!patience) return;  // gone already
    gameManager.TimerManager.CancelTimer(std::exchange(patience, nullptr));
    // Closed before the state changes, so that the authorization doesn't begin with the old
    // player's session.
    Engine::WebSession::Get().Close();
    gameManager.SetNextState(Engine::GameStateNamed("AuthorizationState"));
    Engine::AnalyticsClient::Instance().EndTimer(Engine::AnalyticPeopleProperties::PLAY_PRESSED_TIME);
}

}  // namespace Game
