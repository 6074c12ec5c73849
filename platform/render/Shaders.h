#pragma once

#include <string>

#include "platform/render/Material.h"

namespace Platform::Shaders {

// GLSL for one kind of material; docs/drawing.md tells what each looks like. Colours are premultiplied with their alpha from the
// texture on. Each program does only what its pixels need: a processor that draws carries out both sides of every condition.
struct Needs {
    bool Skinned = false;
    bool Plain = false;  // without a picture, and cut off by nothing: no pixel is left out, which lets cards skip those that are hidden
    bool Letters = false, Clipped = false;
    bool Edged = false;  // with an "_OutlineColor"
    int Fog = 0;         // 1 and more: RenderSettings::FogMode
    auto operator<=>(const Needs&) const = default;
};
std::string Vertex(Material::Kind kind, const Needs& needs);
std::string Fragment(Material::Kind kind, const Needs& needs);

// What a named value ("_Progress") is when a material does not set it; numbers stand in R.
Color DefaultValue(std::string_view name);

}  // namespace Platform::Shaders
