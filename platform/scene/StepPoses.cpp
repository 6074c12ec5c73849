/*
 * Remembers the pose that each transform moved by steps had before the latest step, and blends
 * between that and the present one for drawing. BeginStep stores the old poses, BeforeWrite adds
 * entries during the step, and Apply and Restore form a pair around drawing. A transform's
 * `smoothing` is its index in `entries`, or -1 without one.
 */
#include "platform/scene/StepPoses.h"

#include "platform/scene/Loop.h"

namespace Platform {

void StepPoses::BeginStep() {
    const long lastStep = Loop::Get().StepCount() - 1;
    for (std::size_t i = 0; i < entries.size();) {
        Entry& entry = entries[i];
        // At step count 8, an entry last written in step 6 goes, while one from step 7 stays.
        if (entry.LastStep < lastStep) {
            // Forget moves the last entry into this place, so `i` stays to look at that one next.
            Forget(*entry.Moved);
            continue;
        }
        entry.OldPosition = entry.Moved->position;
        entry.OldRotation = entry.Moved->rotation;
        ++i;
    }
}

void StepPoses::BeforeWrite(Transform& transform) {
    // A write outside the steps takes effect at once, without blending.
    if (!Loop::Get().InStep()) return Forget(transform);
    if (transform.smoothing < 0) {
        transform.smoothing = static_cast<int>(entries.size());
        // Runs before the new value is stored, so the pose kept here is still the old one.
        entries.push_back({&transform, transform.position, transform.rotation, 0});
    }
    entries[transform.smoothing].LastStep = Loop::Get().StepCount();
}

void StepPoses::Forget(Transform& transform) {
    if (transform.smoothing < 0) return;
    entries[transform.smoothing] = entries.back();
    // If the entry is itself the last, this writes its own index back; that is why -1 is set only
    // at the end.
    entries[transform.smoothing].Moved->smoothing = transform.smoothing;
    entries.pop_back();
    transform.smoothing = -1;
}

void StepPoses::Apply(float fraction) {
    for (Entry& entry : entries) {
        const Vector3 way = entry.Moved->position - entry.OldPosition;
        // Compares squares: a way of (1, 1, 0) gives 2, more than 1, and is drawn at its new place
        // without blending.
        entry.Applied = glm::dot(way, way) <= LONGEST_WAY * LONGEST_WAY;
        if (!entry.Applied) continue;
        entry.Position = entry.Moved->position;
        entry.Rotation = entry.Moved->rotation;
        entry.Moved->position = Maths::Lerp(entry.OldPosition, entry.Position, fraction);
        entry.Moved->rotation = Maths::NormalisedLerp(entry.OldRotation, entry.Rotation, fraction);
        entry.Moved->MarkStale();
    }
}

void StepPoses::Restore() {
    for (Entry& entry : entries) {
        // Entries that Apply skipped hold no pose of this drawing, so restoring them would
        // overwrite a right one.
        if (!entry.Applied) continue;
        entry.Applied = false;
        entry.Moved->position = entry.Position;
        entry.Moved->rotation = entry.Rotation;
        entry.Moved->MarkStale();
    }
}

}  // namespace Platform
