/*
 * Looks under "Screens" for a canvas by name, then inside it for the element, and remembers the
 * component found. For "EmptyCanvas" it searches "EmptyCanvas(Clone)".
 */
#include "game/tutorial/ComponentGrabber.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/scene/Scenes.h"

namespace Game {

using Engine::NodeUtils::SearchChildren;

Platform::Object* AbstractComponentGrabber::FindObject() const {
    Platform::Object* canvas = SearchChildren(Platform::Scenes::Get().Find("Screens"), CanvasName + "(Clone)");
    return SearchChildren(canvas, ComponentName);
}

// The search is repeated only while the reference is empty, so a failed attempt costs nothing but
// another try at the next call.
Platform::Component* AbstractComponentGrabber::GetComponent() {
    if (component) return component.Get();
    const Platform::Object* object = FindObject();
    component = object ? ComponentOf(*object) : nullptr;
    return component.Get();
}

Platform::RectTransform* AbstractComponentGrabber::GetComponentRectTransform() {
    const Platform::Component* found = GetComponent();
    return found ? found->Owner().Rect() : nullptr;
}

}  // namespace Game
