#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Button;
}

namespace Game {

// Slides a row sideways with two buttons. A finger that draws it takes over.
class PromptsScrollButtonsController : public Platform::Component {
public:
    Platform::Ref<Platform::Button> leftScrollButton, rightScrollButton;
    float minX = 0, maxX = 0;    // how far the row goes
    float scrollIncrement = 80;  // a press
    float scrollSpeed = 0.1f;    // the part of the way that is left, each frame

    void ResetPromptsPositions();
    // The row below that is shown now, centred: it goes as far as it is wider than this element, and needs no buttons when it isn't.
    void FitRow(const Platform::Object& row);
    void SetScrollPos(float x);
    void OnLeftButtonClick();
    void OnRightButtonClick();

    void OnCreated() override;
    void OnStart() override { ResetPromptsPositions(); }
    void OnFrame() override;

    COMPONENT(PromptsScrollButtonsController, Platform::Component, leftScrollButton, rightScrollButton, minX, maxX, scrollIncrement,
              scrollSpeed)

private:
    static constexpr float APPROXIMATELY = 0.05f;

    Platform::Vector3 scrollPosTarget = {0, 0, 0}, lastScrollPos = {0, 0, 0};
    bool isScrolling = false;
};

}  // namespace Game
