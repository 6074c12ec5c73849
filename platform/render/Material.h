#pragma once

#include <map>
#include <memory>
#include <string>

#include "core/Maths.h"
#include "render/Texture.h"
#include "resources/Resource.h"

namespace Platform {

// How a surface looks. Files end in ".material".
class Material : public Resource {
public:
    // Each kind is one shader; Graphics knows their values. Screen elements use UI unless they are given another.
    enum class Kind { Lit, Unlit, Sprite, Water, Character, LanternMask, Layer, Paint, UI, Bar, Text, Particle };

    Material() = default;
    explicit Material(Kind shader) : Shader(shader) {}

    Kind Shader = Kind::Lit;
    Color MainColor;
    std::shared_ptr<Texture> MainTexture;
    Vector2 TextureScale = {1, 1}, TextureOffset = {0, 0};
    // Named values such as "_OutlineColor", "_Progress", "_Illum".
    std::map<std::string, float> Floats;
    std::map<std::string, Color> Colors;
    std::map<std::string, std::shared_ptr<Texture>> Textures;
    std::map<std::string, Vector2> Offsets;  // of the named textures
};

// A renderer's or image's hold on a material. Assigning shares it; asking to change it gives this holder a copy of its own.
class MaterialSlot {
public:
    MaterialSlot() = default;
    MaterialSlot(std::shared_ptr<Material> material) : material(std::move(material)) {}

    const std::shared_ptr<Material>& Shared() const { return material; }
    Material& Own() {
        if (!own) {
            material = material ? std::make_shared<Material>(*material) : std::make_shared<Material>();
            own = true;
        }
        return *material;
    }
    explicit operator bool() const { return material != nullptr; }

private:
    std::shared_ptr<Material> material;
    bool own = false;
};

}  // namespace Platform
