#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <map>
#include <memory>
#include <string>

#include "platform/core/Maths.h"
#include "platform/render/Texture.h"
#include "platform/resources/Resource.h"
#include "platform/resources/ResourceSlot.h"

namespace Platform {

// How a surface looks. Files end in ".material".
class Material : public Resource {
public:
    // Each kind is one shader; Graphics knows their values. Screen elements use UI unless they are given another.
    enum class Kind { Lit, Unlit, Sprite, Water, Character, LanternMask, Layer, Paint, UI, Bar, Text, Particle, Outline, Sky, Count };
    BOOST_DESCRIBE_NESTED_ENUM(Kind, Lit, Unlit, Sprite, Water, Character, LanternMask, Layer, Paint, UI, Bar, Text, Particle, Outline, Sky)

    Material() = default;
    explicit Material(Kind shader) : Shader(shader) {}
    static const Material& Default(Kind shader);  // a plain white one, for what has none

    static bool IsSolid(Kind shader);   // hides what lies behind, unless its colour lets through; the other kinds are always blended
    static bool IsShaded(Kind shader);  // by the light

    Kind Shader = Kind::Lit;
    Color MainColor;
    std::shared_ptr<Texture> MainTexture;
    Vector2 TextureScale = {1, 1}, TextureOffset = {0, 0};
    // Named values such as "_OutlineColor", "_Progress", "_Illum".
    std::map<std::string, float> Floats;
    std::map<std::string, Color> Colors;
    std::map<std::string, std::shared_ptr<Texture>> Textures;
    std::map<std::string, Vector2> Offsets;  // of the named textures

    BOOST_DESCRIBE_CLASS(Material, (), (Shader, MainColor, MainTexture, TextureScale, TextureOffset, Floats, Colors, Textures, Offsets), (),
                         ())
};

// A renderer's or image's hold on a material; a field of this type is written as the material's path.
using MaterialSlot = ResourceSlot<Material>;

}  // namespace Platform
