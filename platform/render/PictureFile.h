#pragma once

#include <string>
#include <string_view>

#include "platform/render/Texture.h"

namespace Platform {

class Resources;

// Pictures as files. PNG and JPEG are read; anything else, what is cut off, and more than `maxSide` pixels a side throw
// std::runtime_error. The bytes may come from strangers. Photos come upright, however the camera was held.
constexpr int MAX_PICTURE_SIDE = 8192, MAX_DOWNLOADED_SIDE = 2048;
Pixels DecodePicture(std::string_view bytes, int maxSide = MAX_PICTURE_SIDE);

std::string EncodePng(const Pixels& pixels);   // with alpha
std::string EncodeJpeg(const Pixels& pixels);  // quality 75, without alpha

// .png and .jpg with their .sheet, .downloaded for either from strangers, and .material.
void AddPictureKinds(Resources& resources);

// Those that were loaded and not drawn yet take no memory from now on; their first drawing takes a little longer.
void LetPicturesRest();

}  // namespace Platform
