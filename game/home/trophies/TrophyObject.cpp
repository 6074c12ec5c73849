#include "game/home/trophies/TrophyObject.h"

#include "game/data/definitions/GameDefines.h"
#include "platform/scene/Loop.h"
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
    beginAnimationPosition = Owner().Transform.Position();
    originalRotation = Owner().Transform.Rotation();
    const Platform::Vector3 fromItsMiddle = beginAnimationPosition - Rotator().Middle();
    positionTweener.Begin(beginAnimationPosition, modelDisplayPosition.Transform.Position() + fromItsMiddle, ANIMATION_SPEED,
                          [this] { Rotator().AllowRotation = true; });
    if (TrophyInformation.TrophyUnlocked) PlayParticles();
    OnZoomIn.Raise();
}

void TrophyObject::FinishTrophySelection(Platform::Callback<void()> finishCallback) {
    ActivateTrophy = false;
    Rotator().AllowRotation = false;
    positionTweener.Begin(Owner().Transform.Position(), beginAnimationPosition, ANIMATION_SPEED, finishCallback);
    rotationTweener.Begin(Owner().Transform.Rotation(), originalRotation, ANIMATION_SPEED);
    OnZoomOut.Raise();
}

void TrophyObject::PlayParticles() {
    if (!buttonPressparticles)
        buttonPressparticles =
            Platform::Template::InstantiateFrom(GameDefines::TapParticleEffect, &Owner()).Get<Platform::ParticleSystem>();
    buttonPressparticles->Play();
}

void TrophyObject::OnFrame() {
    const float dt = Platform::Time::Delta();
    if (rotationTweener.Active()) {
        rotationTweener.Update(dt);
        Owner().Transform.SetRotation(rotationTweener.Rotation());
    }
    if (positionTweener.Active()) {
        positionTweener.Update(dt);
        Owner().Transform.SetPosition(positionTweener.Position());
    }
}

void MultiPartTrophyObject::UpdateDisplay(int partsToDisplay) {
    const int parts = static_cast<int>(lockedTrophyParts.size());
    for (int i = 0; i < parts; ++i) {
        unlockedTrophyParts[i]->SetActive(i < partsToDisplay);
        lockedTrophyParts[i]->SetActive(partsToDisplay > 0 && i >= partsToDisplay);
    }
    partsCountText->text = std::to_string(partsToDisplay) + "/" + std::to_string(parts);
}

}  // namespace Game
