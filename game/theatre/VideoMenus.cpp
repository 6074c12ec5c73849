#include "game/theatre/VideoMenus.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/SimpleTutorialSequenceController.h"

namespace Game::UICanvasNames {
const Engine::AssetID SearchVideoCanvas = "Prefabs/UI/Canvas/SearchVideoCanvas";
const Engine::AssetID FilterVideoCanvas = "Prefabs/UI/Canvas/FilterVideoCanvas";
const Engine::AssetID MainMenuVideoCanvas = "Prefabs/UI/Canvas/MainMenuVideoCanvas";
const Engine::AssetID TOTSTutorialCanvas_3 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_3";
}  // namespace Game::UICanvasNames

using Platform::Bind;

namespace Game::Theatre {

// --- What to do ---

MainMenuVideoSelectionCanvasController::MainMenuVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager,
                                                                               AbstractController* parent)
    : VideoMenuController(gameManager, parent, UICanvasNames::MainMenuVideoCanvas) {}

void MainMenuVideoSelectionCanvasController::ActivateUI() {
    OfferPlay(elements->PlayButton);
    Offer(elements->FilterButton, MenuState::Filter);
    Offer(elements->SearchButton, MenuState::Search);
}

void MainMenuVideoSelectionCanvasController::SetButtonsEnabled(bool isEnabled) const {
    elements->FilterButton->interactable = elements->SearchButton->interactable = isEnabled;
}

// --- By tags ---

FilterVideoSelectionCanvasController::FilterVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager,
                                                                           AbstractController* parent)
    : VideoMenuController(gameManager, parent, UICanvasNames::FilterVideoCanvas) {}

void FilterVideoSelectionCanvasController::ActivateUI() {
    ShowTutorial();
    Offer(elements->DoneButton, MenuState::Main);
    OfferPlay(elements->PlayButton);
    OnFilterButtonClicked();  // what was chosen at the last visit
}

void FilterVideoSelectionCanvasController::ShowTutorial() {
    TutorialData& seen = AsGameManager(gameManager).Profile().TutorialData;
    if (seen.TOTSPlaylistTutorialComplete) return;
    auto& tutorial = CreateController<SimpleTutorialSequenceController>();
    tutorial.OnTutorialCompleted += Bind(this, [&seen] { seen.TOTSPlaylistTutorialComplete = true; });
    tutorial.GetInitialiseAndActivateTasks(std::vector{UICanvasNames::TOTSTutorialCanvas_3})->Execute();
}

void FilterVideoSelectionCanvasController::CreateTagButtons(const std::vector<std::string>& videoTags) {
    for (const std::string& tag : videoTags) {
        VideoTagSelector& selector = *elements->tagSelector->Instantiate(elements->TagSelectorLayoutGroup.Get()).Get<VideoTagSelector>();
        selector.Owner().Name = tag;
        selector.SetTag(tag);
        selector.SelectorClicked += Bind<&FilterVideoSelectionCanvasController::OnFilterButtonClicked>(this);
        videoTagSelectors.emplace_back(&selector);
    }
}

void FilterVideoSelectionCanvasController::OnFilterButtonClicked() {
    std::vector<std::string> tags;
    for (const auto& selector : videoTagSelectors)
        if (selector->IsSelected) tags.push_back(selector->Tag());
    Filter.Raise(tags);
}

void FilterVideoSelectionCanvasController::SetButtonsEnabled(bool isEnabled) const {
    elements->DoneButton->interactable = isEnabled;
    for (const auto& selector : videoTagSelectors) selector->button->interactable = isEnabled;
}

// --- By a word of the title ---

SearchVideoSelectionCanvasController::SearchVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager,
                                                                           AbstractController* parent)
    : VideoMenuController(gameManager, parent, UICanvasNames::SearchVideoCanvas) {}

void SearchVideoSelectionCanvasController::ActivateUI() {
    Offer(elements->DoneButton, MenuState::Main);
    OfferPlay(elements->PlayButton);
    AddButtonListener(elements->SearchButton, [this] { HandleStringSearchButtonClicked(); });
    HandleStringSearchButtonClicked();  // what was typed at the last visit
}

void SearchVideoSelectionCanvasController::CreateCommonSearchButtons(const std::vector<std::string>& commonSearchTerms) {
    for (const std::string& term : commonSearchTerms) {
        CommonSearchButton& button =
            *elements->commonSearchButton->Instantiate(elements->CommonSearchButtonsContainer.Get()).Get<CommonSearchButton>();
        button.Owner().Name = button.buttonText->text = term;
        button.SelectSearchTerm += Bind<&SearchVideoSelectionCanvasController::SetSearchTerm>(this);
        searchTermButtons.emplace_back(&button);
    }
}

void SearchVideoSelectionCanvasController::SetSearchTerm(const std::string& searchTerm) {
    elements->SearchField->SetValue(searchTerm);
    HandleStringSearchButtonClicked();
}

void SearchVideoSelectionCanvasController::HandleStringSearchButtonClicked() {
    if (const std::string wanted = elements->SearchField->Value(); !wanted.empty()) SearchByString.Raise(wanted);
}

void SearchVideoSelectionCanvasController::SetButtonsEnabled(bool isEnabled) const {
    elements->DoneButton->interactable = elements->SearchButton->interactable = isEnabled;
    for (const auto& button : searchTermButtons) button->button->interactable = isEnabled;
}

}  // namespace Game::Theatre
