#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/OpacityGroup.h"

namespace Game::Dezod {

class DezodFeedbackCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::OpacityGroup> imageCanvasGroup;
    Platform::Ref<Engine::LocalisedText> localText;
    Platform::Vector2 niceTextSize = {60, 120}, firebugLeftSize = {50, 90};  // the least and the largest
    Platform::Color niceTextColor, firebugLeftColor;
    Platform::Ref<Platform::Canvas> feedbackCanvas;

    void SetFeedbackText(const std::string& id);
    Platform::RectTransform& CurrentTransform() const { return *localText->Owner().Rect(); }
    void SetAlpha(float alpha) { imageCanvasGroup->alpha = alpha; }
    COMPONENT(DezodFeedbackCanvasElements, Platform::Component, imageCanvasGroup, localText, niceTextSize, firebugLeftSize, niceTextColor,
              firebugLeftColor, feedbackCanvas)
};

// Short words over the level: well done, and how few firebugs are left.
class DezodLevelFeedbackCanvasController : public Engine::Screen<DezodFeedbackCanvasElements> {
public:
    DezodLevelFeedbackCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // "captured", "saved", "3xBall", "2xBall" or "1xBall"
    void ShowFeedback(const std::string& id, const Engine::AssetID& audio = {});
    void GameUpdate(float dt) override;

private:
    void ActivateUI() override;
    void AnimateOut(const Engine::AssetID& audio);

    bool hasFeedbackCanvasBeenDisabled = false;
};

}  // namespace Game::Dezod
