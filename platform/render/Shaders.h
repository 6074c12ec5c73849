#pragma once

#include <string>

#include "platform/render/Material.h"

namespace Platform::Shaders {

// GLSL for one kind of material; docs/drawing.md tells what each looks like. Colours are premultiplied with their alpha from the
// texture on.
std::string Vertex(Material::Kind kind, bool skinned);
std::string Fragment(Material::Kind kind);

// What a named value ("_Progress") is when a material does not set it; numbers stand in R.
Color DefaultValue(std::string_view name);

}  // namespace Platform::Shaders
