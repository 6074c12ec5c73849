/*
 * Moves a jointed arm through timed phases that fetch a scroll and put it back. OnFrame adds up
 * the time of the phase, poses the arm and, at the end, sets the next state and target:
 * Retrieving, SlideOut, ToDisplayPos, Displaying, then after CloseScroll FromDisplayPos, SlideIn,
 * Reseting and Waiting. SetTarget stores where the wrist is and restarts the clock, so a phase can
 * be cut short without a jump. The scroll on the shelf keeps its place: it is hidden while
 * displayScroll stands in for it.
 */
#include "game/hall/scroll/ScrollRetrievalArm.h"

#include <algorithm>
#include <cmath>

#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Vector3;
using Platform::Maths::LerpAngle;

namespace Game {

REGISTER_COMPONENT(ScrollRetrievalArm)

void ScrollRetrievalArm::OnStart() {
    displayScroll->Owner().SetActive(false);
    isInitialising = true;
    ResetArm();
}

void ScrollRetrievalArm::RetrieveScroll(Platform::Object& scroll, Callback scrollRetrieved, Callback armReset) {
    ScrollRetrievedCallBack = std::move(scrollRetrieved);
    ArmResetCallBack = std::move(armReset);
    state = ArmState::Retrieving;
    targetScroll = &scroll;
    SetTarget(GrabPosition(scroll));
}

void ScrollRetrievalArm::CloseScroll() {
    // The state at the call decides the way back. In Retrieving nothing is held yet, so the arm
    // goes straight to its rest; in SlideOut the scroll is still in line with its place and can
    // slide back in; the later states need the whole way through ReturnScroll.
    switch (state) {
        case ArmState::Retrieving: return displayScroll->CloseScroll(Platform::Bind<&ScrollRetrievalArm::ResetArm>(this));
        case ArmState::SlideOut: return displayScroll->CloseScroll(Platform::Bind<&ScrollRetrievalArm::PutScrollBack>(this));
        case ArmState::ToDisplayPos:
        case ArmState::Displaying: return displayScroll->CloseScroll(Platform::Bind<&ScrollRetrievalArm::ReturnScroll>(this));
        default: return;  // it holds none, or is on its way back with it
    }
}

// --- Where it goes ---

Vector3 ScrollRetrievalArm::GrabPosition(const Platform::Object& target) const {
    return target.Transform.Position() - Vector3(0, 0, grabberOffsetZ);
}
Vector3 ScrollRetrievalArm::OutOfTheShelf(Vector3 place) const {
    // The wrist keeps x and y and backs off to the depth it has at the display, so the scroll
    // leaves the shelf before it moves sideways.
    return {place.x, place.y, GrabPosition(*displayPos).z};
}

float ScrollRetrievalArm::AngleTo(Vector3 place) const {
    const Vector3 way = place - Owner().Transform.Position();
    // The result lies between 0 and 180, measured from the x axis: (3, 3) gives 45, (-3, 3) gives
    // 135, and (3, -3) gives 45 as well.
    return std::abs(glm::degrees(std::atan2(way.y, way.x)));
}

void ScrollRetrievalArm::SetTarget(Vector3 target) {
    // A target already set leaves the start, the angles and the clock as they are.
    if (Platform::Maths::Approximately(target, armTargetPos)) return;
    initialPos = wrist->Transform.Position();
    initialAngle = AngleTo(initialPos);
    armTargetPos = target;
    ArmTargetAngle = AngleTo(target);
    moveTimePassed = 0;
}

// --- Its pose ---

void ScrollRetrievalArm::UpdateArmPos(float progress) {
    const Vector3 place = Platform::Maths::Lerp(initialPos, armTargetPos, progress);
    Platform::Transform& arm = Owner().Transform;
    arm.SetPosition({arm.Position().x, arm.Position().y, place.z});

    const float distance = glm::distance(shoulder->Transform.Position(), place), half = distance / 2;
    // Shoulder, elbow and wrist form a triangle with two equal sides. With sections of 3 and a
    // distance of 4, half is 2 and the elbow hangs sqrt(9 - 4), about 2.24, below the line; from a
    // distance of 6 on, the height is 0.
    const float height = std::sqrt(std::max(armSectionLength * armSectionLength - half * half, 0.0f));  // out of reach: a straight arm
    elbow->Transform.SetLocalPosition({half, -height, elbow->Transform.LocalPosition().z});
    const Vector3 hand = wrist->Transform.LocalPosition();
    wrist->Transform.SetLocalPosition({distance, hand.y, hand.z});

    const Vector3 turn = armRotation->Transform.LocalEuler();
    armRotation->Transform.SetLocalEuler({turn.x, turn.y, LerpAngle(initialAngle, ArmTargetAngle, progress)});
    upperArm->Transform.LookAt(elbow->Transform.Position(), {0, 0, -1});
    lowerArm->Transform.LookAt(wrist->Transform.Position(), {0, 0, -1});
    wrist->Transform.SetRotation({1, 0, 0, 0});
}

void ScrollRetrievalArm::RotateGrabberX(float progress, float from, float to) {
    grabber->Transform.SetRotation(Platform::Maths::FromEuler({LerpAngle(from, to, progress), 0, 0}));
}

// --- What it does ---

void ScrollRetrievalArm::OnFrame() {
    UpdateSound();
    if (state == ArmState::Waiting) return;
    moveTimePassed += Platform::Time::Delta();
    const float progress = moveTimePassed / moveDuration;
    const bool over = progress >= 1, secondHalf = progress >= 0.5f;
    const auto turnSound = [this] {
        // Clears the flag as it reads it, so the sound changes once in the phase and not in every
        // frame of its second half.
        if (std::exchange(playRotationSound, false)) PlaySfxLoop();
    };
    switch (state) {
        case ArmState::Waiting:
        case ArmState::Displaying:
        case ArmState::Returning: return;

        case ArmState::Retrieving:
            UpdateArmPos(progress);
            if (over) GrabScroll();
            return;

        case ArmState::SlideOut:
            UpdateArmPos(progress);
            if (!over) return;
            state = ArmState::ToDisplayPos;
            grabberInitialAngleX = grabber->Transform.Euler().x;
            playRotationSound = true;
            return SetTarget(GrabPosition(*displayPos));

        case ArmState::ToDisplayPos:
            // The arm travels in the first half and the grabber tilts in the second: with a
            // moveDuration of 10, 7.5 seconds give 0.75, so the tilt is at 0.5 of its way to 90.
            UpdateArmPos(progress * 2);
            if (!secondHalf) return;
            turnSound();
            RotateGrabberX(progress * 2 - 1, grabberInitialAngleX, 90);
            if (!over) return;
            displayScroll->OpenScroll();
            // Set ahead of the callback, so CanBeClosed already holds when that runs.
            state = ArmState::Displaying;
            return ScrollRetrievedCallBack();

        case ArmState::FromDisplayPos:
            // The reverse order: first the tilt goes back to 0, then from the middle on the arm
            // moves.
            RotateGrabberX(progress * 2, grabberInitialAngleX, 0);
            if (!secondHalf) return;
            turnSound();
            UpdateArmPos(progress * 2 - 1);
            if (over) PutScrollBack();
            return;

        case ArmState::SlideIn:
            UpdateArmPos(progress);
            if (!over) return;
            if (audioPlayer) audioPlayer->PlayOneOffSound(GRABBER_SOUND);
            dummyGrabbers->SetActive(true);
            displayScroll->Owner().SetActive(false);
            targetScroll->SetActive(true);
            return ResetArm();

        case ArmState::Reseting:
            UpdateArmPos(progress);
            // One full turn about z: a progress of 0.25 gives 90 degrees, and at the end fmod
            // makes 360 into 0.
            grabber->Transform.SetLocalEuler({0, 0, std::fmod(360 * std::min(progress, 1.0f), 360.0f)});
            if (!over) return;
            // Waiting comes first, so that the callback may call RetrieveScroll without its new
            // state being overwritten.
            state = ArmState::Waiting;
            return ArmResetCallBack();
    }
}

void ScrollRetrievalArm::GrabScroll() {
    if (audioPlayer) audioPlayer->PlayOneOffSound(GRABBER_SOUND);
    dummyGrabbers->SetActive(false);
    displayScroll->Owner().SetActive(true);
    targetScroll->SetActive(false);
    state = ArmState::SlideOut;
    SetTarget(OutOfTheShelf(armTargetPos));
}

void ScrollRetrievalArm::ReturnScroll() {
    playRotationSound = true;
    state = ArmState::FromDisplayPos;
    grabberInitialAngleX = grabber->Transform.Euler().x;
    SetTarget(OutOfTheShelf(targetScroll->Transform.Position()));
}

void ScrollRetrievalArm::PutScrollBack() {
    state = ArmState::SlideIn;
    SetTarget(GrabPosition(*targetScroll));
}

void ScrollRetrievalArm::ResetArm() {
    state = ArmState::Reseting;
    SetTarget(GrabPosition(*armResetPosition));
}

// --- How it sounds: two motors take turns ---

void ScrollRetrievalArm::UpdateSound() {
    if (state == lastState) return;
    lastState = state;
    if (state == ArmState::Waiting || state == ArmState::Displaying) return StopSfxLoop();
    if (!std::exchange(isInitialising, false)) PlaySfxLoop();
}

void ScrollRetrievalArm::PlaySfxLoop() {
    StopSfxLoop();
    // The two sounds alternate from call to call; the empty id at the start leads to ARM_SOUND_1.
    currentLoopID = currentLoopID == ARM_SOUND_1 ? ARM_SOUND_2 : ARM_SOUND_1;
    if (audioPlayer) audioPlayer->PlayLoopedSound(currentLoopID, 0);
}

void ScrollRetrievalArm::StopSfxLoop() {
    if (audioPlayer && !currentLoopID.empty()) audioPlayer->StopLoopedSound(currentLoopID, 0);
}

void ScrollRetrievalArm::OnDestroyed() {
    // A looped sound could otherwise play on after the arm is gone.
    StopSfxLoop();
}

}  // namespace Game
