/*
 * Fits the common quiz base to a quiz without right answers. It hides score and clock, builds the
 * summary from the trait chosen most often, and reports that trait's index. The event names go to
 * the base through the constructor.
 */
#include "game/quiz/ProfilingQuizController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "game/manager/GameManager.h"

using namespace Engine;

namespace Game {

ProfilingQuizController::ProfilingQuizController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractQuizController(
          gameManager, parent,
          {FaithMetricDefines::PROFILE_QUIZ_STARTED, FaithMetricDefines::PROFILE_QUIZ_QUESTION_X_ANSWERED,
           FaithMetricDefines::PROFILE_QUIZ_COMPLETE, FaithMetricDefines::PROFILE_QUIZ_QUIT, AnalyticEvents::PROFILE_QUIZ_START,
           AnalyticEvents::PROFILE_QUIZ_COMPLETE, "Assets.Scripts.Game.Quiz.ProfilingQuizModel"}) {}

void ProfilingQuizController::SetupUI() {
    elements->ScoreContainer->Owner().SetActive(false);
    elements->TimerBackground->Owner().SetActive(false);
}

QuizSummaryElements& ProfilingQuizController::CreateSummary() {
    auto& summary = Make<ProfileSummaryElements>(*elements->profileSummary, &RootTransform->Owner());
    // With nothing answered this is 0, the first trait, so GetTrait below returns null only for a
    // quiz without traits.
    const int trait = Model().GetMostSelectedIndex();
    const std::string group = args->Definition.LocalisedContentFilePath();
    // Trait and description are ids of texts, looked up in the quiz's own content group.
    summary.TraitName->SetLocalisedTextIDAndGroup(Model().GetTrait(trait)->Trait, group);
    summary.ScoreDescriptionText->SetLocalisedTextIDAndGroup(Model().GetTraitDescription(trait), group);
    return summary;
}

void ProfilingQuizController::OnCompleted() {
    AsGameManager(gameManager).PersonalityQuizCompleted();
}

AnalyticsPairs::value_type ProfilingQuizController::ResultForAnalytics() const {
    return {AnalyticEvents::PROFILE_RESULT, std::to_string(Model().GetMostSelectedIndex())};
}

}  // namespace Game
