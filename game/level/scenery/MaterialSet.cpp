/*
 * Draws a material by weight from the set at the given path and hands it to the renderer on the
 * same object; without a renderer or a path nothing changes.
 */
#include "game/level/scenery/MaterialSet.h"

#include "game/data/definitions/ReadAsset.h"
#include "game/level/scenery/MaterialSetData.h"
#include "platform/render/Renderer.h"

namespace Game {

REGISTER_COMPONENT(MaterialSet)

void MaterialSet::RefreshRandomMaterial() {
    auto* renderer = Owner().Get<Platform::Renderer>();
    if (renderer && !TargetMaterialSetData.empty()) renderer->Look = ReadAsset<MaterialSetData>(TargetMaterialSetData).GetRandomMaterial();
}

}  // namespace Game
