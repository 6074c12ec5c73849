#pragma once

#include "platform/render/MeshRenderer.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

// Something in the world that can be tapped. It needs a collider.
class ClickableObject : public Platform::Component {
public:
    Platform::Event<> OnClicked;  // already when the finger goes down

    void OnPressed() override { OnClicked.Raise(); }

    COMPONENT(ClickableObject, Platform::Component)
};

// A frame on the wall that holds one of the player's photos.
class SelfiePictureFrame : public ClickableObject {
public:
    Platform::Ref<Platform::MeshRenderer> selfiePictureRenderer;
    COMPONENT(SelfiePictureFrame, ClickableObject, selfiePictureRenderer)
};

}  // namespace Engine
