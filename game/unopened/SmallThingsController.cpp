/*
 * Runs a small show on one screen. Activation adds the swipe panel, then fills and starts the
 * story, then ties the name to the walker; after that the scroller is driven by the normal update
 * and the name by the late one.
 */
#include "game/unopened/SmallThingsController.h"

#include "engine/ui/pages/SwipePanelController.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SmallThingsElements)

std::shared_ptr<Engine::TaskChain> SmallThingsController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(CreateController<Engine::SwipePanelController>().GetInitialiseAndActivateTasks());
    chain->AddFunctionCallTask([this] { ReadStory(); });
    chain->AddFunctionCallTask([this] { NameWalker(); });
    return chain;
}

void SmallThingsController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Destroy(); });
}

void SmallThingsController::ReadStory() {
    constexpr float SECONDS = 30;
    elements->story->text.clear();
    // Joins all pages of the first story, each followed by a line break. There must be at least
    // one story.
    for (const auto& section : AsGameManager(gameManager).GameDefinitions->BibleStories.begin()->second->StoryData->Sections)
        for (const auto& page : section.Pages) elements->story->text += page.PageText + "\n";
    scroller.Scroll(*elements->story, *elements->storyGroup, elements->storyBar.Get(), SECONDS, {}, true);
}

void SmallThingsController::NameWalker() {
    constexpr Platform::Vector2 ABOVE = {0, 70}, HALF_ITS_SIZE = {100, 30};
    const Platform::Rect area = elements->walkersArea->Rect()->WorldRect();
    // The limits are for the name's middle, so they lie half its size inside the area. An area
    // from 0 to 1000 across leaves 100 to 900.
    const Platform::Vector2 low = area.Min + HALF_ITS_SIZE, high = area.Max - HALF_ITS_SIZE;
    walkersName.emplace(*elements->walkersName, *elements->walker, ABOVE, low.x, low.y, high.x, high.y);
}

void SmallThingsController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    scroller.GameUpdate(dt);
}

void SmallThingsController::GameLateUpdate(float dt) {
    Screen::GameLateUpdate(dt);
    // The name is tied only near the end of activation, and updates may come earlier.
    if (walkersName) walkersName->GameLateUpdate(dt);
}

}  // namespace Game
