#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/layout/ConstrainedUIElement.h"
#include "game/unopened/StoryTextScroller.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SmallThingsCanvas = "Prefabs/UI/Canvas/SmallThingsCanvas";
}

namespace Game {

class SmallThingsElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> story;
    Platform::Ref<Platform::OpacityGroup> storyGroup;
    Platform::Ref<Platform::ScrollBar> storyBar;
    Platform::Ref<Platform::Object> walker, walkersName, walkersArea;
    Platform::Ref<Platform::Button> CloseButton;
    COMPONENT(SmallThingsElements, Platform::Component, story, storyGroup, storyBar, walker, walkersName, walkersArea, CloseButton)
};

// Shows helpers of screens that no screen has yet: a story that scrolls by itself, pages to swipe, what follows the language, a column that
// fits the screen, a rope that runs, and a name that stays in its meadow.
class SmallThingsController : public Engine::Screen<SmallThingsElements> {
public:
    SmallThingsController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SmallThingsCanvas) {}

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;
    void GameLateUpdate(float dt) override;

private:
    void ActivateUI() override;
    void ReadStory();
    void NameWalker();

    StoryTextScroller scroller;
    std::optional<Engine::ConstrainedUIElement> walkersName;
};

}  // namespace Game
