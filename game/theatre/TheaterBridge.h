#pragma once

#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "platform/animation/Animator.h"
#include "platform/render/MeshRenderer.h"
#include "platform/screen/OpacityGroup.h"

namespace Game::Theatre {

// A film's box on the projector's wheel. Each gets one of the colours; the last one stays in the drawer.
class VideoCartridge : public Platform::Component {
public:
    static constexpr std::size_t COLOURED_PART = 2;

    Platform::Ref<Platform::MeshRenderer> renderer;
    std::vector<Platform::Color> colors;  // 1 or more

    void OnCreated() override;
    COMPONENT(VideoCartridge, Platform::Component, renderer, colors)
};

// What the theatre's scene hands to the controllers, and what they tell each other through it.
class TheaterBridge : public Platform::Component {
public:
    Platform::Ref<Platform::Object> projectorScrollWheelPivot;  // turns about its z; it stands at 0 at first
    Platform::Ref<VideoCartridge> cartridge;                    // copied for each film
    Platform::Ref<Platform::Object> introCameraTarget, selectVideoCameraTarget, playVideoCameraTarget, playVideoZoomedCameraTarget;
    Platform::Ref<Platform::Object> playLever;
    Platform::Ref<Platform::Animator> projectorAnimator;  // "projectorIsRunning", "beamIsOpen"
    Platform::Ref<Platform::OpacityGroup> splashImage;    // covers the view at first
    Platform::Ref<Engine::AudioPlayerBehaviour> audioPlayer;

    using Callback = Platform::Callback<void()>;
    Platform::Event<Callback> MoveCameraToPlayPos;  // a film was chosen; what it carries, if anything, runs when the camera is there
    Platform::Event<> PlayVideo;                    // the camera has reached the screen
    Platform::Event<> VideoEnd;
    Platform::Event<> IntroAnimComplete, ReturnAnimComplete;  // the camera is back at the wheel

    void OnMoveCameraToPlayPos(const Callback& callback = {}) { MoveCameraToPlayPos.Raise(callback); }
    void OnPlayVideo() { PlayVideo.Raise(); }
    void OnVideoEnd() { VideoEnd.Raise(); }
    void OnIntroAnimComplete() { IntroAnimComplete.Raise(); }
    void OnReturnAnimComplete() { ReturnAnimComplete.Raise(); }

    COMPONENT(TheaterBridge, Platform::Component, projectorScrollWheelPivot, cartridge, introCameraTarget, selectVideoCameraTarget,
              playVideoCameraTarget, playVideoZoomedCameraTarget, playLever, projectorAnimator, splashImage, audioPlayer)
};

}  // namespace Game::Theatre
