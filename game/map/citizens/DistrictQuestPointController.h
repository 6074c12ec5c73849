/*
 * Declares the controller that puts a district's quests on its scene's points, along with the
 * arguments it needs. The arguments come with initialisation and must be there before activation,
 * which reads the district from them. Updates are asked for through the event, as the method
 * behind it is private.
 */
#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/map/citizens/DistrictPoints.h"

namespace Game {

class DistrictInfo;
class QuestController;

struct DistrictQuestPointControllerArgs : Engine::Args {
    using ClickHandler = std::function<void(QuestPoint&, Quest&)>;
    DistrictQuestPointControllerArgs(Game::DistrictInfo& district, Game::QuestController& questController, ClickHandler onQuestPointClicked)
        : District(&district), QuestController(&questController), OnQuestPointClicked(std::move(onQuestPointClicked)) {}
    Platform::Ref<DistrictInfo> District;
    Platform::Ref<Game::QuestController> QuestController;
    // Called with the tapped point and the quest it holds, which is the point's own copy and not
    // the QuestController's entry.
    ClickHandler OnQuestPointClicked;
};

// Gives a district's quests to the points of its scene. A point without one shows no marker.
class DistrictQuestPointController : public Engine::AbstractController {
public:
    static constexpr Engine::NamedEvent UPDATE_QUEST_POINTS_EVENT{"UpdateWorldQuestPoints"};

    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;    // …Args
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;  // the district's World

private:
    void UpdateWorldQuestPoints();
    void SetupQuestPoints(const std::string& questType);
    void UpdateQuestMarker(QuestPoint& point);

    std::shared_ptr<DistrictQuestPointControllerArgs> args;
    // Stays null when the district has no quests or its world has no holder; updates then do
    // nothing.
    Platform::Ref<QuestPointsHolder> questPointsHolder;
};

}  // namespace Game
