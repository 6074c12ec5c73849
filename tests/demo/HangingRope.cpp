/*
 * Builds a rope of small bodies joined by springs between two objects, and draws it with the
 * LineRenderer that must be on the same object. OnCreated() makes the bodies and as many line
 * points; OnStep() copies the positions over and now and then gives the rope a breeze.
 */
#include "demo/HangingRope.h"

#include "platform/core/Random.h"
#include "platform/physics/SpringJoint.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace {

constexpr float TURNS_PER_UNIT = 5.5f;  // of the strands

// Each piece turns about the end of the last one, as the links of a chain do. The post can't turn, so there it is the other way round.
void Tie(Body& body, Body& last) {
    auto& spring = body.Owner().Add<SpringJoint>();
    spring.Spring = 200;
    spring.Damper = 1;
    // The anchor is the last piece's place as seen from this one: from x = 1 to x = 0 it is -1.
    if (!body.IsKinematic) spring.Anchor = last.Owner().Transform.Position() - body.Owner().Transform.Position();
    spring.ConnectedBody = &last;
}

}  // namespace

REGISTER_COMPONENT(HangingRope)

void HangingRope::OnCreated() {
    const Vector3 start = from->Transform.Position(), way = to->Transform.Position() - start;
    for (int i = 0; i < nodes; ++i) {
        // Runs from 0 at the first node to 1 at the last. Needs at least two nodes, since one
        // alone would divide by zero.
        const float part = static_cast<float>(i) / static_cast<float>(nodes - 1);
        Object& node = Object::Make("Node", &Owner());
        // The sag is a parabola: 0 at both ends, the full slack in the middle, and three quarters
        // of it at a quarter of the way.
        node.Transform.SetPosition(start + way * part - Vector3(0, slack * 4 * part * (1 - part), 0));
        auto& body = node.Add<Body>();
        // Both ends hold still and carry the rest.
        body.IsKinematic = i == 0 || i == nodes - 1;
        body.Mass = 0.3f;
        body.Drag = 0.4f;
        if (i > 0) Tie(body, *bodies.back());
        bodies.push_back(&body);
    }
    // The load hangs on the middle node: of 9 nodes, number 4 counted from 0.
    if (load) load->SetParent(&bodies[nodes / 2]->Owner(), KeepPose::Local);
    auto* line = Owner().Get<LineRenderer>();
    line->points.resize(nodes);
    // The texture repeats by the straight distance, without the sag: 4 units give 22 turns.
    line->Look.Own().TextureScale = {glm::length(way) * TURNS_PER_UNIT, 1};
}

void HangingRope::OnStep() {
    auto& points = Owner().Get<LineRenderer>()->points;
    // Points and bodies have the same number and order.
    for (std::size_t i = 0; i < points.size(); ++i) points[i] = bodies[i]->Owner().Transform.Position();
    untilBreeze -= Loop::STEP;
    if (untilBreeze > 0) return;
    untilBreeze = Random::Get().Range(1, 3);
    // Each free node gets its own push along z, to either side.
    for (Body* body : bodies)
        if (!body->IsKinematic) body->AddImpulse({0, 0, Random::Get().Range(-breeze, breeze)});
}
