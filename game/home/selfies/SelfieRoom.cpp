#include "game/home/selfies/SelfieRoom.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(InventoryChest)
REGISTER_COMPONENT(SelfieRoom)

// --- The chest ---

void InventoryChest::SetLidOpen(bool open) {
    constexpr float DURATION = 0.5f;  // seconds
    if (std::exchange(isLidOpen, open) == open) return;
    const Platform::Quaternion target = open ? Platform::Quaternion(glm::radians(openRotation)) : Platform::Quaternion(1, 0, 0, 0);
    lidTweener.Begin(lid->Transform.LocalRotation(), target, DURATION);
}

void InventoryChest::OnFrame() {
    if (!lidTweener.Active()) return;
    lidTweener.Update(Platform::Time::Delta());
    lid->Transform.SetLocalRotation(lidTweener.Rotation());
}

// --- The room ---

void SelfieRoom::OnCreated() {
    DollyRoom::OnCreated();
    InventoryChest->OnClicked += Bind(this, [this] {
        if (canSelectInventory && !IsSelfieSelected()) OnInventoryChestClicked.Raise();
    });
    for (const auto& frame : selfiePictureFrames)
        frame->OnClicked += Bind(this, [this, frame] {
            if (canSelectSelfie && !IsCameraMoving()) Select(frame == currentlySelectedSelfiePictureFrame ? nullptr : frame.Get());
        });
}

void SelfieRoom::HandleEnteringRoom() {
    MoveCameraTo(*selfieRoomZoomPoint, Bind(this, [this] {
        FinishEntering();
        canSelectInventory = canSelectSelfie = true;
    }));
}

void SelfieRoom::HandleExitingRoom() {
    canSelectInventory = canSelectSelfie = false;
    MoveCameraTo(*roomCameraPosition, Bind<&SelfieRoom::FinishExiting>(this));
}

void SelfieRoom::ExitSelfieView() {
    if (IsSelfieSelected()) Select(nullptr);
}

void SelfieRoom::Select(Engine::SelfiePictureFrame* frame) {
    currentlySelectedSelfiePictureFrame = frame;
    LerpCamera(frame ? frame->Owner().Transform.Position() + cameraOffsetSelfies : selfieRoomZoomPoint->Transform.Position());
    OnSelfieSelected.Raise();
}

void SelfieRoom::ZoomCamera() {
    const bool open = InventoryChest->IsLidOpen();
    canSelectSelfie = !open;
    LerpCamera(open ? InventoryChest->Owner().Transform.Position() + cameraOffsetChest : selfieRoomZoomPoint->Transform.Position());
}

void SelfieRoom::LerpCamera(Platform::Vector3 to) {
    constexpr float DURATION = 0.5f;  // seconds
    MoveCamera(playerHomeCamera->Owner().Transform.Position(), to, {}, DURATION);
}

}  // namespace Game
