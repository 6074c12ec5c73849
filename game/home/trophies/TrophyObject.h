#pragma once

#include <optional>
#include <vector>

#include "game/data/profile/TrophyData.h"
#include "game/home/ThingToLookAt.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/text/TextMesh.h"

namespace Game {

// A trophy on its shelf. It can be taken to a place near the camera, and back.
class TrophyObject : public ThingToLookAt {
public:
    Platform::Ref<Platform::Object> trophyObject;       // what was won
    Platform::Ref<Platform::Object> placeholderObject;  // what stands there until then

    ContentDefines::TrophyType TrophyType{};
    TrophyInfo TrophyInformation;  // as it was when the player came home
    bool ActivateTrophy = false;   // it is away from its shelf, or leaves it

    void Setup(ContentDefines::TrophyType type, const TrophyInfo& trophyInfo);
    void SelectTrophy(const Platform::Object& modelDisplayPosition);
    void FinishTrophySelection(Platform::Callback<void()> finishCallback);

    COMPONENT(TrophyObject, ThingToLookAt, trophyObject, placeholderObject)

private:
    void PlayParticles();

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
    void OnFrame() override;

    COMPONENT(MultiPartTrophyObject, Platform::Component, unlockedTrophyParts, lockedTrophyParts, partsCountText, partsCountObject)
};

}  // namespace Game
