/*
 * Shows a quiz before it is played, with what the profile knows of earlier plays: the best values
 * of a factual quiz, or the trait found by a profiling one. The buttons only bubble events, so the
 * controllers above decide what comes next. The two derived launchers differ in nothing but their
 * canvas.
 */
#include "game/quiz/QuizLaunchers.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/quiz/QuizController.h"

namespace Game::UICanvasNames {
const Engine::AssetID FactualQuizLauncherCanvas = "Prefabs/UI/Canvas/FactualQuizLauncherCanvas";
const Engine::AssetID ProfileQuizLauncherCanvas = "Prefabs/UI/Canvas/ProfileQuizLauncherCanvas";
}  // namespace Game::UICanvasNames

namespace Game {

void QuizLauncher::ActivateUI() {
    const QuizPointer quiz = *args;
    VornProfile& profile = AsGameManager(gameManager).Profile();
    elements->SetTitle(quiz->LocalisedDescriptorFilePath());
    // A quiz counts as new, and gets the blue band, as long as the profile holds a notification
    // under its id.
    elements->SetBackgroundMaterial(profile.NotificationData.Get(quiz->ID) != nullptr);
    elements->SetDescription(quiz->Description.Value());
    const QuizInfo& info = profile.QuizData.GetQuizInfoById(quiz->ID);
    // Comes after SetDescription, because ShowTrait may replace the quiz's description with the
    // trait's.
    IsFactual() ? ShowBest(info) : ShowTrait(info);
    AddButtonListener(elements->PlayButton, [this] { HandlePlayButtonClicked(); });
    AddButtonListener(elements->BackButton, [this] { BackButtonClicked(); });
    AddButtonListener(elements->CloseButton, [this] { CloseButtonClicked(); });
}

void QuizLauncher::HandlePlayButtonClicked() {
    BubbleEventUp(QuizController::QUIZ_PLAY, QuizPointer(*args));
}
void QuizLauncher::BackButtonClicked() {
    BubbleEventUp(QuizController::BACK_FROM_QUIZ_SELECTED);
}
void QuizLauncher::CloseButtonClicked() {
    BubbleEventUp(QuizController::CLOSE);
}

bool QuizLauncher::IsFactual() const {
    return dynamic_cast<const FactualQuizDefinition*>(args->get());
}

void QuizLauncher::ShowBest(const QuizInfo& info) {
    // Needs the factual canvas: on any other the cast throws std::bad_cast.
    auto& best = dynamic_cast<FactualQuizLauncherCanvasElements&>(*elements);
    // The keys are those FactualQuizModel::Persist writes, so they must change together. Each best
    // is kept by itself, and the three may come from different plays.
    best.SetScore(std::to_string(info.GetBest("Score")));
    best.SetTimeBonus(std::chrono::seconds(info.GetBest("TimeBonus")));
    best.SetCorrectAnswers(info.GetBest("CorrectAnswers"), static_cast<int>((*args)->Questions.size()));
}

void QuizLauncher::ShowTrait(const QuizInfo& info) {
    const auto translate = [&](const std::string& id) {
        return Engine::Localisation::Get().GetTranslation(id, (*args)->LocalisedContentFilePath());
    };
    // Both texts are dereferenced below, so both are tested. Until they are known, dots stand for
    // the trait and the quiz's own description stays.
    const bool known = info.Completed && info.Trait && info.TraitDescription;
    elements->SetScore(known ? translate(*info.Trait) : "...");
    if (known) elements->SetDescription(translate(*info.TraitDescription));
}

FactualQuizLauncher::FactualQuizLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : QuizLauncher(gameManager, parent, UICanvasNames::FactualQuizLauncherCanvas) {}

ProfileQuizLauncher::ProfileQuizLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : QuizLauncher(gameManager, parent, UICanvasNames::ProfileQuizLauncherCanvas) {}

}  // namespace Game
