#pragma once

#include <memory>
#include <vector>

#include "game/home/Room.h"

namespace Game {

// The camera of the player's home: it goes from room to room, round and round.
class CyclingCamera : public Platform::Component {
public:
    std::vector<Platform::Ref<Room>> rooms;  // from left to right
    int startIndex = 0;                      // the room that is shown first
    float tweenDuration = 1;                 // seconds from one room to the next
    Platform::Curve cameraAnimationCurve = Platform::Curve({{0, 0}, {1, 1}});

    Platform::Event<bool> OnIsMovingChanged;
    Platform::Event<Room&, Room&, Room&> OnRoomChange;  // the room at which it rests now, with those to its right and to its left

    void Initialise();
    // To the right and to the left; nothing while it is under way.
    void CycleForward() { Cycle(1); }
    void CycleBackward() { Cycle(-1); }

    Room& GetInitialRoom() const { return RoomBeside(0); }  // where it rests, or goes to
    Room& GetRightRoom() const { return RoomBeside(1); }
    Room& GetLeftRoom() const { return RoomBeside(-1); }

    void OnFrame() override;

    COMPONENT(CyclingCamera, Platform::Component, rooms, startIndex, tweenDuration, cameraAnimationCurve)

private:
    void Cycle(int step);
    void Arrive();
    int IndexBeside(int step) const;
    Room& RoomBeside(int step) const { return *rooms[IndexBeside(step)]; }
    void ReportRoom() { OnRoomChange.Raise(GetInitialRoom(), GetRightRoom(), GetLeftRoom()); }

    int currentPositionIndex = 0;
    std::shared_ptr<Engine::ManualVectorTween> cameraTweener;  // while it is under way
};

}  // namespace Game
