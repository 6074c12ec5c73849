/*
 * Remembers where a touch began and, when it ends near enough to that point, sends the object
 * itself up the entity tree under eventName.
 */
#include "engine/framework/world/InteractiveObject.h"

#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(InteractiveObject)

float InteractiveObject::MoveTolerance() {
    // A share of the screen's height: on a screen 2000 pixels high a tap may wander 30 pixels.
    return 0.015f * Platform::Graphics::Get().ScreenSize().y;
}

void InteractiveObject::ProcessInput(GameTouch& touch) {
    if (touch.TouchState == GameTouchState::Began) touchDownPosition = touch.TouchPosition;
    if (touch.TouchState != GameTouchState::Ended) return;
    if (moveTolerance < 0) return OnClick();
    if (glm::distance(touch.TouchPosition, touchDownPosition) > MoveTolerance()) return;
    touch.Handled = true;
    OnClick();
}

void InteractiveObject::OnClick() {
    BubbleEventUp(NamedEvent<InteractiveObject*>(eventName), this);
}

}  // namespace Engine
