#pragma once

#include "engine/framework/world/ManualVectorTween.h"
#include "engine/framework/world/SceneHelpers.h"

namespace Game {

// Moves its object to a place. On the way it tells of animator triggers that are due, one a frame.
class PositionTweenCommand : public Platform::Component {
public:
    Platform::Ref<Platform::Object> destination;
    float duration = 1;              // seconds
    Platform::Curve animationCurve;  // from the part of the time to the part of the way
    std::vector<Engine::CoefficientTriggerMap> triggers;

    Platform::Event<> OnComplete;
    Platform::Event<const std::string&> OnCoefficientTriggerChange;  // the trigger's name

    void StartTween();

    void OnFrame() override;
    COMPONENT(PositionTweenCommand, Platform::Component, destination, duration, animationCurve, triggers, StartTween)

private:
    std::shared_ptr<Engine::ManualVectorTween> tweener;  // none while it stands
};

}  // namespace Game
