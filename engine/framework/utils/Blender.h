#pragma once

#include <vector>

#include "platform/core/Maths.h"

namespace Engine {

// A value on its way to a target.
class Blender {
public:
    virtual ~Blender() = default;
    virtual float Val() const = 0;
    virtual bool Done() const = 0;
    virtual void Update(float dt) = 0;
};

class LinearBlend : public Blender {
public:
    LinearBlend(float start, float target, float duration) : start(start), current(start), target(target), duration(duration) {}
    float Val() const override { return current; }
    bool Done() const override { return duration <= timer; }
    void Update(float dt) override;

private:
    float start, current, target, duration, timer = 0;
};

class SpringDamper : public Blender {
public:
    static constexpr float VELOCITY_THRESHOLD = 0.5f;
    static constexpr float POSITION_THRESHOLD = 0.01f;

    SpringDamper(float start, float target, float force = 40, float damp = 7) : current(start), target(target), force(force), damp(damp) {}
    float Val() const override { return current; }
    bool Done() const override { return done; }
    void Update(float dt) override;

private:
    float velocity = 0, current, target, force, damp;
    bool done = false;
};

// A smooth curve through points; the height at a place from 0 to 1.
class BicubicLerper {
public:
    BicubicLerper(std::vector<Platform::Vector2> positions, std::vector<Platform::Vector2> tangents)
        : positions(std::move(positions)), tangents(std::move(tangents)) {}
    float Calculate(float lerpVal) const;

private:
    std::vector<Platform::Vector2> positions, tangents;
};

}  // namespace Engine
