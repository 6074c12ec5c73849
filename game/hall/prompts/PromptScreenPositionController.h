#pragma once

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class PromptsScrollButtonsController;

// Moves a panel up into view and down again. Half-way it turns back from where it is.
class PromptScreenPositionController : public Platform::Component {
public:
    enum class ScreenState { Lower, Lowered, Raise, Raised };
    using Callback = Platform::Callback<void()>;

    float raisedY = 0, loweredY = 0;
    float raiseDuration = 1, lowerDuration = 1;                                    // seconds
    Platform::Ref<PromptsScrollButtonsController> promptsScrollButtonsController;  // goes back to its beginning below; may be none

    // Lower and Raise begin a move; the callback comes at its end, or at once when the panel is there or on its way.
    void SetScreenState(ScreenState newState, Callback callback = {});
    bool IsAnimating() const { return state == ScreenState::Lower || state == ScreenState::Raise; }

    void OnStart() override { SetScreenPosition(loweredY); }
    void OnFrame() override;

    COMPONENT(PromptScreenPositionController, Platform::Component, raisedY, loweredY, raiseDuration, lowerDuration,
              promptsScrollButtonsController)

private:
    void SetScreenPosition(float y);

    ScreenState state = ScreenState::Lowered;
    float timePassed = 0, coeficient = 0;
    Callback moveCompleteCallback;
};

}  // namespace Game
