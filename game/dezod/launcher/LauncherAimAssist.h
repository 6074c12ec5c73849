#pragma once

#include <memory>
#include <vector>

#include "engine/framework/world/SceneHelpers.h"
#include "platform/effects/LineRenderer.h"
#include "platform/physics2d/CircleCollider2D.h"
#include "platform/physics2d/Physics2D.h"

namespace Game::Dezod {

// What one ray has found.
struct BounceData {
    bool Collided = false;
    Platform::Vector3 StartPosition = {0, 0, 0}, EndPosition = {0, 0, 0}, Direction = {0, 0, 0};
    float OriginalDistance = 0, Distance = 0;  // how far it could reach, and did
    float OppositeDistance = 0;                // how far the firebug's front lies before its centre, on this ray's line
    Platform::Vector2 Normal = {0, 0};
    Platform::RayHit2D Hit;

    void UpdateData(const BounceData& other);  // the other's hit, on this ray
    Platform::Vector3 BallPosition() const;    // the firebug's centre at this hit
    // Where the firebug flies after this hit.
    Platform::Vector3 GetNextBounceDirection() const;
};

// Where a firebug that flies straight on will first touch something: one ray from its centre, and 32 from along its front.
class Bounce {
public:
    static constexpr float OFFSET_SCROLL_SPEED = -2;  // of the line's picture, a second
    static constexpr const char* INTERACTIVE_OBJECT_LAYER = "InteractiveObject";
    static constexpr float LINE_RENDERER_WIDTH = 0.5f;
    static constexpr float REACH = 50;  // units

    Bounce(float radius, Platform::Vector3 startPosition, Platform::Vector3 direction)
        : radius(radius), startPosition(startPosition), direction(direction) {}
    ~Bounce() { Destroy(); }
    Bounce(const Bounce&) = delete;

    void UpdateData(float newRadius, Platform::Vector3 start, Platform::Vector3 newDirection);
    void GenerateAimAssit(const Engine::RendererOptions& options);
    void CheckCollision();
    void CreateAimAssist(const Engine::RendererOptions& options);  // the line, as far as that check has seen
    void UpdateLineRenderer();                                     // each step: the picture runs along the line
    void Destroy();

    const BounceData& Main() const { return bounceDatas.front(); }
    const BounceData& Data() const { return bounceDatas[furthest]; }  // the first contact
    bool HasCollided() const;
    Engine::Line Way() const { return {startPosition, BallPosition()}; }
    float BallDistance() const { return Data().Distance - Data().OppositeDistance; }
    Platform::Vector3 BallPosition() const { return startPosition + direction * BallDistance(); }  // the firebug's centre at that contact

private:
    static BounceData DetectCollision(float oppositeDistance, Platform::Vector3 start, Platform::Vector3 direction, float distance);

    float radius;
    Platform::Vector3 startPosition, direction;
    std::vector<BounceData> bounceDatas = std::vector<BounceData>(1);  // that of the centre first
    std::size_t furthest = 0;
    float textureOffset = 0;
    Platform::Ref<Platform::LineRenderer> lineRenderer;
};

// The line from the launcher to the first contact, and the firebug's outline there.
class LauncherAimAssist : public Platform::Component {
public:
    Platform::Ref<Platform::CircleCollider2D> contactPointView;  // as large as the firebug
    Platform::Ref<Engine::RendererOptions> rendererOptions;      // of the line

    bool IsActive = false;

    void Active(bool active);
    void GenerateAimAssist();
    void DestroyBounces() { bounce.reset(); }
    void End();  // for the rest of the level

    void OnCreated() override;
    void OnStep() override;
    void OnDestroyed() override { DestroyBounces(); }
    COMPONENT(LauncherAimAssist, Platform::Component, contactPointView, rendererOptions)

private:
    float radius = 0;
    std::shared_ptr<Bounce> bounce;  // none while nothing lies on the way
    bool destroyed = false;
};

}  // namespace Game::Dezod
