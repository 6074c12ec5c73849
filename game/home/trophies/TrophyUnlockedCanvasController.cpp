/*
 * Presents newly won trophies one after another beside a turning crystal. ActivateUI starts at the
 * first, each press of a close button goes to the next, and after the last the screen deactivates
 * itself. The crystal first grows and turns in, then pulses through GameUpdate until the end. Text
 * and fanfare come anew with each trophy, while the crystal's entrance plays once per activation.
 */
#include "game/home/trophies/TrophyUnlockedCanvasController.h"

#include <glm/gtc/constants.hpp>

#include "engine/services/audio/AudioManager.h"
#include "engine/services/localisation/Localisation.h"
#include "game/data/profile/VornProfile.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Pointer.h"

namespace Game::UICanvasNames {
const Engine::AssetID TrophyUnlockCanvas = "Prefabs/UI/Canvas/TrophyUnlockedCanvas";
}

namespace Game {

REGISTER_COMPONENT(TrophyUnlockedCanvasElements)

static const Engine::AssetID FANFARE = "Audio/SoundFX/Player/StarEarned";

// FANFARE is named here to be loaded with the screen; ShowTrophyInfo fetches it with
// GetLoadedObject.
TrophyUnlockedCanvasController::TrophyUnlockedCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TrophyUnlockCanvas, {FANFARE}) {}

void TrophyUnlockedCanvasController::SetupUI() {
    // Otherwise the crystal could be seen at full size before its entrance begins at 0.
    elements->crystalObject->Transform.SetLocalScale(Platform::Vector3(0));
}

void TrophyUnlockedCanvasController::ActivateUI() {
    // Reset here and not in SetupUI, so that a repeated activation starts at the first trophy with
    // a crystal that doesn't pulse yet.
    unlockedIndex = 0;
    pulseCrystal = false;
    pulseTimer = 0;
    ShowTrophyInfo();
    for (const auto& button : elements->closeButtons) AddButtonListener(button, [this] { ShowNext(); });
    Platform::Object* crystal = elements->crystalObject.Get();
    // 520 degrees are one full turn and 160 more. The pulse waits for the end, as it sets the same
    // scale that this animation changes.
    CreateParallelAnimationSequence()
        .RotateY(crystal, CRYSTAL_ANIMATION_TIME, 0, 520, Engine::Ease::SineIn)
        .Scale(crystal, CRYSTAL_ANIMATION_TIME, 0, 1, Engine::Ease::SineIn)
        .Play(Platform::Bind(this, [this] { pulseCrystal = true; }));
    OnAnimatingCrystalStarted.Raise();
}

void TrophyUnlockedCanvasController::ShowTrophyInfo() {
    // With an empty list there is neither text nor fanfare, and the first press closes the screen.
    if (unlockedIndex >= args->size()) return;
    const TrophyInfo& trophy = *args->at(unlockedIndex);
    const auto text = [](const std::string& id) { return Engine::Localisation::Get().GetTranslation(id); };
    const char* news = AsGameManager(gameManager).Profile().TrophyData.IsInPieces(trophy.TrophyID) ? "interface.Trophy_Popup_Piece"
                                                                                                   : "interface.Trophy_Popup_Unlocked";
    // Three blocks with blank lines between: the news with the trophy's name, the task, and where
    // to find it. The task is the text that the trophy's information shows while it is locked.
    elements->TrophyDescriptionText->text = text(news) + "\n" + text(trophy.DisplayNameLocalisationID) + "\n\n" +
                                            text("interface.Trophy_Popup_Task") + "\n" + text(trophy.LockedLocalisationID) + "\n\n" +
                                            text("interface.Trophy_Popup_Find");
    gameManager.AudioManager->PlayOneOffAudio(Engine::AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(FANFARE));
}

// Others may have been won meanwhile.
void TrophyUnlockedCanvasController::ShowNext() {
    *args = AsGameManager(gameManager).TrophyManager->GetRecentlyAwardedTrophies();
    // The index goes on in the refreshed list, so trophies already shown must keep their places in
    // it. Clearing the awards while the screen is open would make it skip new ones.
    if (++unlockedIndex < args->size()) {
        ShowTrophyInfo();
        Platform::Pointer::Get().HasNewMeaning();
        // It arrives as the first one did: the crystal stays, so who can't read wouldn't see that anything has happened.
        Platform::Object& card = *elements->TrophyDescriptionText->Owner().Parent();
        card.SetActive(false);
        return card.SetActive(true);
    }
    // A listener may destroy this controller during the event; self is then empty, and Deactivate
    // isn't called on a dead object.
    const Platform::Ref<TrophyUnlockedCanvasController> self = this;
    OnAnimatingCrystalFinished.Raise();
    if (self) Deactivate();
}

void TrophyUnlockedCanvasController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    if (!pulseCrystal || !elements) return;
    // The timer is an angle, so PULSE_SPEED is the number of seconds for one pulse: a larger value
    // is slower. After a quarter of it the sine is 1 and the crystal largest, after three quarters
    // it is smallest.
    pulseTimer += dt * glm::two_pi<float>() / PULSE_SPEED;
    elements->crystalObject->Transform.SetLocalScale(Platform::Vector3(1 + PULSE_EXTRA_SCALE * std::sin(pulseTimer)));
    // Starting over at 0 hardly shows, as the sine is close to 0 just past a full turn.
    if (pulseTimer > glm::two_pi<float>()) pulseTimer = 0;
}

}  // namespace Game
