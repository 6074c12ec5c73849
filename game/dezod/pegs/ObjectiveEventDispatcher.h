#pragma once

#include "game/dezod/pegs/LevelEventDispatcher.h"

namespace Game::Dezod {

// Reports only while its peg is one of those that the player shall hit.
class ObjectiveEventDispatcher : public LevelEventDispatcher {
public:
    bool Active = false;
    Platform::Event<> OnActivated, OnDeactivated;

    void SetActive();
    void SetInactive();
    void SetActive(bool active);  // nothing when it is so already
    void TriggerEvent() override;
    COMPONENT(ObjectiveEventDispatcher, LevelEventDispatcher)
};

}  // namespace Game::Dezod
