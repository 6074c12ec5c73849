#pragma once

#include <string_view>

namespace Engine::ImageHelper {

struct Size {
    int Width = 0, Height = 0;
};

// What a picture's head says: BMP, GIF, PNG or baseline JPEG. Throws std::runtime_error for anything else, for what is cut off, and for
// sizes that no picture of the game has.
Size GetDimensions(std::string_view bytes);

}  // namespace Engine::ImageHelper
