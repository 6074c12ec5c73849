/*
 * Keeps the running flag in line with the component's own switch, its object's visibility and its
 * end, and reports each change once through OnRunningChanged. Destroy takes the component out of
 * its object at once. Freeing is left to Scenes, which gets it through goneComponents.
 */
#include "platform/scene/Component.h"

#include "platform/core/Log.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Platform {

Component::~Component() = default;

void Component::SetEnabled(bool value) {
    enabled = value;
    RefreshRunning();
}

void Component::RefreshRunning() {
    const bool now = enabled && owner && owner->Shown() && !IsGone();
    if (now == running) return;
    running = now;
    OnRunningChanged();
}

void Component::Destroy() {
    if (IsGone()) return;
    if (owner->rect == this) return Log::Warning("The rectangle of " + owner->Path() + " ends only with its object.");
    std::erase(owner->components, this);
    // RefreshRunning reads IsGone(), so the mark comes first; a running component then learns
    // through OnRunningChanged that it stops.
    MarkGone();
    RefreshRunning();
    if (hasRoutines) Routines::Get().StopOf(*this);
    Scenes::Get().goneComponents.push_back(this);
}

RoutineHandle Component::StartRoutine(std::function<Routine()> make) {
    if (IsGone() || !owner->Shown()) {
        Log::Warning("No routine starts on " + owner->Path() + ": it is hidden.");
        return {};
    }
    hasRoutines = true;
    return Routines::Get().Start(*this, std::move(make));
}

}  // namespace Platform
