#include "game/theatre/VideoElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game::Theatre {

REGISTER_COMPONENT(TheaterCanvasElements)
REGISTER_COMPONENT(VideoDetailsElements)
REGISTER_COMPONENT(VideoSelectorCanvasElements)
REGISTER_COMPONENT(MainMenuVideoCanvasElements)
REGISTER_COMPONENT(VideoTagSelector)
REGISTER_COMPONENT(FilterVideoCanvasElements)
REGISTER_COMPONENT(CommonSearchButton)
REGISTER_COMPONENT(SearchVideoCanvasElements)

void VideoTagSelector::Toggle() {
    IsSelected = !IsSelected;
    UpdateImage();
    SelectorClicked.Raise();
}

void VideoTagSelector::UpdateImage() {
    selectedImage->Sprite = IsSelected ? selectedSprite : unselectedSprite;
}

void CommonSearchButton::OnCreated() {
    button->Clicked += Platform::Bind(this, [this] { SelectSearchTerm.Raise(buttonText->text); });
}

}  // namespace Game::Theatre
