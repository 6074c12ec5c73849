#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/ScrollView.h"

namespace Engine {

// Moves the list in its parent's element "SelectionPanel" by whole windows: a finger drawn over a quarter of one goes on to the next.
class SwipePanelController : public AbstractCanvasController {
public:
    static constexpr float MIN_ERROR = 0.001f;  // of the whole way
    static constexpr float GLIDE = 0.1f;        // of the way that is left, in each step

    SwipePanelController(AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    void ProcessInput(InputState& input) override;
    void GameUpdate(float dt) override;

private:
    void SetupUI();
    void EndSwipe();

    Platform::Ref<Platform::ScrollView> scrollRect;
    int numScreens = 1, screenIndex = 0;
    bool swiping = false;
    int swipeFingerID = 0;
    float startSwipeVal = 0, targetSwipeVal = 0;  // places of the list, 0 at the bottom
};

}  // namespace Engine
