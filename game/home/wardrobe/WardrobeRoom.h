#pragma once

#include "game/characters/CharacterVisuals.h"
#include "game/home/Room.h"
#include "game/home/wardrobe/AvatarMirrorRotation.h"

namespace Game {

// The room where the avatar stands before a mirror.
class WardrobeRoom : public DollyRoom {
public:
    Platform::Ref<Platform::Object> wardrobeZoomPoint;  // where the camera stands inside

    COMPONENT(WardrobeRoom, DollyRoom, wardrobeZoomPoint)

protected:
    void HandleEnteringRoom() override;
    void HandleExitingRoom() override;
};

// What the wardrobe's screen needs of the scene.
class WardrobeRoomBridge : public Platform::Component {
public:
    Platform::Ref<Home::CharacterVisuals> FemaleCharacter, MaleCharacter, FemaleCharacterReflection, MaleCharacterReflection;
    Platform::Ref<AvatarMirrorRotation> CharacterRotater;
    Platform::Ref<Platform::Camera> PlayerHomeCamera;

    COMPONENT(WardrobeRoomBridge, Platform::Component, FemaleCharacter, MaleCharacter, FemaleCharacterReflection, MaleCharacterReflection,
              CharacterRotater, PlayerHomeCamera)
};

}  // namespace Game
