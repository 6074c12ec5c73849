/*
 * Ties an object to one walker in the Detour crowd of a surface. GoTo only notes the goal; Prepare
 * hands it to the crowd, and Walk copies the walker's place back to the object and notices the
 * arrival. knownPose tells the agent's own moves from those of others. place means something only
 * while surface is set, and so does sent, which Leave clears.
 */
#include "platform/navigation/NavigationAgent.h"

#include "platform/navigation/Navigation.h"
#include "platform/navigation/WalkSurface.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(NavigationAgent)

namespace {

constexpr float ARRIVED = 0.05f;  // units from the goal
constexpr float TURN_RATE = 10;   // share of the turn that is left, per second

dtCrowdAgentParams Parameters(const NavigationAgent& agent) {
    dtCrowdAgentParams parameters{};
    parameters.radius = agent.Radius;
    parameters.height = 2;
    parameters.maxSpeed = agent.Speed;
    parameters.maxAcceleration = agent.Speed * 5;
    parameters.collisionQueryRange = agent.Radius * 12;
    parameters.pathOptimizationRange = agent.Radius * 30;
    parameters.updateFlags = DT_CROWD_ANTICIPATE_TURNS | DT_CROWD_OBSTACLE_AVOIDANCE | DT_CROWD_OPTIMIZE_VIS | DT_CROWD_OPTIMIZE_TOPO;
    return parameters;
}

}  // namespace

void NavigationAgent::OnRunningChanged() {
    if (Running())
        Navigation::Get().Add(*this);
    else
        Navigation::Get().Remove(*this);
}

void NavigationAgent::GoTo(Vector3 position) {
    goal = position;
    // Makes the next Prepare ask for a path, even if the goal is the same as before.
    sent = false;
}

void NavigationAgent::Stop() {
    goal.reset();
    if (surface) surface->Crowd.resetMoveTarget(place);
}

bool NavigationAgent::HasPath() const {
    return goal && sent;
}

Vector3 NavigationAgent::Velocity() const {
    // Also guards the pointer below: a path exists only with a surface.
    if (!HasPath()) return Vector3(0);
    const float* velocity = surface->Crowd.getAgent(place)->vel;
    return {velocity[0], velocity[1], velocity[2]};
}

Vector3 NavigationAgent::DesiredVelocity() const {
    if (!HasPath()) return Vector3(0);
    const float* velocity = surface->Crowd.getAgent(place)->dvel;
    return {velocity[0], velocity[1], velocity[2]};
}

// --- On the surface ---

void NavigationAgent::Join() {
    const Vector3 position = Owner().Transform.Position();
    surface = Navigation::Get().SurfaceAt(position);
    if (!surface) return;
    const dtCrowdAgentParams parameters = Parameters(*this);
    place = surface->Crowd.addAgent(&position.x, &parameters);
    // The crowd answers with a negative place when it is full. The agent then counts as having no
    // surface.
    if (place < 0) surface = nullptr;
}

void NavigationAgent::Leave() {
    if (surface) surface->Crowd.removeAgent(place);
    surface = nullptr;
    place = -1;
    sent = false;
}

void NavigationAgent::Prepare() {
    // Somebody else has moved it.
    if (const std::uint32_t pose = Owner().Transform.Version(); pose != knownPose) {
        // Walk notes the agent's own moves, so a difference means that somebody else moved the
        // object. Leave clears sent but keeps the goal, which is therefore sent again from the new
        // place.
        knownPose = pose;
        Leave();
        Join();
    }
    // Off the surface the goal is given up, not saved for later.
    if (!surface) return Stop();
    const dtCrowdAgentParams parameters = Parameters(*this);
    surface->Crowd.updateAgentParameters(place, &parameters);
    if (!goal || sent) return;
    // Searches up to 100 units to each side, so a goal beside the surface becomes the nearest spot
    // on it.
    const WalkSurface::Spot spot = surface->NearestTo(*goal, Vector3(100));
    sent = spot.Polygon && surface->Crowd.requestMoveTarget(place, spot.Polygon, &spot.Position.x);
    // Without a spot, or when the crowd refuses, the goal is dropped, so the request is not
    // repeated each frame.
    if (!sent) Stop();
}

void NavigationAgent::Walk(float seconds) {
    if (!surface) return;
    Transform& transform = Owner().Transform;
    dtCrowdAgent& walker = *surface->Crowd.getEditableAgent(place);
    if (!HasPath()) {
        // The others may have pushed it. Who stands still stays where it is.
        const Vector3 position = transform.Position();
        // The object's place is written back over the walker's, the reverse of what happens on a
        // path.
        std::copy_n(&position.x, 3, walker.npos);
        std::fill_n(walker.vel, 3, 0.0f);
        return;
    }
    transform.SetPosition({walker.npos[0], walker.npos[1] - WalkSurface::HEIGHT_STEP, walker.npos[2]});
    // Height is left out so that the object stays upright on slopes.
    const Vector3 way(walker.vel[0], 0, walker.vel[2]);
    // Hardly any movement gives no direction to face. At 0.02 seconds a frame the object makes a
    // fifth of the remaining turn.
    if (TurnsObject && glm::length(way) > 0.01f)
        transform.SetRotation(Maths::Slerp(transform.Rotation(), Maths::LookRotation(way), TURN_RATE * seconds));
    // Has to follow both changes above, or the next Prepare would take them for somebody else's
    // and join again.
    knownPose = transform.Version();

    const bool failed = walker.targetState == DT_CROWDAGENT_TARGET_FAILED;
    // Measured without height and to the spot the crowd was given, not to goal, so a goal beside
    // the surface can be reached too.
    const bool arrived = walker.targetState == DT_CROWDAGENT_TARGET_VALID && dtVdist2D(walker.npos, walker.corridor.getTarget()) < ARRIVED;
    if (failed || arrived) Stop();
}

}  // namespace Platform
