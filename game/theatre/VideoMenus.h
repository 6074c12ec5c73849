#pragma once

#include "engine/framework/game/Screen.h"
#include "game/theatre/VideoElements.h"

// The three menus of the theatre, of which one is shown. They only tell what the player wants.
namespace Game::Theatre {

enum class MenuState { None = 0, Main = 1, Filter = 2, Search = 3 };

template <class TElements>
class VideoMenuController : public Engine::Screen<TElements> {
public:
    using Engine::Screen<TElements>::Screen;

    Platform::Event<> PlayVideo;
    Platform::Event<MenuState> ChangeMenu;

    void SetCanvasParent(Platform::Object& newParent) {
        this->RootTransform->Owner().SetParent(&newParent, Platform::KeepPose::Local);
        this->RootTransform->SetOffsets({0, 0}, {0, 0});
    }
    void SetPlayButtonEnabled(bool isEnabled) const { this->elements->PlayButton->interactable = isEnabled; }

protected:
    void Offer(const Platform::Ref<Platform::Button>& button, MenuState menu) {
        this->AddButtonListener(button, [this, menu] { ChangeMenu.Raise(menu); });
    }
    void OfferPlay(const Platform::Ref<Platform::Button>& button) {
        this->AddButtonListener(button, [this] { PlayVideo.Raise(); });
    }
};

class MainMenuVideoSelectionCanvasController : public VideoMenuController<MainMenuVideoCanvasElements> {
public:
    MainMenuVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void SetTitle(const std::string& title) const { elements->titleText->text = title; }
    void SetButtonsEnabled(bool isEnabled) const;  // all but that which plays, here and below

protected:
    void ActivateUI() override;
};

// A switch for each tag; films that have one of the chosen ones stay.
class FilterVideoSelectionCanvasController : public VideoMenuController<FilterVideoCanvasElements> {
public:
    FilterVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<std::vector<std::string>> Filter;  // the chosen tags; also when there are none

    void CreateTagButtons(const std::vector<std::string>& videoTags);
    void SetButtonsEnabled(bool isEnabled) const;

protected:
    void ActivateUI() override;

private:
    void OnFilterButtonClicked();
    void ShowTutorial();

    std::vector<Platform::Ref<VideoTagSelector>> videoTagSelectors;
};

// A line to type in, and words to begin with.
class SearchVideoSelectionCanvasController : public VideoMenuController<SearchVideoCanvasElements> {
public:
    SearchVideoSelectionCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<std::string> SearchByString;  // never empty

    void CreateCommonSearchButtons(const std::vector<std::string>& commonSearchTerms);
    void SetButtonsEnabled(bool isEnabled) const;

protected:
    void ActivateUI() override;

private:
    void HandleStringSearchButtonClicked();
    void SetSearchTerm(const std::string& searchTerm);

    std::vector<Platform::Ref<CommonSearchButton>> searchTermButtons;
};

}  // namespace Game::Theatre
