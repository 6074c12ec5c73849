// Particles, lines and trails: what code reads and writes, and what appears.
#include "platform/effects/LineRenderer.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/effects/TrailRenderer.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Object.h"
#include "support/DrawnWorld.h"

using namespace Platform;

namespace {

// Offers a particle system without random speed, size or life, and a probe that reads single
// pixels of the drawn screen, so that tests can compare with exact places and counts.
class EffectsTest : public DrawnWorld {
protected:
    // Stands still and lives long, unless a test says otherwise.
    static ParticleSystem& MakeSystem(int burst) {
        Object& object = Object::Make("particles");
        // The object sleeps while the fields are set, so that they are all in place when it is
        // activated.
        object.SetActive(false);
        auto& system = object.Add<ParticleSystem>();
        system.rate = 0;
        system.burst = burst;
        system.looping = false;
        system.duration = 1;
        system.life = {100, 100};
        system.speed = {0, 0};
        system.size = {1, 1};
        object.SetActive(true);
        return system;
    }
    // The red part of what is drawn at a place in units, seen from the middle.
    static int Seen(float x, float y) {
        const Pixels pixels = Graphics::Get().ReadScreen();
        // Ten pixels make a unit and the middle is at column 80, row 45: the place (3, 0) is
        // column 110 in row 45. Nothing clamps the result, so a place must lie on the screen.
        return pixels.Bytes[(std::size_t(45 + y * 10) * pixels.Width + std::size_t(80 + x * 10)) * 4];
    }
};

TEST_F(EffectsTest, ParticlesComeAtTheirRateAtAnyFrameRate) {
    for (const int frames : {7, 60, 240}) {
        ParticleSystem& system = MakeSystem(3);
        system.rate = 50;
        // The same 0.7 seconds are cut into 7, 60 or 240 frames. At a rate of 50 they bring 35
        // particles on top of the burst of 3, however long a frame is.
        for (int i = 0; i < frames; ++i) Frames(1, 0.7 / frames);
        EXPECT_NEAR(system.Count(), 3 + 35, 1) << frames;
        // Another second passes the duration of 1, so the rate stops at 50 particles although 1.7
        // seconds have gone by.
        Frames(10, 0.1);
        EXPECT_NEAR(system.Count(), 3 + 50, 1) << frames;
        EXPECT_FALSE(system.Playing());
        system.Play();
        Frames(1, 0.01);
        // Play brings a second burst of 3, which makes 56; the 0.01 seconds add half a particle at
        // most, within the tolerance.
        EXPECT_NEAR(system.Count(), 6 + 50, 1);  // those of the first round fly on
        // Without this limit the second round would end at 106.
        system.maximum = 60;
        Frames(10, 0.1);
        EXPECT_EQ(system.Count(), 60);
        system.Owner().SetActive(false);
        EXPECT_EQ(system.Count(), 0);
    }
}

TEST_F(EffectsTest, ParticlesFlyAlongTheObjectsUpAxisAndFall) {
    ParticleSystem& system = MakeSystem(0);
    // A quarter turn about z points the up axis to -x, while gravity goes on pulling along the
    // world's y. After one second x is -2 * 1 and y is -10 * 1 / 2 = -5.
    system.Owner().Transform.SetEuler({0, 0, 90});
    system.spread = 0;
    system.speed = {2, 2};
    system.gravity = 10;
    system.Emit(1);
    Frames(100, 0.01);
    Particle particle;
    ASSERT_EQ(system.Read({&particle, 1}), 1);
    EXPECT_NEAR(particle.Position.x, -2, 0.05f);
    EXPECT_NEAR(particle.Position.y, -5, 0.1f);
}

// As the orbs do on their way to the counter: the whole buffer is written back, also what has died.
TEST_F(EffectsTest, WrittenParticlesStayWhereCodePutsThemAndNoneComesBack) {
    ParticleSystem& system = MakeSystem(4);
    system.speed = {3, 3};
    system.life = {0.3f, 0.3f};
    Frames(1, 0.1);
    system.life = {100, 100};
    system.Emit(2);
    std::vector<Particle> buffer(10);
    ASSERT_EQ(system.Read(buffer), 6);
    // After 0.4 seconds the four with a life of 0.3 are dead and the two late ones live on. The
    // buffer still holds all six as they were, and four entries that were never filled.
    Frames(4, 0.1);
    ASSERT_EQ(system.Count(), 2);

    for (Particle& particle : buffer) particle.Position = {7, 1, 0};
    // Entry 5 is the last of the six that were read. Its colour has to turn up at index 1 later,
    // so the place in the buffer can't be what ties an entry to its particle.
    buffer[5].Color = {1, 0, 0, 1};
    system.Write(buffer);
    // Both had a speed of 3, which would carry them 1.5 units in this time; once written, they
    // have to stay.
    Frames(5, 0.1);
    ASSERT_EQ(system.Read(buffer), 2);
    EXPECT_EQ(buffer[0].Position, Vector3(7, 1, 0));
    EXPECT_EQ(buffer[1].Position, Vector3(7, 1, 0));
    EXPECT_TRUE(buffer[1].Color == (Color{1, 0, 0, 1}));
    EXPECT_EQ(buffer[2].Number, 0u);  // no old copy is left that could move a living one
}

TEST_F(EffectsTest, LocalParticlesTravelWithTheirObject) {
    ParticleSystem &local = MakeSystem(0), &free = MakeSystem(0);
    local.local = true;
    for (ParticleSystem* system : {&local, &free}) {
        // Both are sent out at the same place, and then their objects move. Only the local
        // particle may come along.
        system->Owner().Transform.SetPosition({0, 0, 0.5f});
        system->Emit(1);
        system->Owner().Transform.SetPosition({3, 0, 0});
    }
    Frames(1);
    Particle particle;
    local.Read({&particle, 1});
    EXPECT_EQ(particle.Position, Vector3(3, 0, 0)) << "from where it was sent out";
    free.Read({&particle, 1});
    EXPECT_EQ(particle.Position, Vector3(0, 0, 0.5f));
    EXPECT_GT(Seen(3, 0), 200);
    EXPECT_GT(Seen(0, 0), 200);
    // Halfway between the two particles, each one unit wide, nothing may be drawn.
    EXPECT_LT(Seen(1.5f, 0), 10);

    local.Read({&particle, 1});
    particle.Position = {-5, 2, 0};
    local.Write({&particle, 1});
    // Moving the object after the write shows that a written particle keeps its place in the world
    // even in a local system.
    local.Owner().Transform.SetPosition({0, -3, 0});
    Frames(1);
    local.Read({&particle, 1});
    EXPECT_EQ(particle.Position, Vector3(-5, 2, 0)) << "code leads it now";
}

TEST_F(EffectsTest, LinesBendAndRepeatTheirPicture) {
    auto& line = Object::Make("line").Add<LineRenderer>();
    line.Owner().Transform.SetPosition({5, 5, 5});  // its points are in the world
    line.points = {{-6, -2, 0}, {0, -2, 0}, {0, 4, 0}};
    line.startWidth = line.endWidth = 1;
    const auto look = std::make_shared<Material>(Material::Kind::Sprite);
    look->MainTexture = std::make_shared<Texture>(Pixels{2, 1, {255, 0, 0, 255, 0, 0, 0, 255}});
    look->MainTexture->Smooth = false;
    // The picture is repeated six times over the whole length of 6 + 6 = 12 units, so each repeat
    // takes two. The place (0, 0.5) lies 8.5 units along, in a red unit, and (0.3, 1.5) lies 9.5
    // along, in a black one.
    look->TextureScale = {6, 1};  // one red and one black unit
    line.Look = look;
    Frames(1);
    for (const auto& [x, y, red] : {std::tuple{-5.5f, -2.0f, true},
                                    {-4.5f, -2.0f, false},
                                    {-3.5f, -2.3f, true},
                                    {0.0f, 0.5f, true},
                                    {0.3f, 1.5f, false},
                                    {-3.5f, -1.0f, false},
                                    {0.9f, 0.5f, false}})
        EXPECT_EQ(Seen(x, y) > 200, red) << x << ", " << y;

    // The line almost reverses at the origin. The join may neither thin out the line before the
    // corner nor shoot out beyond it, which the two places below check.
    line.points = {{-6, 0, 0}, {0, 0, 0}, {-6, -0.5f, 0}};
    line.Look.Own().TextureScale = {0.1f, 1};  // red alone
    Frames(1);
    EXPECT_GT(Seen(-0.4f, 0.4f), 200) << "as wide as elsewhere where it turns back";
    EXPECT_LT(Seen(0.4f, 0), 10);

    line.points = {{-6, -2, 0}, {0, -2, 0}, {0, 4, 0}};
    line.Look.Own().TextureScale = {6, 1};
    // Whole repeats change nothing, so the half that remains swaps red and black. A float of this
    // size moves in steps of 0.25, too coarse to have the texture coordinates simply added to it.
    line.Look.Own().TextureOffset = {4000000.5f, 0};  // after hours of running
    Frames(1);
    EXPECT_LT(Seen(-5.5f, -2), 10);
    EXPECT_GT(Seen(-4.5f, -2), 200);
}

TEST_F(EffectsTest, TrailsFollowAndFade) {
    auto& trail = Object::Make("ball").Add<TrailRenderer>();
    trail.time = 0.5f;
    trail.startWidth = trail.endWidth = 1;
    // The ball covers 0.1 units in 0.02 seconds, 5 a second, and ends at x = 4. A trail of half a
    // second reaches back 2.5 units to 1.5: 3.5 is bright, 2.5 is fainter and 1 is already empty.
    for (int i = 0; i <= 40; ++i) {
        trail.Owner().Transform.SetPosition({i * 0.1f, 0, 0});
        Frames(1, 0.02);
    }
    EXPECT_GT(Seen(3.5f, 0), 150);
    EXPECT_GT(Seen(3.5f, 0), Seen(2.5f, 0) + 20);
    EXPECT_LT(Seen(1, 0), 10);
    trail.Clear();
    Frames(1, 0.02);
    EXPECT_LT(Seen(3, 0), 10);
}

}  // namespace
