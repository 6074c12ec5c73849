/*
 * Carries calls down a tree of entities and keeps that tree linked. Each pass runs the entity's
 * own hook first and then the same call on its children, while adding a child also joins the two
 * event dispatchers. Removal has two halves: RemoveChild cuts the events and queues the child, and
 * GameUpdate later takes it out through CarryOutRemovals.
 */
#include "engine/framework/world/GameEntity.h"

#include <algorithm>

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(GameEntity)

void GameEntity::AddChild(GameEntity& child) {
    child.Parent = this;
    eventSystem.AddBubbleDownAction(child.eventSystem.AsTarget());
    child.eventSystem.SetBubbleUpAction(eventSystem.AsTarget());
    children.push_back(&child);
}

void GameEntity::RemoveChild(GameEntity& child, Platform::Callback<void(GameEntity&)> detachedCallback) {
    const auto same = [&](const PendingRemoval& pending) { return pending.Child == &child; };
    // A second request for a child already queued is dropped together with its callback.
    if (std::any_of(childrenPendingRemoval.begin(), childrenPendingRemoval.end(), same)) return;
    eventSystem.RemoveBubbleDownAction(child.eventSystem.AsTarget());
    child.eventSystem.SetBubbleUpAction({});
    childrenPendingRemoval.push_back({&child, std::move(detachedCallback)});
}

// By position: a callback may ask for further removals, which belong to this pass.
void GameEntity::CarryOutRemovals() {
    for (std::size_t i = 0; i < childrenPendingRemoval.size(); ++i) {
        // Copied, since a callback that queues another removal can make the vector reallocate.
        const PendingRemoval pending = childrenPendingRemoval[i];
        std::erase(children, pending.Child);
        if (!pending.Child) continue;
        pending.Child->Parent = nullptr;
        pending.Detached(*pending.Child);
    }
    childrenPendingRemoval.clear();
}

void GameEntity::ForEachChild(const std::function<void(GameEntity&)>& visit) {
    // Walks a copy, so a visit may add or remove children; one added meanwhile waits for the next
    // pass.
    for (const auto& child : std::vector(children))
        if (child) visit(*child);
}

void GameEntity::Initialise() {
    OnInitialise();
    ForEachChild([](GameEntity& child) { child.Initialise(); });
}

void GameEntity::Deinitialise() {
    OnDeinitialise();
    ForEachChild([](GameEntity& child) { child.Deinitialise(); });
    children.clear();
    Parent = nullptr;
}

void GameEntity::GameReset() {
    OnReset();
    ForEachChild([](GameEntity& child) { child.GameReset(); });
}

void GameEntity::GameUpdate(float dt) {
    OnGameUpdate(dt);
    // Before the children's turn: a child removed in OnGameUpdate gets no further update from
    // here, while one removed during the children's updates stays until the next.
    CarryOutRemovals();
    ForEachChild([dt](GameEntity& child) { child.GameUpdate(dt); });
}

void GameEntity::GameLateUpdate(float dt) {
    OnGameLateUpdate(dt);
    ForEachChild([dt](GameEntity& child) { child.GameLateUpdate(dt); });
}

void GameEntity::DebugDraw() {
    OnDebugDraw();
    ForEachChild([](GameEntity& child) { child.DebugDraw(); });
}

void GameEntity::Destroy() {
    if (Parent) Parent->RemoveChild(*this);
    Owner().Destroy();
}

}  // namespace Engine
