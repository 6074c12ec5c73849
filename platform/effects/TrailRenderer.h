#pragma once

#include <deque>

#include "platform/render/Renderer.h"

namespace Platform {

// What a moving object leaves behind for a while.
class TrailRenderer : public Renderer {
public:
    float time = 0.5f;  // seconds until it is gone
    float startWidth = 0.2f, endWidth = 0;
    Color startColor, endColor = {1, 1, 1, 0};

    void Clear() { marks.clear(); }  // after a jump to another place

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;
    void OnRunningChanged() override;
    void OnLate() override;

    COMPONENT(TrailRenderer, Renderer, time, startWidth, endWidth, startColor, endColor, Clear)

private:
    struct Mark {
        Vector3 Position;
        double Time;
    };
    std::deque<Mark> marks;  // the latest first
    Mesh mesh;
};

}  // namespace Platform
