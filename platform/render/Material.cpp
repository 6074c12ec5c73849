#include "platform/render/Material.h"

#include <array>

namespace Platform {

const Material& Material::Default(Kind kind) {
    static const auto all = [] {
        std::array<Material, static_cast<std::size_t>(Kind::Count)> made;
        for (std::size_t i = 0; i < made.size(); ++i) made[i].Shader = static_cast<Kind>(i);
        return made;
    }();
    return all[static_cast<std::size_t>(kind)];
}

bool Material::IsSolid(Kind shader) {
    return IsShaded(shader) || shader == Kind::Unlit || shader == Kind::Sky;
}
bool Material::IsShaded(Kind shader) {
    return shader == Kind::Lit || shader == Kind::Character || shader == Kind::Water;
}

}  // namespace Platform
