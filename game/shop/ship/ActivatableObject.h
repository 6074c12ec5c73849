#pragma once

#include <string>
#include <vector>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Can be tapped: the collider beside it says where. A tap while it is locked is ignored.
class ActivatableObject : public Platform::Component {
public:
    bool lockWhenInUse = true;  // a tap locks it until somebody calls Unlock
    bool isLocked = false;      // by its own use
    bool isLayerLocked = false;

    Platform::Event<> OnActivation;

    void Unlock() { isLocked = false; }
    void SetLayerLock(bool locked) { isLayerLocked = locked; }

    void OnClicked() override;
    COMPONENT(ActivatableObject, Platform::Component, lockWhenInUse, isLocked, isLayerLocked)
};

// Those that are locked together.
struct ActivatableLayer {
    std::string name;
    std::vector<Platform::Ref<ActivatableObject>> activatables;

    void SetLayerLocked(bool locked) const;
    BOOST_DESCRIBE_CLASS(ActivatableLayer, (), (name, activatables), (), ())
};

class ActivatableLayerManager : public Platform::Component {
public:
    bool lockAllLayersOnAwake = true;
    std::vector<ActivatableLayer> layers;  // each name once

    void SetAllLayersLocked(bool locked);
    void LockAllLayers() { SetAllLayersLocked(true); }
    void UnlockAllLayers() { SetAllLayersLocked(false); }
    void LockLayer(const std::string& name) { Layer(name).SetLayerLocked(true); }
    void UnlockLayer(const std::string& name) { Layer(name).SetLayerLocked(false); }

    void OnCreated() override;
    COMPONENT(ActivatableLayerManager, Platform::Component, lockAllLayersOnAwake, layers)

private:
    const ActivatableLayer& Layer(const std::string& name) const;
};

}  // namespace Game
