/*
 * Moves the camera round a ring of rooms, one step at a time. Cycle picks the room and starts a
 * tween, OnFrame drives it, and Arrive drops it and reports the room. While cameraTweener is set,
 * further steps are ignored.
 */
#include "game/home/CyclingCamera.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CyclingCamera)

int CyclingCamera::IndexBeside(int step) const {
    const int count = static_cast<int>(rooms.size());
    // Adding count keeps a step of -1 from going below zero: with 4 rooms, room 0 leads back to 3.
    return (currentPositionIndex + step + count) % count;
}

void CyclingCamera::Initialise() {
    currentPositionIndex = startIndex;
    Owner().Transform.SetPosition(rooms.at(startIndex)->roomCameraPosition->Transform.Position());
    ReportRoom();
}

void CyclingCamera::Cycle(int step) {
    if (cameraTweener) return;
    // Changed before the tween is made, so GetInitialRoom already gives the destination.
    currentPositionIndex = IndexBeside(step);
    cameraTweener = std::make_shared<Engine::ManualVectorTween>(tweenDuration, cameraAnimationCurve, Owner().Transform.Position(),
                                                                GetInitialRoom().roomCameraPosition->Transform.Position());
    cameraTweener->OnComplete += Platform::Bind<&CyclingCamera::Arrive>(this);
    OnIsMovingChanged.Raise(true);
}

void CyclingCamera::Arrive() {
    cameraTweener = nullptr;
    OnIsMovingChanged.Raise(false);
    ReportRoom();
}

void CyclingCamera::OnFrame() {
    // The local copy keeps the tween alive through Update, even if Arrive clears the member
    // meanwhile.
    if (const auto tween = cameraTweener) Owner().Transform.SetPosition(tween->Update(Platform::Time::Delta()));
}

}  // namespace Game
