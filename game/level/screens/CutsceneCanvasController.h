#pragma once

#include "engine/services/assets/Asset.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Button;
class RectTransform;
}  // namespace Platform

namespace Game::UICanvasNames {
inline const Engine::AssetID CutsceneCanvas = "Prefabs/UI/Canvas/PlayModule/CutsceneCanvas";
}

namespace Game {

// The bars over and under a cutscene, and a camera for a picture of it. Without the game it hides itself.
class CutsceneCanvasController : public Platform::Component {
public:
    static constexpr float SLIDE_TIME = 1;  // seconds

    Platform::Ref<Platform::RectTransform> upperBorder, lowerBorder;
    Platform::Ref<Platform::Button> selfieButton;  // optional

    void Activate();
    void Deactivate();
    void SetSelfieButtonActive(bool isActive);
    void OnSelfieButtonPressed();

    void OnCreated() override;
    void OnStep() override;

    COMPONENT(CutsceneCanvasController, Platform::Component, upperBorder, lowerBorder, selfieButton, OnSelfieButtonPressed)

private:
    void ShowSelfieButton() const;

    Engine::ParallelAnimationSequence moveInAnimSequence{false}, moveOutAnimSequence{false};
    bool selfieAllowed = false;
};

}  // namespace Game
