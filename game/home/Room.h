#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/framework/world/ManualVectorTween.h"
#include "platform/core/Ref.h"
#include "platform/render/Camera.h"
#include "platform/scene/Object.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"

namespace Game {

// The way into a room: a canvas with a button, shown while the camera rests before the room.
class RoomEntryProvider : public Platform::Component {
public:
    Platform::Ref<Platform::Button> enterButton;
    Platform::Ref<Platform::Canvas> canvas;

    void SetEnabled(bool isEnabled) { canvas->SetEnabled(isEnabled); }
    bool IsEnabled() const { return canvas->Enabled(); }

    void OnCreated() override { SetEnabled(false); }
    COMPONENT(RoomEntryProvider, Platform::Component, enterButton, canvas)
};

// One of the rooms that stand side by side in the player's home. What happens inside is up to the classes derived from this one.
//
// The four events tell how the player comes and goes: the home's screen hides and shows its buttons by them, the room's own screen opens at
// OnEnterEnd and calls Exit.
class Room : public Platform::Component {
public:
    std::string localisationId;                          // its name
    Platform::Ref<Platform::Object> roomCameraPosition;  // where the home's camera stands to show it
    Platform::Ref<RoomEntryProvider> entryProvider;

    Platform::Event<> OnEnterStart, OnEnterEnd, OnExitStart, OnExitEnd;

    void Enter();  // does nothing while the entry isn't shown
    void Exit();

    void OnCreated() override;  // a derived class that has its own calls this first

    COMPONENT(Room, Platform::Component, localisationId, roomCameraPosition, entryProvider)

protected:
    // Each ends, at once or later, with the call named beside it.
    virtual void HandleEnteringRoom() = 0;  // FinishEntering
    virtual void HandleExitingRoom() = 0;   // FinishExiting

    void StartEntering();
    void FinishEntering() { OnEnterEnd.Raise(); }
    void StartExiting() { OnExitStart.Raise(); }
    void FinishExiting();
};

// A room in which nothing happens: who enters is inside at once, and who leaves is outside.
class BasicRoom : public Room {
public:
    COMPONENT(BasicRoom, Room)

protected:
    void HandleEnteringRoom() override { FinishEntering(); }
    void HandleExitingRoom() override { FinishExiting(); }
};

// A room that the home's camera moves into.
class DollyRoom : public Room {
public:
    Platform::Ref<Platform::Camera> playerHomeCamera;
    Platform::Curve dollyCurve = Platform::Curve({{0, 0}, {1, 1}});
    float zoomDuration = 2;  // seconds of each move

    void OnFrame() override;

    COMPONENT(DollyRoom, Room, playerHomeCamera, dollyCurve, zoomDuration)

protected:
    // In zoomDuration, unless another one is given. A new move takes the place of a running one, whose `onComplete` is dropped.
    void MoveCamera(Platform::Vector3 from, Platform::Vector3 to, Platform::Callback<void()> onComplete,
                    std::optional<float> duration = {});
    void MoveCameraTo(const Platform::Object& place, Platform::Callback<void()> onComplete);
    bool IsCameraMoving() const { return tweener != nullptr; }

private:
    std::shared_ptr<Engine::ManualVectorTween> tweener;
};

}  // namespace Game
