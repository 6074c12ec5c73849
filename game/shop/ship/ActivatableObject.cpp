/*
 * Turns a click into OnActivation unless the object is locked, by its own use or by its layer. A
 * layer locks its objects together, and the manager finds a layer by name.
 */
#include "game/shop/ship/ActivatableObject.h"

#include <stdexcept>

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ActivatableObject)
REGISTER_COMPONENT(ActivatableLayerManager)

void ActivatableObject::OnClicked() {
    if (isLocked || isLayerLocked) return;
    // Locked before the event is raised, so that a handler can call Unlock at once and it holds.
    isLocked = lockWhenInUse;
    OnActivation.Raise();
}

void ActivatableLayer::SetLayerLocked(bool locked) const {
    for (const auto& activatable : activatables) activatable->SetLayerLock(locked);
}

void ActivatableLayerManager::OnCreated() {
    if (lockAllLayersOnAwake) LockAllLayers();
}

void ActivatableLayerManager::SetAllLayersLocked(bool locked) {
    for (const ActivatableLayer& layer : layers) layer.SetLayerLocked(locked);
}

const ActivatableLayer& ActivatableLayerManager::Layer(const std::string& name) const {
    for (const ActivatableLayer& layer : layers)
        if (layer.name == name) return layer;
    throw std::invalid_argument(Owner().Path() + " has no layer " + name);
}

}  // namespace Game
