#include "game/quiz/QuizSelectorController.h"

#include <algorithm>

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/quiz/QuizController.h"
#include "game/quiz/QuizLaunchers.h"
#include "game/ui/HorizontalContentSelectorController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Engine;
using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(QuizContentSelectorItem)

static const AssetID CARD = "Prefabs/UI/Canvas/HorizontalContentSelector/QuizContentSelectorItem";

// --- A card ---

void QuizContentSelectorItem::SetScore(int best) {
    scoreContainer->SetActive(true);
    lowerFullWidthText->Owner().SetActive(false);
    score->text = std::to_string(best);
}

void QuizContentSelectorItem::SetPersonality(const std::string& personality) {
    requiredRank->Owner().SetActive(false);
    scoreContainer->SetActive(false);
    lowerFullWidthText->Owner().SetActive(true);
    lowerFullWidthText->text = personality.empty() ? "..." : personality;
}

// --- The list ---

std::shared_ptr<TaskChain> QuizSelectorController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({CARD}));
    factualQuizLauncher = &CreateController<FactualQuizLauncher>();
    chain->Add(factualQuizLauncher->GetInitialisationTasks());
    profileQuizLauncher = &CreateController<ProfileQuizLauncher>();
    chain->Add(profileQuizLauncher->GetInitialisationTasks());
    AddEventListener(QuizController::BACK_FROM_QUIZ_SELECTED, Bind<&QuizSelectorController::BackToList>(this));
    return chain;
}

std::shared_ptr<TaskChain> QuizSelectorController::GetActivationTasks(Data activationData) {
    const auto& wanted = activationData.As<QuizSelectorArgs>();
    const auto args = std::make_shared<HorizontalContentSelectorArgsOf<QuizContentSelectorItem>>();
    args->Title = wanted.Title;
    args->ContentPageOptionPrefab = GetLoadedObject<Platform::Template>(CARD);
    args->OnBackClicked = Bind(this, [this] { BubbleEventUp(QuizController::BACK_FROM_QUIZ_SELECTOR); });
    args->OnCloseClicked = Bind(this, [this] { BubbleEventUp(QuizController::CLOSE); });
    std::vector<QuizPointer> quizzes = wanted.Quizes;
    SortByAcquisition(quizzes);
    args->Content = {quizzes.begin(), quizzes.end()};
    args->OnContentItemCreated = Bind(this, [this, quizzes](const ContentPointer& content, QuizContentSelectorItem& item) {
        const auto quiz = std::ranges::find(quizzes, content);
        OnContentItemCreated(*quiz, item, static_cast<int>(quiz - quizzes.begin()) + 1);
    });

    auto chain = AbstractController::GetActivationTasks(activationData);
    contentSelector = &CreateController<HorizontalContentSelectorController>();
    chain->Add(contentSelector->GetInitialisationTasks(args));
    if (wanted.QuizToLaunch)
        chain->AddFunctionCallTask([this, quiz = wanted.QuizToLaunch] { Launch(quiz); });
    else
        chain->AddTaskDelegate([this] { return contentSelector->GetActivationTasks(); });
    return chain;
}

void QuizSelectorController::Deactivate() {
    AbstractController::Deactivate();
    if (contentSelector) contentSelector->Destroy();
}

// What the player owns comes first, the oldest at the top.
void QuizSelectorController::SortByAcquisition(std::vector<QuizPointer>& quizzes) const {
    const Inventory& inventory = gameManager.User->Inventory;
    std::ranges::stable_sort(quizzes, [&](const QuizPointer& a, const QuizPointer& b) {
        const InventoryEntry *first = inventory.GetItemByID(a->ID), *second = inventory.GetItemByID(b->ID);
        return first && (!second || first->AcquisitionTime < second->AcquisitionTime);
    });
}

void QuizSelectorController::OnContentItemCreated(const QuizPointer& quiz, QuizContentSelectorItem& item, int number) {
    item.Owner().Name = quiz->ID;
    if (!gameManager.User->Inventory.GetItemByID(quiz->ID)) return item.SetUnavailable();
    const Localisation& texts = Localisation::Get();
    VornProfile& profile = AsGameManager(gameManager).Profile();
    const QuizInfo& info = profile.QuizData.GetQuizInfoById(quiz->ID);
    item.SetAvailable(Platform::FormatText(texts.GetTranslation("interface.QUIZ.SELECTOR.QUIZ"), {number}),
                      quiz->LocalisedDescriptorFilePath(), profile.NotificationData.Get(quiz->ID) != nullptr);
    if (dynamic_cast<FactualQuizDefinition*>(quiz.get()))
        item.SetScore(info.GetBest("Score"));
    else
        item.SetPersonality(info.Trait ? texts.GetTranslation(*info.Trait, quiz->LocalisedContentFilePath()) : "");
    item.Button->Clicked += Bind(this, [this, quiz] { Launch(quiz); });
}

// --- One of them ---

void QuizSelectorController::Launch(const QuizPointer& quiz) {
    contentSelector->Deactivate();
    QuizController::ShowPage(*(dynamic_cast<FactualQuizDefinition*>(quiz.get()) ? factualQuizLauncher : profileQuizLauncher), quiz);
}

void QuizSelectorController::BackToList() {
    factualQuizLauncher->Deactivate();
    profileQuizLauncher->Deactivate();
    QuizController::ShowPage(*contentSelector);
}

}  // namespace Game
