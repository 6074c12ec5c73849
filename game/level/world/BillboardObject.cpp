/*
 * Turns its object along the camera's view direction in each frame, not towards the camera's
 * position, so all billboards stand parallel.
 */
#include "level/world/BillboardObject.h"

#include "level/runtime/VUVMainCamera.h"
#include "scene/Object.h"
#include "scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(BillboardObject)

void BillboardObject::OnFrame() {
    const VUVMainCamera* camera = VUVMainCamera::Instance();
    if (camera) Owner().Transform.LookAt(Owner().Transform.Position() + camera->Owner().Transform.Forward());
}

}  // namespace Game
