#pragma once

#include <vector>

#include "engine/framework/game/AbstractController.h"
#include "game/data/definitions/Timeline.h"

namespace Game {

class CarouselItem;
class HallOfMemoryBridge;

// The ring of stories. Its frames are few; they show the stories round the present one, and a frame that passes the back of the ring gets
// another story, so that the ring turns without end. A tap on the front one has the arm fetch its scroll.
class CarouselController : public Engine::AbstractController {
public:
    static constexpr float CAMERA_TO_SCROLL_VIEW_DURATION = 5;  // seconds
    static constexpr float CAMERA_FROM_SCROLL_VIEW_DURATION = 3;
    static constexpr float INTRO_ROTATION_DURATION = 4;
    static constexpr const char* CAROUSEL_ROTATION_SOUND = "CarouselRotation";

    using AbstractController::AbstractController;
    using ClickHandler = Platform::Callback<void(std::shared_ptr<const TimelineEvent>)>;

    Platform::Event<> OnLeftRotateComplete, OnRightRotateComplete;  // after a swipe to the other side
    Platform::Event<> OnAllToScrollAnimsComplete;                   // the scroll of a story is open

    void Add(std::shared_ptr<const TimelineEvent> evt, bool isUnlocked) { timelineEvents.push_back({std::move(evt), isUnlocked}); }
    void CreateCarousel(ClickHandler handler);  // once all stories are there
    void EnableCarousel();
    void DisableCarousel();
    void CarouselItemClose();  // the open story goes back to its shelf

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

private:
    void PopulateCarouselItems();
    void SetCarouselButtonsInteractable();
    void TurnOffCarouselItemsHighlight();
    void Rotate(int direction);
    void MoveFront(int direction);
    void OnCarouselItemClicked(const std::shared_ptr<const TimelineEvent>& story);
    void StopRotationSound();

    Platform::Ref<HallOfMemoryBridge> hallBridge;
    ClickHandler handleEventIconClicked;
    std::vector<TimelineEventDisplay> timelineEvents;
    std::vector<Platform::Ref<CarouselItem>> carouselItems;
    int highlightedIndex = 0;           // the frame in front
    int currentTimeLineEventIndex = 0;  // the story that it shows
    bool isRotating = false, isEnabled = false;
};

}  // namespace Game
