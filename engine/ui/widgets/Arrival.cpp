/*
 * Scales its element up to full size after a delay, and puts it back to full size when it stops
 * running.
 */
#include "engine/ui/widgets/Arrival.h"

#include "engine/ui/tween/Ease.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(Arrival)

void Arrival::OnRunningChanged() {
    time = 0;
    Show(Running() ? 0 : 1);
}

void Arrival::OnFrame() {
    if (time >= delay + seconds) return;
    time += Platform::Time::Delta();
    Show(std::clamp((time - delay) / seconds, 0.0f, 1.0f));
}

void Arrival::Show(float progress) {
    const float now = progress == 1 ? 1 : from + (1 - from) * Ease::BackOut(progress);
    Platform::Transform& transform = Owner().Transform;
    // Only the ratio is applied, so the element's own scale is kept: from 0.6 to 0.9 it grows by
    // 1.5.
    transform.SetLocalScale(transform.LocalScale() * (now / std::exchange(size, now)));
}

}  // namespace Engine
