#pragma once

#include "game/inventory/InventoryIcons.h"
#include "game/inventory/InventoryItemView.h"
#include "game/ui/PopoutState.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// What the bag of a level and the chest at home share: two rows of places that open and close. Whoever hears OnPopoutClicked moves them,
// and calls HandleStateChange at the end.
class InventoryCanvasElements : public Platform::Component {
public:
    static constexpr float FADE_DURATION = 0.25f;  // seconds

    std::shared_ptr<Platform::SoundClip> itemSelectedSFX;
    Platform::Ref<Platform::Button> cameraButton;
    Platform::Ref<Platform::OpacityGroup> content;
    Platform::Ref<Platform::RectTransform> slotsContainer, topSlotsRow, bottomSlotsRow;
    Platform::Ref<InventoryItemSlot> templateInventoryItemSlot;
    Platform::Ref<Platform::Object> templateButton;  // with an InventoryItemView
    std::shared_ptr<const InventoryIcons> inventoryIconsConfig;

    PopoutState CurrentState = PopoutState::Closed;
    bool isAnimatingContainer = false;
    Platform::Event<> OnPopoutClicked, OnCameraClicked;

    void OnClickedArrow();
    void SetAnimationState(bool isAnimating) { isAnimatingContainer = isAnimating; }
    void HandleStateChange();
    void SetDefaultState() { CurrentState = PopoutState::Closed; }

    void OnCreated() override { inventoryIconsConfig = InventoryIcons::Load(); }

    COMPONENT(InventoryCanvasElements, Platform::Component, itemSelectedSFX, cameraButton, content, slotsContainer, topSlotsRow,
              bottomSlotsRow, templateInventoryItemSlot, templateButton)
};

// The bag of a level.
class PlayerInventoryCanvasElements : public InventoryCanvasElements {
public:
    Platform::Ref<Platform::Button> arrowButton;
    Platform::Ref<Platform::OpacityGroup> selectedAbilityContainer;  // the tool in the hand, beside the closed bag
    Platform::Ref<Platform::Image> selectedAbilityIcon;

    void FadeSelectedAbilityIcon(bool fadeIn);

    void OnCreated() override;

    COMPONENT(PlayerInventoryCanvasElements, InventoryCanvasElements, arrowButton, selectedAbilityContainer, selectedAbilityIcon)

private:
    Platform::Routine Fade(float from, float to);

    bool isAbilityIconVisible = false;
};

// The chest at home.
class InventoryChestCanvasElements : public InventoryCanvasElements {
public:
    Platform::Ref<Platform::Object> titleBar;
    Platform::Ref<Platform::Button> closeButton;

    Platform::Event<> OnCloseButtonPressed;

    void OnCreated() override;

    COMPONENT(InventoryChestCanvasElements, InventoryCanvasElements, titleBar, closeButton)
};

}  // namespace Game
