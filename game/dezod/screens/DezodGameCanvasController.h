#pragma once

#include <map>

#include "engine/framework/game/Screen.h"
#include "game/dezod/rules/DezodLevelData.h"
#include "platform/render/Camera.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game::Dezod {

class DezodGameCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> restartButton;  // pauses
    Platform::Ref<Platform::Text> fireubgsText, specialObjective;
    Platform::Ref<Platform::Image> specialObjectiveIcon;
    Platform::Ref<Platform::Text> objective;
    Platform::Ref<Platform::Image> objectiveIcon;
    Platform::Ref<Platform::RectTransform> objectiveContainer, specialObjectiveContainer;

    void HideObjective() { objectiveContainer->Owner().SetActive(false); }
    void HideSpecialObjective() { specialObjectiveContainer->Owner().SetActive(false); }
    COMPONENT(DezodGameCanvasElements, Platform::Component, restartButton, fireubgsText, specialObjective, specialObjectiveIcon, objective,
              objectiveIcon, objectiveContainer, specialObjectiveContainer)
};

struct DezodGameCanvasArgs : Engine::Args {
    DezodGameCanvasArgs(DezodLevelData levelData, Platform::Vector3 position, Platform::Camera& gameCamera)
        : LevelData(levelData), Position(position), GameCamera(&gameCamera) {}
    DezodLevelData LevelData;
    Platform::Vector3 Position;
    Platform::Ref<Platform::Camera> GameCamera;
};

// What is left to hit and to shoot. It stands in the world, beside the launcher.
class DezodGameCanvasController : public Engine::Screen<DezodGameCanvasElements, DezodGameCanvasArgs> {
public:
    static constexpr Engine::NamedEvent PAUSE{"pause"};

    DezodGameCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void SetObjective(int completed, int total);
    void SetSpecialObjective(int completed, int total);
    void SetBallsRemaining(int remainingBalls);

private:
    void SetupUI() override;
    void ActivateUI() override;

    Platform::Ref<Engine::AnimationSequence> firebugsAnimation, objectiveAnimation, specialObjectiveAnimation;
};

}  // namespace Game::Dezod
