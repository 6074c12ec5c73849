// What 40 walking people cost in a frame, beside the bare arithmetic on plain arrays: two clips sampled, blended and chained along the
// bones.
#include <benchmark/benchmark.h>

#include <filesystem>
#include <glm/gtc/matrix_transform.hpp>

#include "platform/animation/Animator.h"
#include "platform/animation/Skeleton.h"
#include "platform/app/Runtime.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "support/Folders.h"

using namespace Platform;

namespace {

// Both benchmarks use this number, so that their times can be compared directly.
constexpr int PEOPLE = 40;
constexpr const char* MODEL = "Characters/Avatars/Male_Avatar/Body";

RuntimeSettings Nothing() {
    return {{std::filesystem::path(TestsFolder() + "/../assets")}, std::filesystem::temp_directory_path()};
}

void FrameOf40People(benchmark::State& state) {
    Runtime runtime(Nothing());
    const auto model = Resources::Get().Load<Template>(MODEL);
    std::vector<Skeleton*> skeletons;
    for (int i = 0; i < PEOPLE; ++i) {
        Object& person = model->Instantiate();
        skeletons.push_back(person.Get<Skeleton>());
        auto& animator = *person.Get<Animator>();
        animator.SetTrigger("GameStartTrigger");
        // The first gets 1 and the last 1 + 39 * 0.08 = 4.12, so no two people have the same
        // speed.
        animator.Set("SpeedX", 1 + i * 0.08f);  // between walking and running
    }
    // These frames run before the timed loop, so the start that the trigger sets off isn't
    // measured with the walking.
    for (int i = 0; i < 60; ++i) runtime.Frame();
    for (auto _ : state) {
        runtime.Frame();
        for (const Skeleton* skeleton : skeletons) benchmark::DoNotOptimize(skeleton->Matrices().data());  // as drawing asks for them
    }
}
BENCHMARK(FrameOf40People)->Unit(benchmark::kMicrosecond);

void BareArithmeticFor40People(benchmark::State& state) {
    // The bone count comes from the real model. The runtime lives only in this block and is gone
    // before the timing starts.
    std::size_t bones = 0;
    {
        Runtime runtime(Nothing());
        bones = Resources::Get().Load<Template>(MODEL)->Root().GetBelow<Skeleton>()->bones.size();
    }
    constexpr int KEYS = 30;
    struct Pose {
        Vector3 Position{0, 0.1f, 0};
        Quaternion Rotation = Maths::FromEuler({3, 2, 1});
    };
    // A bone's keys lie side by side: key k of bone b is at b * KEYS + k. Both clips hold the same
    // pose throughout, since only the amount of arithmetic matters here.
    const std::vector<Pose> walk(bones * KEYS), run(bones * KEYS);
    std::vector<Matrix4> world(bones * PEOPLE);
    float time = 0;
    const auto sample = [&](const std::vector<Pose>& clip, std::size_t bone) {
        // A time of 0.5 gives place 14.5: keys 14 and 15, mixed half and half. The key after
        // `place` is read too, so time must stay below 1.
        const float place = time * (KEYS - 1);
        const Pose &a = clip[bone * KEYS + static_cast<int>(place)], &b = clip[bone * KEYS + static_cast<int>(place) + 1];
        const float part = place - std::floor(place);
        return Pose{glm::mix(a.Position, b.Position, part), glm::normalize(glm::lerp(a.Rotation, b.Rotation, part))};
    };
    for (auto _ : state) {
        // Starts again once past 0.9. The highest time is thus about 0.917, place 26.6, and the
        // last key read is 27 of 0 to 29.
        time = time > 0.9f ? 0 : time + 1.0f / 60;
        for (int person = 0; person < PEOPLE; ++person)
            for (std::size_t bone = 0; bone < bones; ++bone) {
                const Pose a = sample(walk, bone), b = sample(run, bone);
                const Matrix4 local = glm::translate(Matrix4(1), glm::mix(a.Position, b.Position, 0.3f)) *
                                      glm::mat4_cast(glm::normalize(glm::lerp(a.Rotation, b.Rotation, 0.3f)));
                // Each bone hangs on the one before it, whose matrix is already finished. Bone 0
                // takes its local matrix alone; own[-1] would be the last bone of the previous
                // person, or lie before the array.
                Matrix4* own = &world[person * bones + bone];
                *own = bone ? own[-1] * local : local;
            }
        benchmark::DoNotOptimize(world.data());
        benchmark::ClobberMemory();
    }
}
BENCHMARK(BareArithmeticFor40People)->Unit(benchmark::kMicrosecond);

}  // namespace
