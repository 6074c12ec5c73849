#pragma once

#include "platform/render/Renderer.h"

namespace Platform {

// A soft round shadow on the ground below its object; it pales while the object is in the air.
class GroundShadow : public Renderer {
public:
    float radius = 0.5f;     // units
    float strength = 0.25f;  // 1 is black
    float reach = 4;         // units above the ground at which it is gone
    bool anyGround = false;  // for scenes without colliders: the ground is wherever the object stands

    void OnLate() override;
    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;

    COMPONENT(GroundShadow, Renderer, radius, strength, reach, anyGround)

private:
    bool falls = false;
    float height = 0;  // of the object above the ground
    Vector3 slope = {0, 1, 0};
};

}  // namespace Platform
