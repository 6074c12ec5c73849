/*
 * Opens and closes a scroll by widening its paper and mask while two rolls turn at the sides.
 * UnrollScroll and RollScroll start a tween through Begin, OnFrame feeds its value to
 * UnrollUpdater, and at the end a handler sets the state, stops the sound and raises the event.
 * RotateScrolls turns the rolls for paging, outside that tween.
 */
#include "game/hall/scroll/ScrollUnroller.h"

#include <cmath>

#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "platform/render/Renderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ScrollUnroller)

static void Spin(const Platform::Ref<Platform::Object>& roll, float degrees) {
    const Platform::Vector3 angles = roll->Transform.LocalEuler();
    roll->Transform.SetLocalEuler({angles.x, std::fmod(angles.y + degrees, 360.0f), angles.z});
}

void ScrollUnroller::OnCreated() {
    // Taken before ShowPaper first changes the scale, because ShowPaper multiplies this value.
    initialScrollScale = scrollPaper->Transform.LocalScale();
    mask->SetSize({maskWidthClosed, mask->Size().y});
    ShowPaper(rolledScale);
}

void ScrollUnroller::ShowPaper(float scale) {
    scrollPaper->Transform.SetLocalScale({initialScrollScale.x * scale, initialScrollScale.y, initialScrollScale.z});
    // The texture is scaled with the paper, so the pattern is cut off and not squeezed.
    paperRenderer->Look.Own().TextureScale = {scale, 1};
}

// --- Opening and closing ---

void ScrollUnroller::UnrollScroll() {
    if (state == scrollState::Unrolling) return;
    // An open scroll reports completion again, so a caller waiting for the event still gets it.
    if (state == scrollState::Open) return HandleUnrollComplete();
    clockwiseScroll = rightScroll;
    counterClockwiseScroll = leftScroll;
    Begin(scrollState::Unrolling, rolledScale, unrolledScale);
}

void ScrollUnroller::RollScroll() {
    if (state == scrollState::RollingUp) return;
    if (state == scrollState::Closed) return HandleRollComplete();
    clockwiseScroll = leftScroll;
    counterClockwiseScroll = rightScroll;
    Begin(scrollState::RollingUp, unrolledScale, rolledScale);
}

void ScrollUnroller::Begin(scrollState next, float from, float to) {
    const float way = rollTween ? rollTween->Coefficient : 1;  // that has to be gone back
    // A move cut short is gone back from where it stands: an unroll from 0.1 to 1 broken off at
    // 0.3 has reached 0.37, and the roll-up starts from Lerp(1, 0.1, 0.7), also 0.37, and lasts
    // 0.3 of unrollDuration.
    rollTween = std::make_shared<Engine::ManualVectorTween>(way * unrollDuration, Platform::Curve({{0, 0}, {1, 1}}),
                                                            Platform::Vector3(Platform::Maths::Lerp(from, to, 1 - way), 0, 0),
                                                            Platform::Vector3(to, 0, 0));
    state = next;
    if (audioPlayer) audioPlayer->PlayLoopedSound(SCROLL_MOVE_SOUND, 0);
}

void ScrollUnroller::HandleUnrollComplete() {
    rollTween = nullptr;
    state = scrollState::Open;
    if (audioPlayer) audioPlayer->StopLoopedSound(SCROLL_MOVE_SOUND, 0);
    OnUnrollComplete.Raise();
}

void ScrollUnroller::HandleRollComplete() {
    rollTween = nullptr;
    state = scrollState::Closed;
    if (audioPlayer) audioPlayer->StopLoopedSound(SCROLL_MOVE_SOUND, 0);
    OnRollUpComplete.Raise();
}

void ScrollUnroller::OnFrame() {
    bool arrived = false;
    if (const auto tween = rollTween) {
        tween->OnComplete += [&arrived] { arrived = true; };
        UnrollUpdater(tween->Update(Platform::Time::Delta()).x);
        tween->OnComplete.Clear();
    }
    leftScroll->Transform.SetPosition(leftScrollAnchor->Transform.Position());
    rightScroll->Transform.SetPosition(rightScrollAnchor->Transform.Position());
    // Called last, after the handler is cleared and the rolls are placed, because a listener may
    // start the next move from here.
    if (arrived) state == scrollState::Unrolling ? HandleUnrollComplete() : HandleRollComplete();
}

void ScrollUnroller::UnrollUpdater(float scale) {
    const float open = scale / unrolledScale;
    ShowPaper(scale);
    // With an unrolledScale of 1 and widths of 100 and 900, a scale of 0.5 gives 500.
    mask->SetSize({maskWidthClosed + open * (maskWidthOpen - maskWidthClosed), mask->Size().y});
    Spin(counterClockwiseScroll, open * scrollRotationSpeed);
    Spin(clockwiseScroll, -open * scrollRotationSpeed);
    paperRenderer->Look.Own().TextureOffset = {-open * scrollRotationSpeed * openingTextureOffsetSpeed, 0};
}

void ScrollUnroller::RotateScrolls(float speed) {
    const float degrees = Platform::Time::Delta() * speed;
    // Both turn the same way, as paper runs off one roll onto the other; in UnrollUpdater they
    // turn against each other.
    Spin(leftScroll, degrees);
    Spin(rightScroll, degrees);
    float& offset = paperRenderer->Look.Own().TextureOffset.x;
    offset = std::fmod(offset - scrollingTextureOffsetSpeed * degrees, 1.0f);  // a large one would lose its fraction
}

}  // namespace Game
