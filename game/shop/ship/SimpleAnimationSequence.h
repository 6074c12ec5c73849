#pragma once

#include "engine/framework/world/SceneHelpers.h"

namespace Game {

// Plays one animation after the other, once, from the scene's start.
class SimpleAnimationSequence : public Platform::Component {
public:
    std::vector<Platform::Ref<Engine::SimpleAnimation>> sequences;  // at least one

    Platform::Event<> OnSequenceFinished;

    void OnStart() override;
    COMPONENT(SimpleAnimationSequence, Platform::Component, sequences)
};

}  // namespace Game
