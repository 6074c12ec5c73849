/*
 * Shows tutorial pages in turn, with an index into the list of canvases as its only progress.
 * Completion of a page and failure to show it both lead to the same step, which opens the next
 * page or raises the closing event.
 */
#include "game/tutorial/SimpleTutorialSequenceController.h"

#include "engine/ui/pages/TutorialCanvasController.h"

namespace Game {

std::shared_ptr<Engine::TaskChain> SimpleTutorialSequenceController::GetInitialisationTasks(Engine::Data initData) {
    pageAssetIds = initData.As<std::vector<Engine::AssetID>>();
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> SimpleTutorialSequenceController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { Begin(); });
    return chain;
}

void SimpleTutorialSequenceController::Begin() {
    // A new activation starts again from the first page.
    currentPageIndex = 0;
    if (!pageAssetIds.empty()) OpenTutorialPage();
}

void SimpleTutorialSequenceController::OpenTutorialPage() {
    auto& page = CreateController<Engine::TutorialCanvasController>();
    const auto next = Platform::Bind<&SimpleTutorialSequenceController::OpenNextTutorialPage>(this);
    // Subscribed before the page's tasks run, so an early completion isn't missed.
    page.OnComplete += next;
    page.GetInitialiseAndActivateTasks(pageAssetIds[currentPageIndex])->Execute({}, next);  // one that can't be shown is left out
}

void SimpleTutorialSequenceController::OpenNextTutorialPage() {
    // With three pages the index goes 0, 1, 2; the next step makes it 3, which is no longer below
    // the size, and the event is raised.
    if (++currentPageIndex < pageAssetIds.size())
        OpenTutorialPage();
    else
        OnTutorialCompleted.Raise();
}

}  // namespace Game
