/*
 * Spreads the quests of one district over the points in its scene and keeps their markers up to
 * date. Initialisation stores the arguments and listens for the update event; activation finds the
 * holder of the points and fills it for the first time. Each update assigns quests to main and
 * side points first and then sets the markers, which depend on that result.
 */
#include "game/map/citizens/DistrictQuestPointController.h"

#include "engine/framework/world/World.h"
#include "game/map/citizens/QuestController.h"
#include "platform/core/Log.h"
#include "platform/scene/Object.h"

using Platform::Bind;

namespace Game {

std::shared_ptr<Engine::TaskChain> DistrictQuestPointController::GetInitialisationTasks(Engine::Data initData) {
    args = initData.Shared<DistrictQuestPointControllerArgs>();
    AddEventListener(UPDATE_QUEST_POINTS_EVENT, Bind<&DistrictQuestPointController::UpdateWorldQuestPoints>(this));
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> DistrictQuestPointController::GetActivationTasks(Engine::Data activationData) {
    // A district without quests needs no holder, so its absence is an error only when the
    // definition has some.
    if (args->District->Definition->HasQuests()) {
        questPointsHolder = activationData.As<Engine::World>().Owner().GetBelow<QuestPointsHolder>();
        if (!questPointsHolder) Platform::Log::Error("Cannot find QuestPointsHolder in the world");
    }
    UpdateWorldQuestPoints();
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void DistrictQuestPointController::UpdateWorldQuestPoints() {
    // There is no holder before activation or in a district without quests, and an update event
    // may still arrive then.
    if (!questPointsHolder) return;
    for (const char* type : {ContentDefines::QuestType::MAIN, ContentDefines::QuestType::SIDE}) SetupQuestPoints(type);
    for (const auto& point : questPointsHolder->AllQuestPoints()) UpdateQuestMarker(*point);
}

void DistrictQuestPointController::SetupQuestPoints(const std::string& questType) {
    const std::vector<Quest>& quests = args->QuestController->GetQuests(questType, args->District->DistrictID);
    // Quests are dealt out in order. With two quests and three points, the third point gets null,
    // which also clears an older quest. With more quests than points, the rest are not shown. Each
    // point gets its own copy.
    std::size_t next = 0;
    for (const auto& point : questPointsHolder->QuestPoints(questType))
        point->SetQuest(next < quests.size() ? std::make_shared<Quest>(quests[next++]) : nullptr);
}

void DistrictQuestPointController::UpdateQuestMarker(QuestPoint& point) {
    point.QuestMarker->Owner().SetActive(point.Quest != nullptr);
    point.QuestMarker->Clicked.Clear();
    // The quest is looked up at the click, not when the handler is bound. The marker shows only
    // while there is one, which is what allows the dereference.
    point.QuestMarker->Clicked += Bind(this, [this, asked = Platform::Ref(&point)] { args->OnQuestPointClicked(*asked, *asked->Quest); });
}

}  // namespace Game
