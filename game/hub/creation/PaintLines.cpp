#include "game/hub/creation/PaintLines.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(AbstractPaintLine)
REGISTER_COMPONENT(SolidPaintLine)
REGISTER_COMPONENT(SprayCanPaintLine)

void AbstractPaintLine::SetCurrentPosition(Vector3 position) {
    previousPosition = currentPosition;
    currentPosition = position;
    OnPositionChanged();
}

void AbstractPaintLine::SetPreviousAndCurrentPosition(Vector3 position) {
    previousPosition = currentPosition = position;
    OnPositionChanged();
}

// --- SolidPaintLine ---

namespace {

constexpr float FRONT = -0.2f, REAR = 0, MOVEABLE = -0.1f;  // z; what lies nearer than the last one follows the finger

// A tube between two equal outlines, closed in front and behind: whatever it is stretched to, it covers the way between.
std::shared_ptr<Platform::Mesh> Tip(int corners, float turned) {
    auto mesh = std::make_shared<Platform::Mesh>();
    for (const float z : {REAR, FRONT}) {
        mesh->Vertices.push_back({{0, 0, z}});
        for (int i = 0; i < corners; ++i) {
            const float angle = 2 * std::numbers::pi_v<float> * (static_cast<float>(i) + turned) / static_cast<float>(corners);
            mesh->Vertices.push_back({{0.5f * std::cos(angle), 0.5f * std::sin(angle), z}});
        }
    }
    const auto add = [&mesh](unsigned a, unsigned b, unsigned c) {  // seen from both sides
        for (const unsigned corner : {a, b, c, a, c, b}) mesh->Indices.push_back(corner);
    };
    const unsigned count = static_cast<unsigned>(corners), front = count + 1;
    for (unsigned i = 0; i < count; ++i) {
        const unsigned here = 1 + i, next = 1 + (i + 1) % count;
        add(0, here, next);
        add(front, front + here, front + next);
        add(here, next, front + here);
        add(next, front + next, front + here);
    }
    return mesh;
}

}  // namespace

void SolidPaintLine::SetBrush(const std::string& name) {
    static const std::map<std::string, std::shared_ptr<Platform::Mesh>> BRUSHES = {
        {"circle", Tip(24, 0)}, {"square", Tip(4, 0.5f)}, {"diamond", Tip(4, 0)}};
    tip = BRUSHES.at(name);
    Owner().Get<Platform::MeshRenderer>()->Geometry = std::make_shared<Platform::Mesh>(*tip);
    UpdateMesh();
}

void SolidPaintLine::SetScale(float newScale) {
    AbstractPaintLine::SetScale(newScale);
    Owner().Transform.SetLocalScale(Vector3(scale));
    UpdateMesh();
}

void SolidPaintLine::SetColor(Platform::Color colour) {
    Owner().Get<Platform::MeshRenderer>()->color = colour;
}

void SolidPaintLine::OnPositionChanged() {
    Platform::Transform& place = Owner().Transform;
    place.SetPosition({previousPosition.x, previousPosition.y, place.Position().z});
    UpdateMesh();
}

void SolidPaintLine::UpdateMesh() {
    const Platform::Vector2 way = Platform::Vector2(currentPosition - Owner().Transform.Position()) / scale;
    Platform::Mesh& mesh = Owner().Get<Platform::MeshRenderer>()->Geometry.Own();
    for (std::size_t i = 0; i < tip->Vertices.size(); ++i)
        if (const Vector3 rest = tip->Vertices[i].Position; rest.z < MOVEABLE) mesh.Vertices[i].Position = rest + Vector3(way, 0);
    mesh.Changed();
}

// --- SprayCanPaintLine ---

void SprayCanPaintLine::OnFrame() {
    for (const auto& dot : dots) dot->Owner().SetActive(false);
    owed += Platform::Time::Delta() * static_cast<float>(dotsPerSecond);
    const std::size_t count = static_cast<std::size_t>(owed);
    owed -= static_cast<float>(count);
    while (dots.size() < count) {
        Platform::Object& dot = sphere->Owner().Clone();
        dot.SetParent(&Owner(), Platform::KeepPose::Local);
        dots.emplace_back(dot.Get<Platform::MeshRenderer>());
    }
    for (std::size_t i = 0; i < count; ++i) PlaceDot(*dots[i]);
}

// Evenly over a disc round the finger.
void SprayCanPaintLine::PlaceDot(Platform::MeshRenderer& dot) {
    const float a = Platform::Random::Get().Value(), b = Platform::Random::Get().Value();
    const float far = std::max(a, b), radius = scale * far;
    const float angle = far > 0 ? 2 * std::numbers::pi_v<float> * std::min(a, b) / far : 0;
    dot.color = currentColor;
    dot.Owner().SetActive(true);
    dot.Owner().Transform.SetPosition(
        {currentPosition.x + radius * std::cos(angle), currentPosition.y + radius * std::sin(angle), Owner().Transform.Position().z});
}

}  // namespace Game
