/*
 * Runs the way into and out of a room, and the camera moves of rooms that have them. A click leads
 * through Enter and StartEntering to HandleEnteringRoom; Exit leads through HandleExitingRoom to
 * StartExiting. FinishExiting ends the round by allowing entry again.
 */
#include "game/home/Room.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(RoomEntryProvider)
REGISTER_COMPONENT(Room)
REGISTER_COMPONENT(BasicRoom)
REGISTER_COMPONENT(DollyRoom)

// --- The way in and out ---

void Room::OnCreated() {
    entryProvider->enterButton->Clicked += Platform::Bind<&Room::Enter>(this);
}

void Room::Enter() {
    if (entryProvider->IsEnabled()) StartEntering();
}

void Room::StartEntering() {
    // Switched off before the event goes out, so another click on the way in does nothing.
    entryProvider->SetEnabled(false);
    OnEnterStart.Raise();
    HandleEnteringRoom();
}

void Room::Exit() {
    HandleExitingRoom();
    StartExiting();
}

void Room::FinishExiting() {
    entryProvider->SetEnabled(true);
    OnExitEnd.Raise();
}

// --- The camera ---

void DollyRoom::MoveCamera(Platform::Vector3 from, Platform::Vector3 to, Platform::Callback<void()> onComplete,
                           std::optional<float> duration) {
    // Replaces a move that is still under way, which OnFrame then no longer drives.
    tweener = std::make_shared<Engine::ManualVectorTween>(duration.value_or(zoomDuration), dollyCurve, from, to);
    tweener->OnComplete += Platform::Bind(this, [this, onComplete = std::move(onComplete)] {
        // Cleared before the callback, which may start the next move; clearing afterwards would
        // wipe that one out.
        tweener = nullptr;
        if (onComplete) onComplete();
    });
}

void DollyRoom::MoveCameraTo(const Platform::Object& place, Platform::Callback<void()> onComplete) {
    MoveCamera(playerHomeCamera->Owner().Transform.Position(), place.Transform.Position(), std::move(onComplete));
}

void DollyRoom::OnFrame() {
    // The local copy keeps the tween and its listener alive when completion clears tweener.
    if (const auto tween = tweener) playerHomeCamera->Owner().Transform.SetPosition(tween->Update(Platform::Time::Delta()));
}

}  // namespace Game
