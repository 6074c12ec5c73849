/*
 * Shows a list of stories on frames set in a circle, and hands a clicked story over to the arm,
 * the scroll and the camera. Two indices carry the state, the frame in front and its story;
 * MoveFront steps both together and refills the frames. A swipe runs Rotate, whose end raises an
 * event that the activation tasks have bound to MoveFront. Initialisation must come first, since
 * it sets hallBridge, and the stories must be added before CreateCarousel.
 */
#include "game/hall/ring/CarouselController.h"

#include <algorithm>
#include <cmath>

#include "engine/framework/world/CameraManagerBehaviour.h"
#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "engine/ui/widgets/SwipeDetector.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/prompts/PromptScreenPositionController.h"
#include "game/hall/ring/CarouselAnimator.h"
#include "game/hall/ring/CarouselItem.h"
#include "game/hall/scroll/ScrollRetrievalArm.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "game/manager/GameManager.h"

using Platform::Bind;

namespace Game {

static int Wrapped(int index, int count) {
    // The second step lifts the negative remainder that C++ gives for a negative index: -1 of 5 is
    // -1, then 4. A count of 0 would divide by zero.
    return (index % count + count) % count;
}

std::shared_ptr<Engine::TaskChain> CarouselController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { hallBridge = &HallOfMemoryBridge::OfScene(); });
    // PopulateCarouselItems takes the thumbnails with GetLoadedObject, so they are loaded here
    // ahead of it.
    for (const TimelineYear& year : AsGameManager(gameManager).GameDefinitions->Timeline)
        for (const TimelineEvent& event : year.Events) chain->Add(CreateLoadAssetsTask({event.ThumbnailPath}));
    return chain;
}

std::shared_ptr<Engine::TaskChain> CarouselController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        OnLeftRotateComplete += Bind(this, [this] { MoveFront(1); });
        OnRightRotateComplete += Bind(this, [this] { MoveFront(-1); });
        hallBridge->displayScroll->AddUnrollCallback(Bind(this, [this] { OnAllToScrollAnimsComplete.Raise(); }));
        DisableCarousel();
    });
    return chain;
}

void CarouselController::Destroy() {
    AbstractController::Destroy();
    StopRotationSound();
}

void CarouselController::StopRotationSound() {
    // Destroy may come before the initialisation task has set hallBridge, hence the test.
    if (hallBridge && hallBridge->audioPlayer) hallBridge->audioPlayer->StopLoopedSound(CAROUSEL_ROTATION_SOUND, 0);
}

// --- The ring ---

void CarouselController::CreateCarousel(ClickHandler handler) {
    handleEventIconClicked = std::move(handler);
    if (timelineEvents.empty()) return;
    const int count = hallBridge->carouselItemCount;
    const float turn = glm::radians(360.0f / count);
    Platform::Object& pivot = *hallBridge->carouselIconParent;
    for (int i = 0; i < count; ++i) {
        // The last frame is the one that starts in front, at 180 degrees. With 6 frames it gets 60
        // * (1 + 3 + 5) = 540, which is 180; with 5 it gets 72 * (1 + 2 + 4) = 504, which is 144,
        // and the pivot's extra 36 below make it 180.
        const float angle = turn * static_cast<float>(1 + count / 2 + i);
        Platform::Object& frame = hallBridge->carouselItemTemplate->Owner().Clone();
        frame.SetParent(&pivot, Platform::KeepPose::Local);
        frame.Transform.SetLocalPosition(
            {std::sin(angle) * hallBridge->radius, hallBridge->carouselPanelOffsetY, std::cos(angle) * hallBridge->radius});
        frame.SetActive(true);
        CarouselItem* item = frame.Get<CarouselItem>();
        item->swipeDetector->SwipeLeft += Bind(this, [this] { Rotate(-1); });
        item->swipeDetector->SwipeRight += Bind(this, [this] { Rotate(1); });
        carouselItems.push_back(item);
    }
    if (count % 2 == 1) {  // one of them shall be in front
        const Platform::Vector3 angles = pivot.Transform.LocalEuler();
        pivot.Transform.SetLocalEuler({angles.x, angles.y + 180.0f / count, angles.z});
    }
    // The last story comes to the front, or the last one that can be read.
    const auto open = std::find_if(timelineEvents.rbegin(), timelineEvents.rend(), [](const auto& story) { return story.IsUnlocked; });
    // base() points one past the story found, and MoveFront(-1) steps back onto it: with story 3
    // the last unlocked one, the index is 4, then 3. With none unlocked it stays 0 and wraps to
    // the last story. The same step takes highlightedIndex from 0 to the last frame.
    if (open != timelineEvents.rend()) currentTimeLineEventIndex = static_cast<int>(open.base() - timelineEvents.begin());
    MoveFront(-1);

    isRotating = true;
    hallBridge->audioPlayer->PlayLoopedSound(CAROUSEL_ROTATION_SOUND, 0);
    const auto shown = [this] {
        StopRotationSound();
        isRotating = false;
    };
    hallBridge->carouselAnimator->Animate(360, Bind(this, shown), INTRO_ROTATION_DURATION);
}

// The frames round the front one show the stories round the present one.
void CarouselController::PopulateCarouselItems() {
    const int frames = static_cast<int>(carouselItems.size()), stories = static_cast<int>(timelineEvents.size());
    for (int i = 0; i < frames; ++i) {
        // With 5 frames, frame 4 in front and story 7 of 20, this runs from -2 to 2: frame 2 gets
        // story 5 and frame 1 story 9. After MoveFront(1), frame 2 changes from story 5 to 10
        // while the others keep theirs.
        const int way = i - frames / 2;
        const TimelineEventDisplay& story = timelineEvents[Wrapped(currentTimeLineEventIndex + way, stories)];
        carouselItems[Wrapped(highlightedIndex + way, frames)]->SetDetails(story, Bind<&CarouselController::OnCarouselItemClicked>(this),
                                                                           GetLoadedObject<Platform::Sprite>(story.Evt->ThumbnailPath));
    }
}

// -1: from right to left, as the finger draws it.
void CarouselController::Rotate(int direction) {
    if (isRotating || !isEnabled) return;
    isRotating = true;
    hallBridge->audioPlayer->PlayLoopedSound(CAROUSEL_ROTATION_SOUND, 0);
    const float step = 360.0f / static_cast<float>(carouselItems.size());
    const auto turned = [this, direction] {
        StopRotationSound();
        // Cleared before the event is raised, so that a listener finds the ring ready for another
        // turn.
        isRotating = false;
        (direction > 0 ? OnLeftRotateComplete : OnRightRotateComplete).Raise();
    };
    // Rotate(1) with 5 frames turns the pivot by -72 degrees, which brings the next frame to the
    // front and so agrees with MoveFront(1).
    hallBridge->carouselAnimator->Animate(-step * static_cast<float>(direction), Bind(this, turned));
}

void CarouselController::MoveFront(int direction) {
    highlightedIndex = Wrapped(highlightedIndex + direction, static_cast<int>(carouselItems.size()));
    currentTimeLineEventIndex = Wrapped(currentTimeLineEventIndex + direction, static_cast<int>(timelineEvents.size()));
    PopulateCarouselItems();
    SetCarouselButtonsInteractable();
}

void CarouselController::TurnOffCarouselItemsHighlight() {
    for (const auto& item : carouselItems) item->SetActivateButtonInteractable(false);
}

void CarouselController::SetCarouselButtonsInteractable() {
    TurnOffCarouselItemsHighlight();
    if (!carouselItems.empty()) carouselItems[highlightedIndex]->SetActivateButtonInteractable(true);
}

void CarouselController::EnableCarousel() {
    SetCarouselButtonsInteractable();
    isEnabled = true;
}

void CarouselController::DisableCarousel() {
    TurnOffCarouselItemsHighlight();
    isEnabled = false;
}

// --- A story ---

void CarouselController::OnCarouselItemClicked(const std::shared_ptr<const TimelineEvent>& story) {
    if (isRotating || !isEnabled) return;
    // Shut before anything else starts, so a second click is refused by the test above until the
    // arm's reset callback opens the ring again.
    DisableCarousel();
    handleEventIconClicked(story);
    hallBridge->displayScroll->SetStoryDefinition(story->Definition);
    const auto& shelf = hallBridge->shelfScrolls;
    // Counted from the end, so the last story takes the last place on the shelf: with 20 stories
    // and 8 places, story 19 gives -1 and place 7, story 12 gives -8 and place 0, and story 11
    // place 7 again.
    const int place = Wrapped(currentTimeLineEventIndex - static_cast<int>(timelineEvents.size()), static_cast<int>(shelf.size()));
    hallBridge->scrollRetrievalArm->RetrieveScroll(*shelf[place], {}, Bind<&CarouselController::EnableCarousel>(this));
    hallBridge->cameraManagerBehaviour->StartCameraTween(*hallBridge->scrollViewPos, CAMERA_TO_SCROLL_VIEW_DURATION);
    hallBridge->promptScreenPositionController->SetScreenState(PromptScreenPositionController::ScreenState::Raise);
}

void CarouselController::CarouselItemClose() {
    // The ring stays disabled here; EnableCarousel, given to the arm at the click, runs once the
    // arm is back at rest.
    hallBridge->scrollRetrievalArm->CloseScroll();
    hallBridge->cameraManagerBehaviour->StartCameraTween(*hallBridge->carouselViewPos, CAMERA_FROM_SCROLL_VIEW_DURATION);
    hallBridge->promptScreenPositionController->SetScreenState(PromptScreenPositionController::ScreenState::Lower);
}

}  // namespace Game
