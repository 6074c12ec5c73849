#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/level/screens/PlayerInventoryCanvasElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID PlayerInventoryCanvasAssetID = "Prefabs/UI/Canvas/PlayerInventoryCanvas";
}

namespace Game {

// The player's bag in a level: a button that opens two rows, tools above and things to use up below. A tap takes a tool into the hand or
// puts it back.
class PlayerInventoryCanvasController : public Engine::Screen<PlayerInventoryCanvasElements> {
public:
    PlayerInventoryCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::PlayerInventoryCanvasAssetID) {}

    Platform::Event<> OnBagClicked, OnCameraClicked;  // it has opened or closed by then

    void SetInventoryVisible(bool isVisible, bool instantly);
    void ShowInventoryButton(bool state);

private:
    void SetupUI() override;
    using ItemType = ContentDefines::PlayerInventoryItemTypes;

    InventoryManager& Bag() const;
    void UpdateContent();
    void HandleInventoryItemClicked(ItemType type);
    void ShowActivation();
    void HandleInventoryVisibleChanged(bool isVisible);

    bool isExpanded = false;
    bool showIconOnHide = false;  // the tool in the hand is shown beside the closed bag
};

}  // namespace Game
