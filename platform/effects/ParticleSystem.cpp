/*
 * Simulates particles and draws them as one mesh of quads, built anew for each camera. OnLate
 * carries local particles along with the object, moves them, drops the dead and emits what is due.
 * Positions are kept in the world, and pose tells where the object stood when they were last
 * placed; drawing and bounds add the way since then without storing it. New particles go to the
 * end with rising numbers, an order that the search in Write relies on.
 */
#include "platform/effects/ParticleSystem.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>
#include <glm/gtc/matrix_transform.hpp>

#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

// The least length of a round. With a length of 0, a looping round would use up no time and the
// loop in EmitDue would never end.
constexpr float SHORTEST_ROUND = Loop::STEP;

// The colour at a part of the way, 0 to 1, through evenly spaced ones.
Color Along(const std::vector<Color>& colors, float part) {
    if (colors.empty()) return {};
    // With three colours and a part of 0.75, place is 1.5, halfway between the second and the
    // third. At 1 both indexes stop at the last colour.
    const float place = part * static_cast<float>(colors.size() - 1);
    const auto first = std::min(static_cast<std::size_t>(place), colors.size() - 1);
    return Maths::Lerp(colors[first], colors[std::min(first + 1, colors.size() - 1)], place - static_cast<float>(first));
}

// `way` is what the object has moved since the particles were placed.
Vector3 PlaceOf(const Particle& particle, const Matrix4& way) {
    // One that is led by code stays where the code has put it and doesn't follow the object.
    return particle.Led ? particle.Position : Vector3(way * Vector4(particle.Position, 1));
}

}  // namespace

REGISTER_COMPONENT(ParticleSystem)

// --- Playing ---

void ParticleSystem::Play() {
    playing = true;
    roundBegun = false;
    // Below 0 the clock counts the delay; the round begins at 0.
    clock = -delay;
    owed = 0;
}

void ParticleSystem::Stop() {
    playing = false;
}

void ParticleSystem::Clear() {
    particles.clear();
}

void ParticleSystem::OnRunningChanged() {
    Renderer::OnRunningChanged();
    if (!Running()) {
        Stop();
        Clear();
    } else if (automatic) {
        Play();
        // Goes in small steps, because particles sent out within one step all begin with age 0 at
        // the same moment.
        for (float passed = 0; warm && passed < duration; passed += 0.1f) GoOn(0.1f);
    }
}

void ParticleSystem::OnLate() {
    // Comes before the step, so that local particles move on from where the object has taken them.
    Carry();
    GoOn(Time::Delta());
}

void ParticleSystem::GoOn(float seconds) {
    // Moves before emitting, so that new particles take their first step only in the next call.
    Move(seconds);
    if (playing) EmitDue(seconds);
}

void ParticleSystem::Move(float seconds) {
    // Decay by a power slows equally however the time is cut into steps: with a drag of 1, a
    // second leaves about 0.37 of the speed.
    const float kept = std::exp(-drag * seconds);
    for (Particle& particle : particles) {
        particle.Age += seconds;
        // One led by code only grows older here.
        if (particle.Led) continue;
        particle.Velocity.y -= gravity * seconds;
        particle.Velocity *= kept;
        particle.Position += particle.Velocity * seconds;
        particle.Rotation += particle.Spin * seconds;
    }
    // Keeps the others in order, as Write needs them sorted by number.
    std::erase_if(particles, [](const Particle& particle) { return particle.Age >= particle.Life; });
}

void ParticleSystem::EmitDue(float seconds) {
    const float round = std::max(duration, SHORTEST_ROUND);
    while (playing && seconds > 0) {
        // Cuts the time at the end of the delay and of each round, so one call can cross several.
        // In a looping round of 5 seconds with the clock at 4.9, a step of 0.3 uses 0.1 to finish
        // it and 0.2 for the next.
        const float part = std::min(seconds, clock < 0 ? -clock : round - clock);
        seconds -= part;
        clock += part;
        if (clock < 0) return;
        if (!roundBegun) Emit(burst);
        roundBegun = true;
        // Sends out whole particles and keeps the fraction: at a rate of 10, 0.25 seconds owe 2.5,
        // so two go out and 0.5 remains. What Emit leaves out at the maximum isn't made up later.
        owed += rate * part;
        Emit(static_cast<int>(owed));
        owed -= std::floor(owed);
        if (clock < round) continue;
        clock = 0;
        roundBegun = false;
        playing = looping;
    }
}

void ParticleSystem::Emit(int count) {
    // One pose serves all particles, so the older ones must be brought up to it before new ones
    // join. Otherwise the new ones would be carried along a way that they never went.
    Carry();
    while (count-- > 0 && Count() < maximum) particles.push_back(Make());
}

Particle ParticleSystem::Make() {
    const Transform& transform = Owner().Transform;
    // The y scale alone counts, for place, speed and size alike, so an uneven scale doesn't
    // distort the cloud.
    const float scale = std::abs(transform.Scale().y);
    // An even choice of height between cos(spread) and 1 spreads the directions evenly over that
    // cap of a sphere. At 180 degrees it runs from -1 to 1, the whole sphere. The max catches a
    // root of slightly less than 0 after rounding.
    const float height = Between({std::cos(glm::radians(spread)), 1}), across = std::sqrt(std::max(1 - height * height, 0.0f));
    const float angle = Between({0, glm::two_pi<float>()});
    const Vector3 place = Vector3(Between({-0.5f, 0.5f}), Between({-0.5f, 0.5f}), Between({-0.5f, 0.5f})) * box;

    Particle made;
    made.Number = ++lastNumber;
    made.Position = transform.Position() + transform.Rotation() * place * scale;
    made.Velocity = transform.Rotation() * Vector3(across * std::cos(angle), height, across * std::sin(angle)) * Between(speed) * scale;
    if (!colors.empty()) made.StartColor = made.Color = colors[chance() % colors.size()];
    made.Size = Between(size) * scale;
    made.Rotation = Between(turn);
    made.Spin = Between(spin);
    made.Life = Between(life);
    return made;
}

float ParticleSystem::Between(Vector2 ends) {
    // The smallest number of this generator is 1, so it is taken off first; the part then runs
    // from 0 to 1, both included.
    const float part = static_cast<float>(chance() - chance.min()) / static_cast<float>(chance.max() - chance.min());
    return glm::mix(ends.x, ends.y, part);
}

// --- Places ---

// Without the scale, which may be 0.
Matrix4 ParticleSystem::Pose() const {
    // Carried inverts this matrix, and a scale of 0 would leave it without an inverse.
    return glm::translate(Matrix4(1), Owner().Transform.Position()) * glm::mat4_cast(Owner().Transform.Rotation());
}

// What the object's way since then does to local particles. While drawing, the object stands between two steps.
Matrix4 ParticleSystem::Carried() const {
    // Takes the old pose away, then applies the present one: if the object went from x = 2 to x =
    // 5 without turning, a particle at x = 3 comes to 6.
    return local ? Pose() * glm::inverse(pose) : Matrix4(1);
}

void ParticleSystem::Carry() {
    if (local && !particles.empty())
        for (const Matrix4 way = Carried(); Particle & particle : particles) {
            particle.Position = PlaceOf(particle, way);
            // Only the turn applies to a velocity, not the shift.
            particle.Velocity = glm::mat3(way) * particle.Velocity;
        }
    // Set even with nothing to carry, so that the next particles start from the present pose.
    pose = Pose();
}

int ParticleSystem::Read(std::span<Particle> buffer) const {
    const std::size_t count = std::min(buffer.size(), particles.size());
    std::copy_n(particles.begin(), count, buffer.begin());
    std::fill(buffer.begin() + count, buffer.end(), Particle());
    return static_cast<int>(count);
}

void ParticleSystem::Write(std::span<const Particle> buffer) {
    for (const Particle& written : buffer) {
        // A binary search, as the particles are sorted by number. Numbers begin at 1, so the
        // emptied entries from Read, with number 0, match nothing.
        const auto found = std::lower_bound(particles.begin(), particles.end(), written.Number,
                                            [](const Particle& particle, std::uint32_t number) { return particle.Number < number; });
        if (found == particles.end() || found->Number != written.Number) continue;
        // Compares exactly: writing back the position that it still has, with another colour,
        // leaves it to its own flight. Once led, it stays so.
        found->Led = found->Led || found->Position != written.Position;
        found->Position = written.Position;
        found->StartColor = written.StartColor;
        found->Color = written.Color;
        found->Rotation = written.Rotation;
        found->Axis = written.Axis;
    }
}

Bounds ParticleSystem::WorldBounds() const {
    const Matrix4 way = Carried();
    const Vector3 self = Owner().Transform.Position();
    // Begins at the object itself, so the bounds have a place even without particles.
    Bounds bounds{self, self};
    for (const Particle& particle : particles) {
        const Vector3 place = PlaceOf(particle, way);
        // The corner of a square lies about 0.71 of its size from the middle, so the whole size
        // leaves room for every turn.
        const Vector3 reach(SizeOf(particle) + glm::length(particle.Velocity) * stretch);
        bounds.Min = glm::min(bounds.Min, place - reach);
        bounds.Max = glm::max(bounds.Max, place + reach);
    }
    return bounds;
}

// --- Looks ---

float ParticleSystem::SizeOf(const Particle& particle) const {
    return particle.Size * (sizeOverLife.Keys().empty() ? 1 : sizeOverLife.At(particle.Age / particle.Life));
}

Color ParticleSystem::ColorOf(const Particle& particle) const {
    return particle.Color * Along(colorOverLife, particle.Age / particle.Life);
}

void ParticleSystem::Collect(const Camera& camera, std::vector<DrawItem>& items) {
    if (particles.empty()) return;
    const Matrix4 way = Carried();
    const Quaternion view = camera.Owner().Transform.Rotation();
    // The camera looks along its positive z axis, so this points back at the viewer.
    const Vector3 towards = view * Vector3(0, 0, -1), eye = camera.Owner().Transform.Position();
    mesh.Vertices.clear();
    mesh.Indices.clear();
    for (const Particle& particle : particles) {
        Vector3 place = PlaceOf(particle, way);
        // Shifts along the line of sight, so the middle keeps its spot on the screen. In an
        // orthographic view these lines are all parallel.
        if (behind != 0) place += behind * (camera.orthographic ? -towards : glm::normalize(place - eye));
        const Quaternion rotation = view * glm::angleAxis(glm::radians(particle.Rotation), glm::normalize(particle.Axis));
        const float half = SizeOf(particle) / 2;
        Vector3 right = rotation * Vector3(half, 0, 0), up = rotation * Vector3(0, half, 0);
        const Vector3 across = glm::cross(particle.Velocity, towards);
        // Flight straight along the view has no direction on the screen, and its cross product,
        // near 0, couldn't be normalized. Such a particle keeps its plain turned square.
        if (stretch > 0 && glm::dot(across, across) > 1e-6f) {
            right = glm::normalize(across) * half;
            // The length of across is the speed as seen from the side. At 4 units a second, a
            // stretch of 0.5 adds 1 to each half, so 2 in all.
            up = glm::normalize(glm::cross(towards, across)) * (half + glm::length(across) * stretch / 2);
        }
        const Color color = ColorOf(particle);
        const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
        for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)})
            mesh.Vertices.push_back({place + right * (corner.x * 2 - 1) + up * (corner.y * 2 - 1), towards, corner, color});
        // Two triangles that share corners 0 and 2, counted from this particle's first vertex.
        for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) mesh.Indices.push_back(first + corner);
    }
    mesh.Changed();
    DrawItem item = MakeItem(mesh, Look ? *Look.Shared() : Material::Default(Material::Kind::Particle));
    // The vertices already lie in the world.
    item.World = Matrix4(1);
    items.push_back(item);
}

}  // namespace Platform
