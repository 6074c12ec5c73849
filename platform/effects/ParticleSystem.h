#pragma once

#include <random>
#include <span>
#include <vector>

#include "platform/core/Curve.h"
#include "platform/render/Renderer.h"

namespace Platform {

// One particle. Its place is always told in the world.
struct Particle {
    std::uint32_t Number = 0;  // its name while it lives; 0: none
    Vector3 Position = {0, 0, 0}, Velocity = {0, 0, 0};
    Platform::Color StartColor, Color;  // Color is shown, times what the system does over a life
    float Size = 1;
    float Rotation = 0, Spin = 0;  // degrees about the axis, and how many more each second
    Vector3 Axis = {0, 0, 1};      // as the camera sees it: z points away from the viewer
    float Age = 0, Life = 1;       // seconds
    bool Led = false;              // by code, which has moved it: its own speed counts no more
};

// Sparks, dust, splashes, drifting lights: many small pictures that turn to the camera. They begin at the object and fly along its up
// axis. Once hidden, they are gone.
class ParticleSystem : public Renderer {
public:
    // When
    bool automatic = true;  // plays by itself whenever it is shown
    bool looping = true;
    bool warm = false;              // begins as if a round had passed
    float delay = 0, duration = 5;  // seconds before the first round, and of each
    float rate = 10;                // a second
    int burst = 0;                  // at once, as each round begins
    int maximum = 1000;             // alive at one time

    // Where
    bool local = false;       // they travel with the object
    Vector3 box = {0, 0, 0};  // sides of the box round the object in which they appear
    float behind = 0;         // units further from the viewer: a glow lies behind a whole body, not through it. Below 0: before it
    float spread = 20;        // degrees from the up axis; 180: in all directions

    // How each one begins: by chance between two values
    Vector2 life = {1, 1};   // seconds
    Vector2 speed = {1, 1};  // units a second
    Vector2 size = {0.2f, 0.2f};
    Vector2 turn = {0, 0}, spin = {0, 0};  // degrees, and degrees a second
    std::vector<Color> colors;             // one of these

    // How it goes on
    float gravity = 0;                 // downward, units a second faster each second
    float drag = 0;                    // the part of its speed that it loses in a second
    float stretch = 0;                 // makes it longer along its way, by what it flies in so many seconds
    Curve sizeOverLife;                // a factor, from 0 to 1 of its life
    std::vector<Color> colorOverLife;  // factors, evenly spaced

    void Play();  // begins a round; those that fly go on
    void Stop();  // no new ones
    void Clear();
    void Emit(int count);
    bool Playing() const { return playing; }
    int Count() const { return static_cast<int>(particles.size()); }

    // Fills the buffer with those alive, as far as it reaches, and tells how many they are. The rest of it is emptied.
    int Read(std::span<Particle> buffer) const;
    // Takes over position, colours, rotation and axis. What has died meanwhile stays dead.
    void Write(std::span<const Particle> buffer);

    void Collect(const Camera& camera, std::vector<DrawItem>& items) override;
    Bounds WorldBounds() const override;
    void OnRunningChanged() override;
    void OnLate() override;

    COMPONENT(ParticleSystem, Renderer, automatic, looping, warm, delay, duration, rate, burst, maximum, local, box, behind, spread, life,
              speed, size, turn, spin, colors, gravity, drag, stretch, sizeOverLife, colorOverLife, Play, Stop, Clear)

private:
    void GoOn(float seconds);
    void Move(float seconds);
    void EmitDue(float seconds);
    Particle Make();
    float Between(Vector2 ends);
    Matrix4 Pose() const;
    Matrix4 Carried() const;
    void Carry();
    float SizeOf(const Particle& particle) const;
    Color ColorOf(const Particle& particle) const;

    std::vector<Particle> particles;  // by number
    std::uint32_t lastNumber = 0;
    bool playing = false;
    bool roundBegun = false;
    float clock = 0, owed = 0;  // seconds in this round, and particles not yet sent out
    Matrix4 pose = Matrix4(1);  // of the object, when the particles were last placed
    std::minstd_rand chance;    // its own: looks must not change what the game draws
    Mesh mesh;
};

}  // namespace Platform
