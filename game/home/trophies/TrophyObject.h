#pragma once

#include <optional>
#include <vector>

#include "engine/ui/tween/Tweeners.h"
#include "game/data/profile/TrophyData.h"
#include "game/home/trophies/TrophyRotater.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/scene/Object.h"
#include "platform/text/TextMesh.h"

namespace Game {

// A trophy on its shelf. It can be taken to a place near the camera, and back.
class TrophyObject : public Platform::Component {
public:
    static constexpr float ANIMATION_SPEED = 1;  // seconds of each way

    Platform::Ref<Platform::Object> trophyObject;       // what was won
    Platform::Ref<Platform::Object> placeholderObject;  // what stands there until then

    ContentDefines::TrophyType TrophyType{};
    TrophyInfo TrophyInformation;  // as it was when the player came home
    bool ActivateTrophy = false;   // it is away from its shelf, or leaves it

    Platform::Event<> OnZoomIn, OnZoomOut;

    void Setup(ContentDefines::TrophyType type, const TrophyInfo& trophyInfo);
    void SelectTrophy(const Platform::Object& modelDisplayPosition);
    void FinishTrophySelection(Platform::Callback<void()> finishCallback);
    TrophyRotater& Rotator() const { return *Owner().Get<TrophyRotater>(); }

    void OnFrame() override;

    COMPONENT(TrophyObject, Platform::Component, trophyObject, placeholderObject)

private:
    void PlayParticles();

    Engine::PositionTweener positionTweener;
    Engine::RotationTweener rotationTweener;
    Platform::Vector3 beginAnimationPosition = {0, 0, 0};
    Platform::Quaternion originalRotation = {1, 0, 0, 0};
    Platform::Ref<Platform::ParticleSystem> buttonPressparticles;  // made when they are first needed
};

// Beside a TrophyObject: one that is put together from parts.
class MultiPartTrophyObject : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::Object>> unlockedTrophyParts, lockedTrophyParts;  // the same parts, found and not yet found
    Platform::Ref<Platform::TextMesh> partsCountText;
    Platform::Ref<Platform::Object> partsCountObject;

    void UpdateDisplay(int partsToDisplay);
    void ShowPartsCount() { partsCountObject->SetActive(true); }
    void HidePartsCount() { partsCountObject->SetActive(false); }

    COMPONENT(MultiPartTrophyObject, Platform::Component, unlockedTrophyParts, lockedTrophyParts, partsCountText, partsCountObject)
};

}  // namespace Game
