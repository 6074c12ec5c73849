/*
 * Switches a trophy between its won and its placeholder model, and sends it to the camera and
 * back. Setup must run before SelectTrophy, which reads the stored TrophyInformation to decide
 * about the particles. Trophies made of parts also show which parts are found and how many.
 */
#include "game/home/trophies/TrophyObject.h"

#include "game/data/definitions/GameDefines.h"
#include "game/data/definitions/TrophyType.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

namespace Game {

REGISTER_COMPONENT(TrophyObject)
REGISTER_COMPONENT(MultiPartTrophyObject)

void TrophyObject::Setup(ContentDefines::TrophyType type, const TrophyInfo& trophyInfo) {
    TrophyType = type;
    TrophyInformation = trophyInfo;
    trophyObject->SetActive(trophyInfo.TrophyUnlocked);
    placeholderObject->SetActive(!trophyInfo.TrophyUnlocked);
}

void TrophyObject::SelectTrophy(const Platform::Object& modelDisplayPosition) {
    ActivateTrophy = true;
    if (TrophyInformation.TrophyUnlocked) PlayParticles();
    TakeTo(modelDisplayPosition);
}

void TrophyObject::FinishTrophySelection(Platform::Callback<void()> finishCallback) {
    // Cleared as the way back begins, not when it ends; the end is for finishCallback.
    ActivateTrophy = false;
    TakeBack(std::move(finishCallback));
}

void TrophyObject::PlayParticles() {
    if (!buttonPressparticles)
        buttonPressparticles =
            Platform::Template::InstantiateFrom(GameDefines::TapParticleEffect, &Owner()).Get<Platform::ParticleSystem>();
    buttonPressparticles->Play();
}

// With 5 parts and partsToDisplay 2, unlocked parts 0 and 1 and locked parts 2 to 4 are shown,
// with the text "2/5". With 0 no part is shown at all, neither found nor locked. Both lists need
// the same order, and unlockedTrophyParts must be at least as long as lockedTrophyParts.
void MultiPartTrophyObject::UpdateDisplay(int partsToDisplay) {
    const int parts = static_cast<int>(lockedTrophyParts.size());
    for (int i = 0; i < parts; ++i) {
        unlockedTrophyParts[i]->SetActive(i < partsToDisplay);
        lockedTrophyParts[i]->SetActive(partsToDisplay > 0 && i >= partsToDisplay);
    }
    partsCountText->text = std::to_string(partsToDisplay) + "/" + std::to_string(parts);
}

// The count can be read however its trophy is turned.
void MultiPartTrophyObject::OnFrame() {
    partsCountObject->Transform.SetEuler({0, 0, 0});
}

}  // namespace Game
