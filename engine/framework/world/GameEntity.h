#pragma once

#include <functional>
#include <vector>

#include "engine/framework/events/EventDispatcher.h"

namespace Engine {

// Base of the scene objects that take part in a world. Entities form a tree of their own, apart from the scene's, through which updates
// and bubble events travel.
class GameEntity : public AbstractBubbleEventDispatcherBehaviour {
public:
    Platform::Ref<GameEntity> Parent;

    // Neither duplicates nor a previous parent are looked for.
    void AddChild(GameEntity& child);
    // Events stop at once; the child leaves the tree at this entity's next update, and the callback is told then. Never destroys it.
    void RemoveChild(GameEntity& child, Platform::Callback<void(GameEntity&)> detachedCallback = {});
    const std::vector<Platform::Ref<GameEntity>>& Children() const { return children; }

    void Initialise();
    void Deinitialise();
    void GameReset();
    void GameUpdate(float dt);
    void GameLateUpdate(float dt);
    void DebugDraw();
    // Ends the entity's scene object.
    void Destroy();

    // Each comes before the same call of the children.
    virtual void OnInitialise() {}
    virtual void OnDeinitialise() {}
    virtual void OnReset() {}
    virtual void OnGameUpdate(float) {}
    virtual void OnGameLateUpdate(float) {}
    virtual void OnDebugDraw() {}

    virtual void EntityCollisionEnter(const Platform::Collision&) {}
    virtual void EntityCollisionStay(const Platform::Collision&) {}
    virtual void EntityCollisionExit(const Platform::Collision&) {}
    virtual void EntityTriggerEnter(Platform::Collider&) {}
    virtual void EntityTriggerStay(Platform::Collider&) {}
    virtual void EntityTriggerExit(Platform::Collider&) {}

    void OnCollisionEnter(const Platform::Collision& collision) override { EntityCollisionEnter(collision); }
    void OnCollisionStay(const Platform::Collision& collision) override { EntityCollisionStay(collision); }
    void OnCollisionExit(const Platform::Collision& collision) override { EntityCollisionExit(collision); }
    void OnTriggerEnter(Platform::Collider& other) override { EntityTriggerEnter(other); }
    void OnTriggerStay(Platform::Collider& other) override { EntityTriggerStay(other); }
    void OnTriggerExit(Platform::Collider& other) override { EntityTriggerExit(other); }

    COMPONENT(GameEntity, AbstractBubbleEventDispatcherBehaviour)

private:
    struct PendingRemoval {
        Platform::Ref<GameEntity> Child;
        Platform::Callback<void(GameEntity&)> Detached;
    };
    void CarryOutRemovals();
    void ForEachChild(const std::function<void(GameEntity&)>& visit);

    std::vector<Platform::Ref<GameEntity>> children;
    std::vector<PendingRemoval> childrenPendingRemoval;
};

}  // namespace Engine
