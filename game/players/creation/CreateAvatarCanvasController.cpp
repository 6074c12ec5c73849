/*
 * Joins the buttons of the avatar screen to a separate 3D stage. Setup creates the stage, matches
 * each button with its model and photographs the faces; activation shows the stage and selects the
 * first button. A selection comes back as an event from the button, which swaps the visible model
 * and remembers the choice. Going on packs that choice into an AvatarSelection and bubbles it up.
 */
#include "game/players/creation/CreateAvatarCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/config/Properties.h"
#include "game/players/AuthorizationState.h"
#include "platform/animation/Animator.h"

namespace Game {
namespace {

namespace Events = Engine::AnalyticEvents;
using Engine::AnalyticsHelper::AnalyticEvent;

}  // namespace

// --- Initialisation ---

void CreateAvatarCanvasController::SetupUI() {
    world = InstantiateObject(elements->worldPrefab->Root()).Get<CreateAvatarWorldElements>();
    // The picture on the canvas receives the touches, but the object to be turned stands on the
    // stage, so they are passed across.
    elements->OnAvatarPointerDown += Platform::Bind<&AvatarRotater::PointerDown>(world->avatarRotater.Get());
    elements->OnAvatarPointerUp += Platform::Bind<&AvatarRotater::PointerUp>(world->avatarRotater.Get());
    elements->avatarView->Show(*world->avatarCamera);
    world->renderSettingsData.Apply();
    for (const auto& button : elements->characterButtons) {
        // Must match the CharacterID of a model on the stage, or the button keeps no character and
        // can't be dressed.
        const std::string id = button->gender == "m" ? "Avatar_Male" : "Avatar_Female";
        for (const auto& character : world->characters)
            if (character->CharacterID == id) button->character = character;
        button->OnSelected += Platform::Bind<&CreateAvatarCanvasController::HandleCharacterChosen>(this);
    }
    // Only now does each button know its model, and the stage is still active for the pictures.
    TakePortraits();
    world->Owner().SetActive(false);
}

// The faces on the buttons: each character in its own hair and clothes, photographed once.
void CreateAvatarCanvasController::TakePortraits() {
    constexpr int SIZE = 256;
    for (const auto& button : elements->characterButtons) {
        // All models share the stage, so the others are hidden to keep them out of the picture.
        // The last one stays visible until ResetButtons chooses anew.
        for (const auto& character : world->characters) character->Owner().SetActive(character == button->character);
        button->DressCharacter();
        // Each button needs a texture of its own, as the one camera would otherwise draw over the
        // earlier faces.
        const auto portrait = std::make_shared<Platform::RenderTexture>(SIZE, SIZE);
        world->portraitCamera->Target = portrait;
        world->portraitCamera->Draw();
        button->portrait->Texture = portrait;
    }
}

// --- Activation ---

void CreateAvatarCanvasController::ActivateUI() {
    AnalyticEvent(Events::ONBOARDING, {{Events::ONBOARDING, Events::ONBOARDING_1}});
    AnalyticEvent(Events::CHARACTER_SELECT);
    AddButtonListener(elements->nextButton, [this] { HandleNextButtonClicked(); });
    AddButtonListener(elements->backButton, [this] { BubbleEventUp(AuthorizationState::EXIT_CHARACTER_CREATE); });
    AddButtonListener(elements->loginButton, [this] { HandleLoginButtonClicked(); });
    AddButtonListener(elements->parentsButton, [this] { BubbleEventUp(PARENTS_CLICKED_EVENT); });
    elements->loginButton->Owner().SetActive(Engine::Properties::Get().HasWebService());
    // With no known player there is no list to go back to.
    elements->backButton->Owner().SetActive(!gameManager.UserList->KnownUsers.empty());
    world->Owner().SetActive(true);
    ResetButtons();
}

// Starts over with the first button, so the list of buttons must not be empty. All are deselected
// first because Select does nothing on a selected button: its event would not come, and
// HandleCharacterChosen would neither show nor dress the model.
void CreateAvatarCanvasController::ResetButtons() {
    for (const auto& button : elements->characterButtons) button->Deselect();
    SetChosenCharacter(elements->characterButtons.front().Get());
    chosenCharacter->Select();
}

void CreateAvatarCanvasController::Deactivate() {
    AbstractCanvasController::Deactivate();
    // The stage exists only after SetupUI, and Deactivate may come earlier.
    if (world) world->Owner().SetActive(false);
}

void CreateAvatarCanvasController::PlayMusic() {
    using Engine::AudioDefines::Music::OlvaneTheme;
    gameManager.AudioManager->PlayLoopingAudio(Engine::AudioChannelType::Music, GetLoadedObject<Platform::SoundClip>(OlvaneTheme),
                                               OlvaneTheme.StringID);
}

// --- Choosing ---

void CreateAvatarCanvasController::HandleCharacterChosen(CharacterButton* button) {
    // Each new character starts facing the same way, without the spin given to the one before.
    world->avatarRotater->Reset();
    for (const auto& character : world->characters) character->Owner().SetActive(character == button->character);
    SetChosenCharacter(button);
    button->DressCharacter();
    if (auto* animator = button->character->Owner().GetBelow<Platform::Animator>()) animator->SetTrigger("Wave");
}

void CreateAvatarCanvasController::HandleNextButtonClicked() {
    const Engine::UserList& users = *gameManager.UserList;
    AnalyticEvent(Events::ONBOARDING, {{Events::ONBOARDING, Events::ONBOARDING_2}});
    // True only on the first use of the app while no player is known: a second player made during
    // that same first use counts as "False".
    AnalyticEvent(Events::CHARACTER_CREATED,
                  {{Events::FIRST_SESSION, users.AppUseCount == 1 && users.KnownUsers.empty() ? "True" : "False"}});
    AvatarSelection selection;
    // The choice is copied, so it no longer depends on the button. ProfilePictureID is not chosen
    // here and keeps its 0.
    selection.CharacterID = chosenCharacter->character->CharacterID;
    selection.Body = ActiveBody();
    selection.Clothes = ActiveClothes();
    selection.Head = ActiveHead();
    selection.Hair = ActiveHair();
    Engine::AnalyticsClient::Instance().LogEvent(
        Events::AVATAR_SELECTION,
        {{Events::AVATAR_ID, selection.CharacterID}, {Events::AVATAR_GENDER, chosenCharacter->gender == "m" ? "m" : "f"}});
    BubbleEventUp(AVATAR_SELECTED_EVENT, selection);
}

void CreateAvatarCanvasController::HandleLoginButtonClicked() {
    BubbleEventUp(AuthorizationState::MOVE_TO_LOGIN);
    Deactivate();
}

}  // namespace Game
