#include "game/quiz/AbstractQuizController.h"

#include <numeric>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/ui/tween/Animations.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/rewards/CurrencyTransferAnimationTask.h"
#include "game/ui/QuitPopupController.h"
#include "platform/core/Random.h"
#include "platform/render/Graphics.h"

namespace Game::UICanvasNames {
const Engine::AssetID QuizCanvas = "Prefabs/UI/Canvas/QuizCanvas";
}

using namespace Engine;
using Platform::Bind;
using Platform::Object;
using Platform::Vector2;
using Platform::Vector3;

namespace Game {

AbstractQuizController::AbstractQuizController(AbstractGameManager& gameManager, AbstractController* parent, const Reports& reports)
    : Screen(gameManager, parent, UICanvasNames::QuizCanvas), reports(reports) {}

std::shared_ptr<TaskChain> AbstractQuizController::GetInitialisationTasks(Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    quitPopup = &CreateController<QuitPopupController>();
    chain->Add(quitPopup->GetInitialisationTasks(std::make_shared<QuitPopupArgs>([this] { QuitQuiz(); }, [this] { QuitCancelled(); })));
    return chain;
}

void AbstractQuizController::ActivateUI() {
    const std::string& id = args->Definition.ID;
    AsGameManager(gameManager).Profile().NotificationData.RemoveNotification(NotificationType::Quiz, id);
    AddButtonListener(elements->ExitButton, [this] { ExitClicked(); });
    elements->Title->text = args->Definition.Name.Value();
    ShowQuestion();

    LogScreenLoaded();
    gameManager.RezodAvorivo.TrackEvent(reports.Started, id);
    AnalyticsHelper::AnalyticEvent(reports.StartEvent, {{AnalyticEvents::QUIZ_ID, id}});
    gameManager.Analytics().BeginTimer(reports.StartEvent);
}

// --- Questions ---

void AbstractQuizController::ShowQuestion() {
    state = QuestionState::Appears;
    const Question& question = args->GetCurrentQuestion();
    elements->Question->SetLocalisedTextIDAndGroup(question.Text, args->Definition.LocalisedContentFilePath());
    elements->QuestionNumber->text = std::to_string(args->QuestionNumber()) + "/" + std::to_string(args->QuestionCount());
    elements->ScoreValue->text = std::to_string(args->Score);
    elements->AnswerContainer->alpha = 1;

    for (const auto& old : answers) old->Owner().Destroy();
    answers.assign(question.Answers.size(), {});
    std::vector<int> places(answers.size());
    std::iota(places.begin(), places.end(), 0);
    Platform::Random::Get().Shuffle(places);

    std::vector<AnimationPointer> arrivals = {Tween::Fade(&elements->Question->Owner(), QUESTION_FADE_TIME, 0, 1)};
    for (int index = 0; index < static_cast<int>(answers.size()); ++index) {
        MakeAnswer(index, places[index]);
        Object& answer = answers[index]->Owner();
        const Vector3 there = answer.Transform.LocalPosition();
        const Vector3 away = {Platform::Graphics::Get().ScreenSize().x * (places[index] % 2 == 0 ? -1.0f : 1.0f), 0, 0};
        arrivals.push_back(Tween::Move(&answer, ANSWER_TRANSITION_TIME, there + away, there, Ease::SineInOut));
    }
    OnQuestionAppears();
    CreateAndRegisterAnimationSequence().Parallel(arrivals).Play(Bind(this, [this] {
        if (state != QuestionState::Appears) return;  // answered on its way
        state = QuestionState::Waits;
        OnShowQuestionAnimationComplete();
        if (wantsToStop) PauseQuiz();
    }));
}

// Places go from left to right, then down.
void AbstractQuizController::MakeAnswer(int index, int place) {
    constexpr Vector2 CELL = {0.48f, 0.475f};
    const std::string& text = args->GetCurrentQuestion().Answers[index].Text;
    auto& answer = Make<QuizAnswerElements>(*elements->answer, &elements->AnswerContainer->Owner());
    answer.Owner().Name = text;
    const Vector2 corner = {place % 2 == 0 ? 0 : 1 - CELL.x, place < 2 ? 1 - CELL.y : 0};
    answer.Owner().Rect()->SetAnchors(corner, corner + CELL);
    answer.Owner().Rect()->SetOffsets({0, 0}, {0, 0});
    answer.AnswerText->SetLocalisedTextIDAndGroup(text, args->Definition.LocalisedContentFilePath());
    answer.AnswerBackground->Clicked += Bind(this, [this, index] { SelectAnswer(index); });
    answers[index] = &answer;
}

void AbstractQuizController::SelectAnswer(int index) {
    if (state == QuestionState::IsAnswered || !TakesAnswers()) return;
    args->SelectAnswer(index);
    elements->ScoreValue->text = std::to_string(args->Score);
    OnAnswerSelected(*answers[index]);
    gameManager.RezodAvorivo.TrackEvent(reports.QuestionAnswered + std::to_string(args->QuestionNumber()), std::to_string(index + 1));
    TransitionToNextQuestion();
}

void AbstractQuizController::HighlightAnswer(const QuizAnswerElements& answer, Answered answered) const {
    const std::shared_ptr<Platform::Material> colours[] = {elements->green, elements->red, elements->blue};
    answer.Highlight(colours[static_cast<int>(answered)]);
}

void AbstractQuizController::TransitionToNextQuestion() {
    state = QuestionState::IsAnswered;
    CreateAndRegisterAnimationSequence()
        .Wait(ANSWER_SHOWN_TIME)
        .Call([this] { FadeQuestionOut(); })
        .Fade(&elements->AnswerContainer->Owner(), ANSWER_TRANSITION_TIME, 1, 0)
        .Play(Bind<&AbstractQuizController::ToNextQuestion>(this));
}

void AbstractQuizController::ToNextQuestion() {
    if (!args->HasNextQuestion()) return ToSummary();
    args->ToNextQuestion();
    args->Persist();
    ShowQuestion();
}

// --- A way out ---

void AbstractQuizController::ExitClicked() {
    if (std::exchange(wantsToStop, true)) return;
    quitPopup->Activate();
    if (state == QuestionState::Waits) PauseQuiz();
}

void AbstractQuizController::PauseQuiz() {
    OnQuitClicked();
    FadeAnswers(0);
}

void AbstractQuizController::QuitCancelled() {
    wantsToStop = false;
    if (state != QuestionState::Waits) return;
    FadeAnswers(1);
    OnQuitCancelled();
}

void AbstractQuizController::FadeAnswers(float opacity) {
    if (answersFade) answersFade->Abort();
    auto& fade = CreateAndRegisterAnimationSequence();
    answersFade = fade.shared_from_this();
    fade.FadeTo(&elements->AnswerContainer->Owner(), ANSWER_TRANSITION_TIME, opacity).Play();
}

void AbstractQuizController::QuitQuiz() {
    const int progress = args->QuestionNumber() * 100 / args->QuestionCount();
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::QUIZ_QUIT, {{AnalyticEvents::QUIZ_SCREEN_ID, args->Definition.ID},
                                                               {AnalyticEvents::QUIZ_PROGRESS, std::to_string(progress)}});
    gameManager.RezodAvorivo.TrackEvent(reports.Quit, args->Definition.ID);
    EndQuiz();
}

// --- The summary ---

// From here on all is the player's, also when the game is closed.
void AbstractQuizController::ToSummary() {
    args->CompleteQuiz();
    args->Persist();
    gameManager.User->Wallet.AddCurrency(args->Reward());
    OnCompleted();
    AsGameManager(gameManager).Save();
    quitPopup->Deactivate();
    for (const auto& container : {elements->TitleContainer, elements->QuestionContainer, elements->TimerContainer})
        container->SetActive(false);
    elements->AnswerContainer->Owner().SetActive(false);
    elements->ExitButton->Owner().SetActive(false);

    QuizSummaryElements& summary = CreateSummary();
    summary.SpeechBubbleText->text = args->Definition.Description.Value();
    summary.TotalScore->text = std::to_string(args->Reward());
    AddButtonListener(summary.ContinueButton, [this, &summary] { OnContinueClicked(summary); });
    auto& fades = CreateAndRegisterAnimationSequence();
    summaryFade = fades.shared_from_this();
    summary.ContinueButton->interactable = false;  // it lies where the last answer was: a finger may still be tapping there
    for (const auto& part : summary.appearing) {
        UIFadeAnimation::SetAlpha(*part, 0);
        if (part == &summary.ContinueButton->Owner()) fades.Call([&summary] { summary.ContinueButton->interactable = true; });
        fades.Fade(part.Get(), QUESTION_FADE_TIME, 0, 1);
    }
    fades.Play();

    AnalyticsPairs report = {{AnalyticEvents::QUIZ_SCREEN_ID, args->Definition.ID}, {AnalyticEvents::QUIZ_TYPE, reports.QuizType}};
    if (const auto* factual = dynamic_cast<FactualQuizModel*>(args.get()))
        report.emplace_back(AnalyticEvents::QUIZ_RESULT, std::to_string(factual->GetCorrectCount() * 100 / factual->QuestionCount()));
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::QUIZ_COMPLETE, std::move(report));
}

void AbstractQuizController::OnContinueClicked(const QuizSummaryElements& summary) {
    summary.ContinueButton->interactable = false;
    const auto arrived = Bind<&AbstractQuizController::OnFirebugsArrived>(this);
    std::make_shared<CurrencyTransferAnimationTask>(args->Reward(), summary.FirebugIcon->Owner().Transform.Position(), true, 1)
        ->Execute(arrived, arrived);
}

// Who was quick with the button waits for the rest of the summary.
void AbstractQuizController::OnFirebugsArrived() {
    const AnalyticsClient& analytics = gameManager.Analytics();
    AnalyticsHelper::AnalyticEvent(reports.CompleteEvent,
                                   {{AnalyticEvents::QUIZ_ID, args->Definition.ID},
                                    ResultForAnalytics(),
                                    {AnalyticEvents::TIME_TAKEN, std::to_string(analytics.GetElapsedTime(reports.StartEvent))}});
    gameManager.RezodAvorivo.TrackEvent(reports.Complete, args->Definition.ID);
    std::make_shared<SendParentDashboardEventTask>("Quiz", args->Definition.Name.Value())->Execute();
    if (summaryFade->IsPlaying)
        summaryFade->OnComplete += Bind<&AbstractQuizController::EndQuiz>(this);
    else
        EndQuiz();
}

void AbstractQuizController::EndQuiz() {
    BubbleEventUp(CLOSE_QUIZ);
}

}  // namespace Game
