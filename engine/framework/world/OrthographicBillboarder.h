#pragma once

#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"

namespace Platform {
class Camera;
}

namespace Engine {

// Keeps an object on its parent's place, facing the camera, at a size that follows the camera's zoom.
class OrthographicBillboarder : public Platform::Component {
public:
    Platform::Vector3 offset = {0, 0, 0};  // in the world
    float scaleToCamRatio = 0.1f;          // scale per unit of the camera's half height
    bool moveToCamera = false;
    float distanceFromCamera = 5;
    Platform::Ref<Platform::Camera> TargetCamera;  // none: the main camera

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(OrthographicBillboarder, Platform::Component, offset, scaleToCamRatio, moveToCamera, distanceFromCamera, TargetCamera)

private:
    Platform::Vector3 initialScale = {1, 1, 1};
};

struct BillboardedObjectDefinition {
    Platform::Vector3 Offset;
    Platform::Camera* WorldCamera;
    float CameraSizeRatio;
    float Distance = 1;
};

// Puts an object with a canvas below `target` and lets it face the camera.
void CreateBillboardedObject(Platform::Object& target, Platform::Object* objectToBillboard, const BillboardedObjectDefinition& definition);

}  // namespace Engine
