#pragma once

#include "game/level/telling/ILocalisable.h"
#include "game/level/telling/NarrativeManager.h"
#include "platform/physics/BoxCollider.h"

namespace Game {

// A place for narrators.
class AbstractNarrative : public Platform::Component {
public:
    Platform::Ref<Platform::BoxCollider> triggerCollider;  // that of its object, unless another one is set

    void OnCreated() override;
    COMPONENT(AbstractNarrative, Platform::Component, triggerCollider)
};

// Narrators begin to speak when the player first comes by. Their hints replace the earlier ones.
class StoryNarrative : public AbstractNarrative, public ILocalisable {
public:
    Narrative linearNarrative, idleNarrative;
    // What helps here alone isn't said any more once the player has left; who left before it could be read hears it again.
    bool endsWithPlace = false;

    void QueueNarrative();
    void ReplaceIdWithTranslation() override;

    void OnStart() override;
    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerExit(Platform::Collider& other) override;
    void OnRunningChanged() override;

    COMPONENT(StoryNarrative, AbstractNarrative, linearNarrative, idleNarrative, endsWithPlace, QueueNarrative)

protected:
    std::vector<std::string*> Texts() override;

private:
    void LeavePlace();
    bool triggered = false;
    int contacts = 0;  // the player has many parts
    int place = NarrativeManager::EVERYWHERE;
};

}  // namespace Game
