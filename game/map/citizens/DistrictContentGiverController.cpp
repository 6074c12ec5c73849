/*
 * Shows or hides the button of each content point in the loaded scenes, depending on what the
 * player's inventory lacks. Activation collects the points and then refreshes them. The same
 * refresh runs whenever the update event arrives, so it is written to be repeated. A click sends
 * the point itself up to the parent controllers.
 */
#include "game/map/citizens/DistrictContentGiverController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

REGISTER_COMPONENT(ContentPoint)
REGISTER_COMPONENT(QuestPoint)
REGISTER_COMPONENT(QuestPointsHolder)
REGISTER_COMPONENT(DistrictInteractiveObject)

std::shared_ptr<Engine::TaskChain> DistrictContentGiverController::GetInitialisationTasks(Engine::Data initData) {
    AddEventListener(UPDATE_CONTENT_POINTS_EVENT, Platform::Bind<&DistrictContentGiverController::UpdateContentGiverPoints>(this));
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> DistrictContentGiverController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    contentGivers.clear();
    for (ContentPoint* point : Platform::Scenes::Get().FindAll<ContentPoint>()) contentGivers.push_back(point);
    chain->AddFunctionCallTask([this] { UpdateContentGiverPoints(); });
    return chain;
}

std::vector<std::string> DistrictContentGiverController::ContentNotOwned(const std::vector<std::string>& contentIds) const {
    std::vector<std::string> lacking = contentIds;
    // What is left keeps the order of the offer. An empty result means that the player owns all of
    // it.
    std::erase_if(lacking, [this](const std::string& id) { return gameManager.User->Inventory.GetItemByID(id); });
    return lacking;
}

// Only the buttons change here. The points keep their content and handlers, so a refresh can bring
// the buttons back.
void DistrictContentGiverController::DisableAllPoints() {
    for (const auto& point : contentGivers)
        if (point) point->ContentGiverButton->Owner().SetActive(false);
}

void DistrictContentGiverController::UpdateContentGiverPoints() {
    for (const auto& point : contentGivers) {
        if (!point) continue;
        // The point's own list is overwritten with the remainder. From {a, b} with a owned, {b}
        // stays, and the next refresh starts from {b}.
        point->AssignContent(ContentNotOwned(point->ContentIds));
        point->ContentGiverButton->Owner().SetActive(!point->ContentIds.empty());
        // Without this, each refresh would add one more handler and a single tap would send the
        // event several times.
        point->ContentGiverButton->Clicked.Clear();
        point->ContentGiverButton->Clicked += Platform::Bind(this, [this, point] { BubbleEventUp(CONTENT_POINT_CLICKED, point.Get()); });
    }
}

}  // namespace Game
