#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class AudioPlayerBehaviour;
}

namespace Game {

class StoryDisplayScroll;

// The arm that fetches a scroll from the shelf, holds it up to be read, and brings it back. It reaches up and to the sides with two
// segments, and rides back and forth on its rail. It may be called back at any moment.
class ScrollRetrievalArm : public Platform::Component {
public:
    static constexpr const char* ARM_SOUND_1 = "ArmMove1";
    static constexpr const char* ARM_SOUND_2 = "ArmMove2";
    static constexpr const char* GRABBER_SOUND = "ScrollGrabber";

    using Callback = Platform::Callback<void()>;
    enum class ArmState { Waiting, Retrieving, SlideOut, ToDisplayPos, Displaying, FromDisplayPos, Returning, SlideIn, Reseting };

    Platform::Ref<Platform::Object> armRotation;       // turns towards the target; carries the joints
    Platform::Ref<Platform::Object> armResetPosition;  // where the arm rests
    Platform::Ref<Platform::Object> shoulder, elbow, wrist;
    Platform::Ref<Platform::Object> upperArm, lowerArm;  // point along their z at the next joint
    float armSectionLength = 3;
    float moveDuration = 10;       // seconds of every phase
    float grabberOffsetZ = 3.77f;  // the wrist stops so far before a target
    Platform::Ref<Platform::Object> grabber;
    Platform::Ref<Platform::Object> displayPos;  // where a scroll is read
    Platform::Ref<StoryDisplayScroll> displayScroll;
    Platform::Ref<Platform::Object> dummyGrabbers;  // shown while it holds nothing
    Platform::Ref<Engine::AudioPlayerBehaviour> audioPlayer;

    void RetrieveScroll(Platform::Object& scroll, Callback scrollRetrieved, Callback armReset);
    void CloseScroll();
    ArmState State() const { return state; }
    bool CanBeClosed() const { return state == ArmState::Displaying; }

    void OnStart() override;
    void OnFrame() override;
    void OnDestroyed() override;

    COMPONENT(ScrollRetrievalArm, Platform::Component, armRotation, armResetPosition, shoulder, elbow, wrist, upperArm, lowerArm,
              armSectionLength, moveDuration, grabberOffsetZ, grabber, displayPos, displayScroll, dummyGrabbers, audioPlayer)

private:
    // Where the wrist goes.
    Platform::Vector3 GrabPosition(const Platform::Object& target) const;
    Platform::Vector3 OutOfTheShelf(Platform::Vector3 place) const;
    float AngleTo(Platform::Vector3 place) const;
    void SetTarget(Platform::Vector3 target);

    void UpdateArmPos(float progress);
    void RotateGrabberX(float progress, float from, float to);

    void GrabScroll();
    void ReturnScroll();
    void PutScrollBack();
    void ResetArm();

    void UpdateSound();
    void PlaySfxLoop();
    void StopSfxLoop();

    Platform::Ref<Platform::Object> targetScroll;
    Platform::Vector3 initialPos = {0, 0, 0}, armTargetPos = {0, 0, 0};
    float initialAngle = 0, ArmTargetAngle = 0, grabberInitialAngleX = 0;  // degrees
    float moveTimePassed = 0;                                              // seconds in this phase
    ArmState state = ArmState::Waiting, lastState = ArmState::Waiting;
    Callback ArmResetCallBack, ScrollRetrievedCallBack;
    std::string currentLoopID;
    bool playRotationSound = false;  // at the middle of this phase
    bool isInitialising = false;     // the first way to its rest is silent
};

}  // namespace Game
