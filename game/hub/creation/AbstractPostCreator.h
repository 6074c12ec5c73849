#pragma once

#include "platform/scene/RectTransform.h"

namespace Game {

// Base of what lays out a post's card. Its measures are fractions of the screen's height.
class AbstractPostCreator : public Platform::Component {
public:
    static constexpr float PROFILE_PIC_SIZE_FRACTION = 0.175f;
    float BORDER_PADDING_FRACTION = 0.0175f;
    float DESCRIPTION_HEIGHT_FRACTION = 0.05f;

    COMPONENT(AbstractPostCreator, Platform::Component)

protected:
    // Corners seen from the parent's lower left one.
    static void Place(Platform::RectTransform& element, Platform::Vector2 lowerLeft, Platform::Vector2 upperRight) {
        element.SetAnchors({0, 0}, {0, 0});
        element.SetOffsets(lowerLeft, upperRight);
    }
};

}  // namespace Game
