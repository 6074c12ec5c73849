#pragma once

#include "engine/framework/game/Screen.h"
#include "game/dezod/rules/DezodLevelData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game::Dezod {

class GameDefinitions;

class DezodIntroductionCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> title, description, objectiveTitle;
    Platform::Ref<Platform::Image> objectiveIcon;
    Platform::Ref<Platform::Text> objective, specialObjective;
    Platform::Ref<Platform::Image> specialObjectiveIcon;
    Platform::Ref<Platform::Object> objectiveContainer, specialObjectiveContainer;
    Platform::Ref<Platform::Button> PlayButton;
    COMPONENT(DezodIntroductionCanvasElements, Platform::Component, title, description, objectiveTitle, objectiveIcon, objective,
              specialObjective, specialObjectiveIcon, objectiveContainer, specialObjectiveContainer, PlayButton)
};

// Tells what there is to do. The game begins when it closes.
class DezodIntroductionCanvasController : public Engine::Screen<DezodIntroductionCanvasElements> {
public:
    static constexpr float ANIMATION_DURATION = 0.3f;  // seconds

    DezodIntroductionCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    GameDefinitions* Definitions = nullptr;  // of whoever shows this

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data levelData = {}) override;

private:
    void ActivateUI() override;
    void ShowObjective(EventType type, int amount, Platform::Object& container, Platform::Text& text, Platform::Image& icon);
    void AnimateTitleIn();
    void AnimationPlaybuttonIn();

    DezodLevelData level;
};

}  // namespace Game::Dezod
