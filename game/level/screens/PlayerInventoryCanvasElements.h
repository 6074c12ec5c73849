#pragma once

#include "game/inventory/InventoryCanvasElements.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// The bag of a level. Whoever hears OnPopoutClicked opens or closes it.
class PlayerInventoryCanvasElements : public InventoryCanvasElements {
public:
    static constexpr float FADE_DURATION = 0.25f;  // seconds

    std::shared_ptr<Platform::SoundClip> itemSelectedSFX;
    Platform::Ref<Platform::Button> arrowButton, cameraButton;
    Platform::Ref<Platform::OpacityGroup> selectedAbilityContainer;  // the tool in the hand, beside the closed bag
    Platform::Ref<Platform::Image> selectedAbilityIcon;

    Platform::Event<> OnPopoutClicked, OnCameraClicked;

    void OnClickedArrow();
    void FadeSelectedAbilityIcon(bool fadeIn) { isAbilityIconVisible = fadeIn; }

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(PlayerInventoryCanvasElements, InventoryCanvasElements, itemSelectedSFX, arrowButton, cameraButton, selectedAbilityContainer,
              selectedAbilityIcon)

private:
    bool isAbilityIconVisible = false;
};

}  // namespace Game
