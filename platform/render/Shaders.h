#pragma once

#include <string>

#include "platform/render/Material.h"

namespace Platform::Shaders {

// GLSL for one kind of material; docs/drawing.md tells what each looks like. Colours are premultiplied with their alpha from the
// texture on. `plain`: without a picture, and cut off by nothing. Then no pixel is left out, which lets cards skip those that are hidden.
std::string Vertex(Material::Kind kind, bool skinned, bool plain);
std::string Fragment(Material::Kind kind, bool plain);

// What a named value ("_Progress") is when a material does not set it; numbers stand in R.
Color DefaultValue(std::string_view name);

}  // namespace Platform::Shaders
