#pragma once

#include <vector>

#include "engine/ui/tween/Tweeners.h"
#include "engine/ui/widgets/ClickableObject.h"
#include "game/home/Room.h"

namespace Game {

// A chest whose lid swings open.
class InventoryChest : public Engine::ClickableObject {
public:
    Platform::Ref<Platform::Object> lid;
    Platform::Vector3 openRotation = {-90, 0, 0};  // of the lid, in degrees

    bool IsLidOpen() const { return isLidOpen; }
    void SetLidOpen(bool open);

    void OnFrame() override;

    COMPONENT(InventoryChest, ClickableObject, lid, openRotation)

private:
    bool isLidOpen = false;
    Engine::RotationTweener lidTweener;
};

// The room with the player's photos, and the chest. The camera goes to what is touched, and back at the next touch.
class SelfieRoom : public DollyRoom {
public:
    Platform::Ref<Platform::Object> selfieRoomZoomPoint;  // where the camera stands inside
    std::vector<Platform::Ref<Engine::SelfiePictureFrame>> selfiePictureFrames;
    Platform::Ref<Game::InventoryChest> InventoryChest;
    Platform::Vector3 cameraOffsetSelfies = {0, 0.05f, 0.375f}, cameraOffsetChest = {0, 0.32f, 1.3f};  // from the thing to the camera

    Platform::Event<> OnInventoryChestClicked;
    Platform::Event<> OnSelfieSelected;  // or none any more

    bool IsSelfieSelected() const { return bool(currentlySelectedSelfiePictureFrame); }
    void ExitSelfieView();
    void ZoomCamera();  // to the chest when it is open, else back

    void OnCreated() override;

    COMPONENT(SelfieRoom, DollyRoom, selfieRoomZoomPoint, selfiePictureFrames, InventoryChest, cameraOffsetSelfies, cameraOffsetChest)

protected:
    void HandleEnteringRoom() override;
    void HandleExitingRoom() override;

private:
    void Select(Engine::SelfiePictureFrame* frame);
    void LerpCamera(Platform::Vector3 to);

    bool canSelectInventory = false, canSelectSelfie = false;
    Platform::Ref<Engine::SelfiePictureFrame> currentlySelectedSelfiePictureFrame;
};

}  // namespace Game
