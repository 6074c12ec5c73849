#pragma once

#include <vector>

#include "game/ui/StateIntroTransitionController.h"

namespace Engine {
class AudioPlayerBehaviour;
class CameraManagerBehaviour;
}  // namespace Engine
namespace Platform {
class Button;
class Text;
}  // namespace Platform

namespace Game {

class CarouselAnimator;
class CarouselItem;
class PromptScreenPositionController;
class ScrollRetrievalArm;
class StoryDisplayScroll;
class TimelineAudioButton;

// All that the screens of the hall need of its scene.
class HallOfMemoryBridge : public IStateIntroTransition {
public:
    // The ring.
    Platform::Ref<CarouselItem> carouselItemTemplate;
    float radius = 10;
    Platform::Ref<Platform::Object> carouselIconParent;
    Platform::Ref<CarouselAnimator> carouselAnimator;
    int carouselItemCount = 6;
    float carouselPanelOffsetY = -1.2f;

    // The scrolls.
    Platform::Ref<StoryDisplayScroll> displayScroll;
    std::vector<Platform::Ref<Platform::Object>> shelfScrolls;
    Platform::Ref<ScrollRetrievalArm> scrollRetrievalArm;
    Platform::Ref<TimelineAudioButton> timeLineAudioButton;
    Platform::Ref<Platform::Object> timeLineAudioBtnOverlay;  // says that nobody can read aloud now

    Platform::Ref<Engine::CameraManagerBehaviour> cameraManagerBehaviour;
    Platform::Ref<Platform::Object> carouselViewPos, scrollViewPos;
    Platform::Ref<Engine::AudioPlayerBehaviour> audioPlayer;
    Platform::Ref<Platform::Object> controls;  // what lies over the hall, with all buttons below

    // The questions about a story.
    Platform::Ref<Platform::Object> promptsMenuContainer, promptsContainerTemplate, promptContainer;
    Platform::Ref<PromptScreenPositionController> promptScreenPositionController, selectedPromptPositionController;

    // For authors, who record how long a page is read.
    Platform::Ref<Platform::Object> timingRecorderControls, toEnd;
    Platform::Ref<Platform::Button> timingRecordButton, timingResetButton, playPageAudioButton, skipToPageEndButton, forward5Button,
        back5Button;
    Platform::Ref<Platform::Text> timingText, pageIndexText;

    static HallOfMemoryBridge& OfScene();  // throws when the scene has none

    COMPONENT(HallOfMemoryBridge, IStateIntroTransition, carouselItemTemplate, radius, carouselIconParent, carouselAnimator,
              carouselItemCount, carouselPanelOffsetY, displayScroll, shelfScrolls, scrollRetrievalArm, timeLineAudioButton,
              timeLineAudioBtnOverlay, cameraManagerBehaviour, carouselViewPos, scrollViewPos, audioPlayer, controls, promptsMenuContainer,
              promptsContainerTemplate, promptContainer, promptScreenPositionController, selectedPromptPositionController,
              timingRecorderControls, toEnd, timingRecordButton, timingResetButton, playPageAudioButton, skipToPageEndButton,
              forward5Button, back5Button, timingText, pageIndexText)
};

}  // namespace Game
