#pragma once

#include <string_view>

#include "platform/render/Texture.h"

namespace Platform {

Pixels DecodePng(std::string_view bytes, int maxSide);

}  // namespace Platform
