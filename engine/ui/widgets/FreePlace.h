#pragma once

#include <optional>
#include <vector>

#include "platform/core/Maths.h"

namespace Platform {
class Object;
}

namespace Engine {

// Finds room on the screen for something that must be read: as near as possible to where it belongs, off buttons, faces and names. All in
// pixels from the lower left corner of the screen.
class FreePlace {
public:
    // Pixels that something rather moves away than to cover this.
    static constexpr float FACE = 400, BUTTON = 4000;

    explicit FreePlace(Platform::Vector2 screen);

    void KeepOff(const Platform::Rect& thing, float worth);
    // All that lies on other screens than `own`, except what reaches from side to side.
    void KeepOffScreens(const Platform::Object& own);

    // The lower left corner. What lay somewhere `before` stays there unless another place is clearly better.
    Platform::Vector2 Find(Platform::Vector2 size, Platform::Vector2 wanted, std::optional<Platform::Vector2> before = {}) const;
    Platform::Vector2 Inside(Platform::Vector2 size, Platform::Vector2 corner) const;  // the nearest place on the screen

private:
    struct Thing : Platform::Rect {
        float Worth;
    };

    void KeepOffBelow(const Platform::Object& element);
    float Loss(const Platform::Rect& place) const;

    Platform::Vector2 screen;
    std::vector<Thing> things;
};

}  // namespace Engine
