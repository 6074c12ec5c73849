#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "engine/ui/widgets/SwipeDetector.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputField.h"
#include "platform/screen/RawImage.h"

// What the theatre's screens are made of.
namespace Game::Theatre {

class TheaterCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(TheaterCanvasElements, Platform::Component, closeButton)
};

class VideoDetailsElements : public Platform::Component {
public:
    Platform::Ref<Platform::RawImage> coverImage;
    Platform::Ref<Platform::Object> coverImageLoadingSpinner, curtain;  // the second one while no film is chosen
    Platform::Ref<Engine::LocalisedText> detailsText;                   // says what to do while no film is chosen
    Platform::Ref<Platform::Object> details;
    COMPONENT(VideoDetailsElements, Platform::Component, coverImage, coverImageLoadingSpinner, curtain, detailsText, details)
};

class VideoSelectorCanvasElements : public Platform::Component {
public:
    Platform::Ref<VideoDetailsElements> detailsPanel;  // copied for each film, never shown itself
    Platform::Ref<Platform::Object> noInternetPanel, MenusContainer;
    Platform::Ref<Platform::Text> VideoIndexText;
    Platform::Ref<Platform::Button> resfreshButton, NextVideoButton, PreviousVideoButton;
    Platform::Ref<Engine::SwipeDetector> ScrollWheelSwipeDetector, PlayLeverSwipeDetector;
    COMPONENT(VideoSelectorCanvasElements, Platform::Component, detailsPanel, noInternetPanel, MenusContainer, VideoIndexText,
              resfreshButton, NextVideoButton, PreviousVideoButton, ScrollWheelSwipeDetector, PlayLeverSwipeDetector)
};

// --- The menus ---

class MainMenuVideoCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> titleText;
    Platform::Ref<Platform::Button> PlayButton, FilterButton, SearchButton;
    COMPONENT(MainMenuVideoCanvasElements, Platform::Component, titleText, PlayButton, FilterButton, SearchButton)
};

// One of the tags that films can have.
class VideoTagSelector : public Platform::Component {
public:
    std::shared_ptr<Platform::Sprite> selectedSprite, unselectedSprite;
    Platform::Ref<Platform::Image> selectedImage;
    Platform::Ref<Platform::Text> buttonText;
    Platform::Ref<Platform::Button> button;

    bool IsSelected = false;
    Platform::Event<> SelectorClicked;

    const std::string& Tag() const { return buttonText->text; }
    void SetTag(const std::string& tag) { buttonText->text = tag; }

    void OnCreated() override { UpdateImage(); }
    void Toggle();  // the button was clicked
    COMPONENT(VideoTagSelector, Platform::Component, selectedSprite, unselectedSprite, selectedImage, buttonText, button, Toggle)

private:
    void UpdateImage();
};

class FilterVideoCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> DoneButton, PlayButton;
    Platform::Ref<Platform::Object> TagSelectorLayoutGroup;
    std::shared_ptr<Platform::Template> tagSelector;
    COMPONENT(FilterVideoCanvasElements, Platform::Component, DoneButton, PlayButton, TagSelectorLayoutGroup, tagSelector)
};

// A word that many search for.
class CommonSearchButton : public Platform::Component {
public:
    Platform::Ref<Platform::Text> buttonText;
    Platform::Ref<Platform::Button> button;
    Platform::Event<const std::string&> SelectSearchTerm;

    void OnCreated() override;
    COMPONENT(CommonSearchButton, Platform::Component, buttonText, button)
};

class SearchVideoCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::InputField> SearchField;
    Platform::Ref<Platform::Button> SearchButton, DoneButton, PlayButton;
    Platform::Ref<Platform::Object> CommonSearchButtonsContainer;
    std::shared_ptr<Platform::Template> commonSearchButton;
    COMPONENT(SearchVideoCanvasElements, Platform::Component, SearchField, SearchButton, DoneButton, PlayButton,
              CommonSearchButtonsContainer, commonSearchButton)
};

}  // namespace Game::Theatre
