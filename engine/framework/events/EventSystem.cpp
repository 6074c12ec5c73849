#include "engine/framework/events/EventSystem.h"

namespace Engine {

void BubbleEventSystem::HandleEvent(BubbleEvent& event) {
    AbstractEventSystem::HandleEvent(event);
    if (!event.KeepBubbling) return;
    if (event.BubbleUp) return bubbleUpAction(event);
    // Listeners may activate and deactivate children: the walk keeps to those that were there, and skips those that have left.
    for (const Target& action : std::vector(bubbleDownActions))
        if (std::find(bubbleDownActions.begin(), bubbleDownActions.end(), action) != bubbleDownActions.end()) action(event);
}

void BubbleEventSystem::RemoveBubbleDownAction(const Target& action) {
    const auto found = std::find(bubbleDownActions.begin(), bubbleDownActions.end(), action);
    if (found != bubbleDownActions.end()) bubbleDownActions.erase(found);
}

GlobalEventSystem& GlobalEventSystem::Get() {
    static GlobalEventSystem system;
    return system;
}

}  // namespace Engine
