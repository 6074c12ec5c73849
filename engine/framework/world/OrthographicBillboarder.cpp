/*
 * Turns, places and scales an object anew each frame from the pose and half height of a camera.
 * CreateBillboardedObject hangs a canvas object below a target and fills in a billboarder. OnStart
 * records the scale that OnFrame multiplies and settles which camera to follow; without one
 * OnFrame leaves the object alone.
 */
#include "engine/framework/world/OrthographicBillboarder.h"

#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"

namespace Engine {

REGISTER_COMPONENT(OrthographicBillboarder)

void OrthographicBillboarder::OnStart() {
    initialScale = Owner().Transform.LocalScale();
    if (!TargetCamera) TargetCamera = Platform::Camera::Main();
    if (!TargetCamera) TargetCamera = Platform::Camera::Drawing();
}

void OrthographicBillboarder::OnFrame() {
    if (!TargetCamera) return;
    Platform::Transform& place = Owner().Transform;
    const Platform::Transform& camera = TargetCamera->Owner().Transform;
    // Looks along the camera's forward axis, not at the camera's position, so the object stays
    // parallel to the picture wherever it lies.
    place.LookAt(place.Position() + camera.Forward());
    // Back to the parent's origin first, or the offset would add up from frame to frame.
    place.SetLocalPosition({0, 0, 0});
    place.SetPosition(place.Position() + offset);
    if (moveToCamera) {
        Platform::Vector3 seen = camera.ToLocal(place.Position());
        // Only the depth in camera space is replaced; the sideways and upward place stay.
        seen.z = distanceFromCamera;
        place.SetPosition(camera.ToWorld(seen));
    }
    // With a half height of 5 and a ratio of 0.1 the object gets half its initial scale.
    place.SetLocalScale(initialScale * (TargetCamera->halfHeight * scaleToCamRatio));
}

void CreateBillboardedObject(Platform::Object& target, Platform::Object* object, const BillboardedObjectDefinition& definition) {
    if (!object) return;
    const auto canvases = object->GetAllBelow<Platform::Canvas>(Platform::Object::Include::Shown);
    if (canvases.empty()) throw std::logic_error(object->Path() + " has no canvas to turn to the camera.");
    canvases.front()->camera = definition.WorldCamera;
    object->Name = "billboard";
    object->SetParent(&target);
    object->Transform.SetPosition(target.Transform.Position());
    auto& billboarder = object->Add<OrthographicBillboarder>();
    billboarder.scaleToCamRatio = definition.CameraSizeRatio;
    billboarder.offset = definition.Offset;
    billboarder.moveToCamera = true;
    billboarder.distanceFromCamera = definition.Distance;
    billboarder.TargetCamera = definition.WorldCamera;
}

}  // namespace Engine
