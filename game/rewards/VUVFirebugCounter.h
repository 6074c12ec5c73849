#pragma once

#include "engine/services/commerce/Wallet.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Text.h"

namespace Game {

class FirebugCollectableController;

// The firebugs of the player, in a level. It slides in when somebody shows it, counts up what is paid, and goes again.
class VUVFirebugCounter : public Platform::Component {
public:
    static constexpr float DIGIT_UPDATE_DELAY = 0.05f;  // seconds a firebug
    enum class CounterState { Hidden = 0, Hiding = 1, Displaying = 2, Displayed = 3 };
    using Done = Platform::Callback<void()>;

    Platform::Ref<Platform::RectTransform> container, hiddenPosition, displayingPosition;
    Platform::Ref<Platform::Text> counterText;

    CounterState State() const { return state; }
    // On screen already, the callback comes at once. Whoever waits for the counter has something to pay: it doesn't go before.
    void Show(Done onShowComplete = {});
    void Hide(Done onHideComplete = {});
    void UpdateFirebugDisplayWithDelay(Done onComplete = {});
    // Whose payments it counts; its firebugs fly here.
    void SetCollector(FirebugCollectableController& collector);

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(VUVFirebugCounter, Platform::Component, container, hiddenPosition, displayingPosition, counterText)

private:
    bool MoveTo(const Platform::RectTransform& place);
    void ShowBalance();
    void OnPaid();
    Platform::Routine Count(Done onComplete);

    CounterState state = CounterState::Hidden;
    std::vector<Done> showComplete, hideComplete;
    Platform::Ref<Engine::Wallet> wallet;
    int lastBalance = 0;
};

}  // namespace Game
