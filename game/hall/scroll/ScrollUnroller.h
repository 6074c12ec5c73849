#pragma once

#include <memory>

#include "engine/framework/world/ManualVectorTween.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class AudioPlayerBehaviour;
}
namespace Platform {
class RectTransform;
class Renderer;
}  // namespace Platform

namespace Game {

// Opens the paper between two wooden rolls, and rolls it up again. Half-way it turns back from where it is.
class ScrollUnroller : public Platform::Component {
public:
    static constexpr const char* SCROLL_MOVE_SOUND = "ScrollMove";
    enum class scrollState { Closed, Unrolling, Open, RollingUp };

    float unrolledScale = 1, rolledScale = 0.05f;  // how wide the paper is when it is open and closed, as a factor
    float unrollDuration = 5;                      // seconds
    Platform::Ref<Platform::Object> scrollPaper;
    float scrollRotationSpeed = 20;  // degrees a frame while it opens
    Platform::Ref<Platform::Object> leftScroll, rightScroll;
    Platform::Ref<Platform::Object> leftScrollAnchor, rightScrollAnchor;  // where the rolls are
    Platform::Ref<Platform::RectTransform> mask;                          // of what is written on the paper
    float maskWidthClosed = 5, maskWidthOpen = 620;
    Platform::Ref<Platform::Renderer> paperRenderer;
    float openingTextureOffsetSpeed = 0.2f, scrollingTextureOffsetSpeed = 0.02f;
    Platform::Ref<Engine::AudioPlayerBehaviour> audioPlayer;

    Platform::Event<> OnUnrollComplete, OnRollUpComplete;

    // Both tell at once when there is nothing to do.
    void UnrollScroll();
    void RollScroll();
    bool IsOpen() const { return state == scrollState::Open; }

    void RotateScrolls(float speed);  // for this frame; degrees a second

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(ScrollUnroller, Platform::Component, unrolledScale, rolledScale, unrollDuration, scrollPaper, scrollRotationSpeed, leftScroll,
              rightScroll, leftScrollAnchor, rightScrollAnchor, mask, maskWidthClosed, maskWidthOpen, paperRenderer,
              openingTextureOffsetSpeed, scrollingTextureOffsetSpeed, audioPlayer)

private:
    void Begin(scrollState next, float from, float to);
    void HandleUnrollComplete();
    void HandleRollComplete();
    void UnrollUpdater(float scale);
    void ShowPaper(float scale);

    scrollState state = scrollState::Closed;
    std::shared_ptr<Engine::ManualVectorTween> rollTween;
    Platform::Ref<Platform::Object> clockwiseScroll, counterClockwiseScroll;
    Platform::Vector3 initialScrollScale = {1, 1, 1};
};

}  // namespace Game
