#include "game/dezod/launcher/LauncherAimAssist.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(LauncherAimAssist)

// --- One prediction ---

void BounceData::UpdateData(const BounceData& other) {
    const Vector3 start = StartPosition, way = Direction;
    *this = other;
    StartPosition = start;
    Direction = way;
    EndPosition = start + way * Distance;
}

Vector3 BounceData::BallPosition() const {
    return Vector3(Vector2(EndPosition), 1) - Direction * OppositeDistance;
}

Vector3 BounceData::GetNextBounceDirection() const {
    return glm::normalize(Maths::Reflect(Direction, Vector3(Normal, 0)));
}

void Bounce::UpdateData(float newRadius, Vector3 start, Vector3 newDirection) {
    radius = newRadius;
    startPosition = start;
    direction = newDirection;
}

void Bounce::GenerateAimAssit(const Engine::RendererOptions& options) {
    CheckCollision();
    CreateAimAssist(options);
}

void Bounce::CheckCollision() {
    constexpr int SIDE_RAYS = 32;
    constexpr float ANGLE_BETWEEN = 0.1f;
    const Vector3 side = glm::normalize(Vector3(-direction.y, direction.x, direction.z));
    bounceDatas = {DetectCollision(radius, startPosition, direction, REACH)};
    const float centreReach = bounceDatas.front().Distance - radius;
    for (int ray = 0; ray < SIDE_RAYS; ++ray) {
        const float angle = std::numbers::pi_v<float> + static_cast<float>(ray) * ANGLE_BETWEEN;
        const float ahead = -radius * std::sin(angle);
        const BounceData data = DetectCollision(ahead, startPosition + side * (radius * std::cos(angle)), direction, ahead + centreReach);
        if (data.Collided) bounceDatas.push_back(data);
    }
    // The one that was cut shortest meets something before all others.
    furthest = 0;
    float most = 0;
    for (std::size_t i = 1; i < bounceDatas.size(); ++i) {
        const float cut = std::abs(bounceDatas[i].OriginalDistance - bounceDatas[i].Distance);
        if (cut > most) most = cut, furthest = i;
    }
}

BounceData Bounce::DetectCollision(float oppositeDistance, Vector3 start, Vector3 direction, float distance) {
    constexpr float A_LITTLE = 0.01f;
    const std::uint32_t layers = 1u << ProjectSettings::Get().LayerIndex(INTERACTIVE_OBJECT_LAYER);
    BounceData data;
    data.StartPosition = Vector3(Vector2(start + glm::normalize(direction) * A_LITTLE), 0);
    data.Direction = Vector3(Vector2(direction), 0);
    data.OriginalDistance = data.Distance = distance;
    data.OppositeDistance = oppositeDistance;
    data.Hit = Physics2D::Get().Raycast(data.StartPosition, direction, distance, layers);
    data.Collided = bool(data.Hit);
    if (!data.Collided) return data;
    data.Distance = data.Hit.Distance;
    data.EndPosition = Vector3(data.Hit.Point, 0);
    data.Normal = data.Hit.Normal;
    return data;
}

bool Bounce::HasCollided() const {
    return std::ranges::any_of(bounceDatas, &BounceData::Collided);
}

void Bounce::CreateAimAssist(const Engine::RendererOptions& options) {
    if (!lineRenderer) {
        lineRenderer = &Object::Make("Aim Assist Line").Add<LineRenderer>();
        lineRenderer->startWidth = lineRenderer->endWidth = LINE_RENDERER_WIDTH;
        lineRenderer->Look = options.material;
        lineRenderer->sortingLayer = options.sortingLayer;
        lineRenderer->sortingOrder = options.sortingOrder;
    }
    const auto [start, end] = Way();
    lineRenderer->points = {start, end};
}

void Bounce::UpdateLineRenderer() {
    constexpr float PICTURES_A_UNIT = 2, ROUND = 10;
    textureOffset = std::fmod(textureOffset + OFFSET_SCROLL_SPEED * Loop::STEP, ROUND);
    Material& look = lineRenderer->Look.Own();
    look.TextureScale = {PICTURES_A_UNIT * BallDistance(), 1};
    look.TextureOffset = {textureOffset, 0};
}

void Bounce::Destroy() {
    if (lineRenderer) lineRenderer->Owner().Destroy();
}

// --- Its place at the launcher ---

void LauncherAimAssist::OnCreated() {
    radius = contactPointView->Radius * contactPointView->Owner().Transform.Scale().x;
}

void LauncherAimAssist::Active(bool active) {
    if (destroyed) return;
    IsActive = active;
    DestroyBounces();
    contactPointView->Owner().SetActive(active);
}

void LauncherAimAssist::GenerateAimAssist() {
    if (!IsActive) return;
    const Transform& transform = Owner().Transform;
    if (!bounce) bounce = std::make_shared<Bounce>(radius, transform.Position(), transform.Right());
    bounce->UpdateData(radius, transform.Position(), transform.Right());
    bounce->GenerateAimAssit(*rendererOptions);
    const bool collided = bounce->HasCollided();
    contactPointView->Owner().SetActive(collided);
    if (collided)
        contactPointView->Owner().Transform.SetPosition(bounce->BallPosition());
    else
        DestroyBounces();
}

void LauncherAimAssist::OnStep() {
    if (IsActive && bounce) bounce->UpdateLineRenderer();
}

void LauncherAimAssist::End() {
    Active(false);
    destroyed = true;
    Owner().SetActive(false);
}

}  // namespace Game::Dezod
