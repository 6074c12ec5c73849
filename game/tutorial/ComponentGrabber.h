#pragma once

#include <string>

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"

namespace Game {

// Names an element of a screen that somebody else shows, and finds it when it is there.
class AbstractComponentGrabber {
public:
    AbstractComponentGrabber(std::string canvasName, std::string componentName)
        : CanvasName(std::move(canvasName)), ComponentName(std::move(componentName)) {}
    virtual ~AbstractComponentGrabber() = default;

    std::string CanvasName;  // without "(Clone)"
    std::string ComponentName;

    Platform::Component* Component() const { return component.Get(); }  // the last one found, without a search
    Platform::Component* GetComponent();
    Platform::RectTransform* GetComponentRectTransform();

protected:
    virtual Platform::Component* ComponentOf(const Platform::Object& object) const = 0;

private:
    Platform::Object* FindObject() const;
    Platform::Ref<Platform::Component> component;
};

template <class T>
class ComponentGrabber : public AbstractComponentGrabber {
public:
    using AbstractComponentGrabber::AbstractComponentGrabber;
    T* GetComponent() { return static_cast<T*>(AbstractComponentGrabber::GetComponent()); }

protected:
    Platform::Component* ComponentOf(const Platform::Object& object) const override { return object.Get<T>(); }
};

}  // namespace Game
