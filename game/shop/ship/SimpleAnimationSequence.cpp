/*
 * Links the animations at the start: the end of each plays the next, and the end of the last
 * raises OnSequenceFinished. The first is played after the linking.
 */
#include "game/shop/ship/SimpleAnimationSequence.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SimpleAnimationSequence)

void SimpleAnimationSequence::OnStart() {
    for (std::size_t i = 0; i + 1 < sequences.size(); ++i)
        sequences[i]->onComplete += Platform::Bind<&Engine::SimpleAnimation::PlayAnimation>(sequences[i + 1].Get());
    sequences.back()->onComplete += Platform::Bind(this, [this] { OnSequenceFinished.Raise(); });
    sequences.front()->PlayAnimation();
}

}  // namespace Game
