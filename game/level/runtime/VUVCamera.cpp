#include "game/level/runtime/VUVCamera.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(VUVCamera)

Platform::Camera& VUVCamera::Lens() const {
    return *Owner().Get<Platform::Camera>();
}

void VUVCamera::OnCreated() {
    if (!IsAreaCamera || !Owner().Parent()) return;
    for (StaticSensor* sensor : Owner().Parent()->GetAllBelow<StaticSensor>()) {
        sensor->OnPlayerEnterEvent += Bind<&VUVCamera::OnPlayerEnter>(this);
        sensor->OnPlayerExitEvent += Bind<&VUVCamera::OnPlayerExit>(this);
    }
}

void VUVCamera::OnStart() {
    SetEnabled(VUVMainCamera::Instance() && VUVMainCamera::Instance()->CurrentCamera == this);
    Lens().SetEnabled(false);
}

void VUVCamera::OnPlayerEnter() {
    VUVMainCamera* main = VUVMainCamera::Instance();
    if (!main) return;
    SetEnabled(true);
    Follow();
    if (!OverrideAllCameras || main->CurrentCamera == this || main->HoldsAreas) return main->EnterCameraArea(*this);
    main->SetStartCamera(*this);
    main->Fusion(*this, Bind(this, [this, main] { main->EnterCameraArea(*this); }));
}

void VUVCamera::OnPlayerExit() {
    VUVMainCamera* main = VUVMainCamera::Instance();
    if (!main) return;
    if (!OverrideAllCameras) main->ExitCameraArea(*this);
    SetEnabled(main->CurrentCamera == this);
}

void VUVCamera::OnStep() {
    Follow();
}

void VUVCamera::Follow() {
    const Input& input = Input::Get();
    if (FollowEnabled && FollowTarget) {
        const Vector3 target = FollowTarget->Transform.Position();
        const VUVManager* level = VUVManager::Instance();
        const float side = PanWithPlayerDirection && level && level->Player ? level->Player->DirectionX() : 1;
        const float yaw = Maths::LerpAngle(Owner().Transform.Euler().y, PanAngle * side, PanDampling * Time::Delta());
        const float turn = yaw + glm::degrees(input.Axis("Camera X") * glm::pi<float>());
        const float distance = (1 + input.Axis("Camera Z")) * FollowDistance;
        Vector3 place = target + Maths::FromEuler({0, turn, 0}) * Vector3(0, 0, -distance);
        place.y = std::max(target.y + HeightOffset, LowestHeight) + distance * input.Axis("Camera Y");
        Owner().Transform.SetPosition(place);
    }
    if (LookAtEnabled && LookAtTarget) Owner().Transform.LookAt(LookAtTarget->Transform.Position());
}

}  // namespace Game
