#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/core/Single.h"
#include "platform/scene/Transform.h"

namespace Platform {

// There are fewer steps than drawn frames, so what moves by steps is drawn between its last two step poses. Code always reads the last.
class StepPoses : public Single<StepPoses> {
public:
    static constexpr float LONGEST_WAY = 1;  // a jump of more units than this is not smoothed

    void BeginStep();
    void BeforeWrite(Transform& transform);
    void Forget(Transform& transform);

    // Around drawing: shows the poses at `fraction` between the last two steps, and takes them back.
    void Apply(float fraction);
    void Restore();

private:
    struct Entry {
        Transform* Moved;
        Vector3 OldPosition;
        Quaternion OldRotation;
        long LastStep;
        Vector3 Position = {};
        Quaternion Rotation = {};
        bool Applied = false;
    };
    std::vector<Entry> entries;
};

}  // namespace Platform
