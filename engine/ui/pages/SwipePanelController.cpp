/*
 * Lets a finger scroll a list freely and, once it lifts, glides the list to a window's place.
 * ProcessInput follows the finger and EndSwipe chooses the target, which GameUpdate approaches
 * whenever no swipe is on.
 */
#include "engine/ui/pages/SwipePanelController.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "engine/framework/utils/NodeUtils.h"

namespace Engine {

std::shared_ptr<TaskChain> SwipePanelController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    // SetupUI measures the panel and its items, so it has to come after the layout of a frame.
    chain->Add(std::make_shared<WaitTillEndOfFrameTask>());
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void SwipePanelController::SetupUI() {
    Platform::Object* panel = FindAndSetRootElement("SelectionPanel");
    if (!panel) throw std::runtime_error(Name() + " finds no SelectionPanel");
    scrollRect = panel->GetBelow<Platform::ScrollView>();
    // Items 2500 high in a panel 1000 high count as 3 screens; a short list still counts as 1,
    // which keeps the division in EndSwipe valid.
    numScreens = std::max(1, static_cast<int>(std::ceil(panel->Find("Items")->Rect()->Size().y / panel->Rect()->Size().y)));
}

void SwipePanelController::ProcessInput(InputState& input) {
    AbstractCanvasController::ProcessInput(input);
    for (const GameTouch* touch : input.GameTouches) {
        // A later finger that lands inside takes the swipe over, with a new start.
        if (touch->TouchState == GameTouchState::Began && NodeUtils::ContainsPoint(*RootTransform, touch->TouchPosition)) {
            swiping = true;
            swipeFingerID = touch->FingerID;
            startSwipeVal = scrollRect->Position(1);
        } else if (swiping && touch->FingerID == swipeFingerID && !touch->IsDown()) {
            EndSwipe();
        }
    }
}

void SwipePanelController::EndSwipe() {
    swiping = false;
    const float way = startSwipeVal - scrollRect->Position(1), window = 1.0f / static_cast<float>(numScreens);
    // With 4 screens a window is 0.25 and the threshold 0.0625. From 0.5 down to 0.4 the way is
    // 0.1, so index 2 becomes 1 and the target 0.25. A shorter way glides back.
    if (std::abs(way) > window / 4) screenIndex = std::clamp(screenIndex + (way >= 0 ? -1 : 1), 0, numScreens);
    targetSwipeVal = window * static_cast<float>(screenIndex);
}

void SwipePanelController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    if (!scrollRect || swiping) return;
    const float place = scrollRect->Position(1), left = targetSwipeVal - place;
    // The last bit is set exactly, as a tenth of the rest would never quite arrive.
    if (left != 0) scrollRect->SetPosition(1, std::abs(left) > MIN_ERROR ? place + left * GLIDE : targetSwipeVal);
}

}  // namespace Engine
