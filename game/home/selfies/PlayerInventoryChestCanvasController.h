#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/selfies/SelfieRoom.h"
#include "game/inventory/InventoryCanvasElements.h"

namespace Game {

// The chest at home.
class InventoryChestCanvasElements : public InventoryCanvasElements {
public:
    Platform::Ref<Platform::Object> titleBar;
    Platform::Ref<Platform::Button> closeButton;

    Platform::Event<> OnCloseButtonPressed;

    void OnCreated() override;
    COMPONENT(InventoryChestCanvasElements, InventoryCanvasElements, titleBar, closeButton)
};

// What the player owns for the stories. It opens and closes with the chest's lid.
class PlayerInventoryChestCanvasController : public Engine::Screen<InventoryChestCanvasElements> {
public:
    PlayerInventoryChestCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void SetInventoryVisible(bool isVisible);

private:
    void SetupUI() override;

    Platform::Ref<SelfieRoom> room;
};

}  // namespace Game
