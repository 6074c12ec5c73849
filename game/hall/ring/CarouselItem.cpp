/*
 * Shows one story in a frame, passes clicks on it to the handler last set, and turns the frame
 * with the ring so that it stays upright.
 */
#include "game/hall/ring/CarouselItem.h"

#include "engine/ui/widgets/SwipeDetector.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game {

REGISTER_COMPONENT(CarouselItem)

void CarouselItem::OnCreated() {
    activateButton->Clicked += Platform::Bind(this, [this] {
        // Bound once; shown and clickHandler are read at the click, so SetDetails can change both
        // later.
        if (shown.IsUnlocked) clickHandler(shown.Evt);
    });
}

void CarouselItem::SetDetails(const TimelineEventDisplay& display, ClickHandler onClick, std::shared_ptr<Platform::Sprite> thumbnail) {
    shown = display;
    clickHandler = std::move(onClick);
    lockedDisplay->SetActive(!display.IsUnlocked);
    titleDisplay->text = display.Evt->Title();
    thumbnailImage->Sprite = std::move(thumbnail);
}

void CarouselItem::SetActivateButtonInteractable(bool interactable) {
    activateButton->interactable = interactable;
    disabledDisplay->SetActive(!interactable);
}

void CarouselItem::OnFrame() {
    Platform::Transform& place = Owner().Transform;
    place.LookAt(Owner().Parent()->Transform.Position());
    // The parent's centre may lie higher or lower than the frame; keeping just the yaw drops that
    // tilt.
    place.SetEuler({0, place.Euler().y, 0});
}

}  // namespace Game
