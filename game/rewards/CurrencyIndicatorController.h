#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game {

class CurrencyIndicatorElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> CurrencyText;
    Platform::Ref<Platform::Image> CurrencyIcon;
    Platform::Ref<Platform::RectTransform> LeftContainer;  // slides in and out
    COMPONENT(CurrencyIndicatorElements, Platform::Component, CurrencyText, CurrencyIcon, LeftContainer)
};

// The player's firebugs, while some fly into the wallet or out of it. Activated with true, it slides in.
class CurrencyIndicatorController : public Engine::Screen<CurrencyIndicatorElements, bool> {
public:
    static constexpr float ANIMATION_TIME = 0.5f;  // seconds of the slide

    CurrencyIndicatorController(Engine::AbstractGameManager& gameManager, AbstractController* parent);
    static CurrencyIndicatorController* Instance();  // the one that was shown last, while it is shown

    int OnTheirWay = 0;  // in the wallet already, and counted when they arrive

    Platform::Vector3 FirebugIconPosition() const { return elements->CurrencyIcon->Owner().Transform.Position(); }
    Platform::Text& CurrencyText() const { return *elements->CurrencyText; }
    void SetCurrencyAmount(int amount);
    void AdjustCurrencyAmount(int delta) { SetCurrencyAmount(currencyAmount + delta); }
    void AnimateAway(Callback onComplete);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void ActivateUI() override;
    void UpdateLabelToCurrencyAmount();
    Engine::AnimationPointer GetEnterAnimation();

    int currencyAmount = 0;  // shown now
};

}  // namespace Game
