/*
 * Registers Graphic and holds the one UI material that graphics share by default.
 */
#include "platform/screen/Graphic.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Graphic)

const std::shared_ptr<Material>& Graphic::DefaultMaterial() {
    static const auto material = std::make_shared<Material>(Material::Kind::UI);
    return material;
}

}  // namespace Platform
