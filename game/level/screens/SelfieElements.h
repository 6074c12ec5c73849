#pragma once

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/RawImage.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// The viewfinder of the camera.
class SelfieCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> cameraButtonHolder;
    std::shared_ptr<Platform::SoundClip> cameraOpenAudio, cameraFlashAudio;
    Platform::Ref<Platform::Button> takeSelfieButton, closeButton;
    Platform::Ref<Platform::Object> lens;
    Platform::Ref<Platform::Image> cameraFlash;
    COMPONENT(SelfieCanvasElements, Platform::Component, cameraButtonHolder, cameraOpenAudio, cameraFlashAudio, takeSelfieButton,
              closeButton, lens, cameraFlash)
};

// The photo that was taken.
class DisplaySelfieCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> RectTransform;                     // its own
    Platform::Ref<Platform::OpacityGroup> CanvasGroup;                        // its own
    Platform::Ref<Platform::RectTransform> minimizedPosition, minimizedSize;  // where the photo shrinks to, and how small
    Platform::Ref<Platform::RawImage> selfieImage;
    Platform::Ref<Platform::RectTransform> selfieBorder;

    void OnCreated() override {
        RectTransform = Owner().Rect();
        CanvasGroup = Owner().Get<Platform::OpacityGroup>();
    }
    COMPONENT(DisplaySelfieCanvasElements, Platform::Component, minimizedPosition, minimizedSize, selfieImage, selfieBorder)
};

}  // namespace Game
