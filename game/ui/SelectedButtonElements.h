#pragma once

#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// One of several pictures to choose from. The chosen one has a tick.
class SelectedButtonElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> elementImage, tickImage, bgImage, lockImage;
    Platform::Ref<Platform::Button> selectButton;
    std::shared_ptr<Platform::Material> deselectedMaterial, selectedMaterial;  // of bgImage

    void Select() { Show(true); }
    void Deselect() { Show(false); }

    COMPONENT(SelectedButtonElements, Platform::Component, elementImage, tickImage, bgImage, lockImage, selectButton, deselectedMaterial,
              selectedMaterial)

private:
    void Show(bool selected);
};

}  // namespace Game
