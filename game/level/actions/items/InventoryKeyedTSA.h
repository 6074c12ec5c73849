#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/level/actions/ThoughtBubble.h"
#include "game/level/actions/TileSpecialAction.h"

namespace Game {

// Something that needs a tool in the player's hand. Until then the player thinks of that tool, and wonders while the bag lacks it.
class InventoryKeyedTSA : public TileSpecialAction {
public:
    using ItemTypes = ContentDefines::PlayerInventoryItemTypes;
    enum class States { PlayerOffTile = 0, ItemNotOwned = 1, ItemInactive = 2, ItemActive = 3 };  // inactive: it is in the bag

    ItemTypes keyItemName = ItemTypes::SlingShot;
    std::shared_ptr<Platform::Sprite> NeededIcon, QuestionmarkIcon, InventoryIcon;  // of the tool; for one that isn't known; of the bag

    bool TryRun() override;
    void PerformAction(Platform::Object&) override { HandleButtonPressed(); }
    virtual void HandleButtonPressed();  // uses the tool up

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(InventoryKeyedTSA, TileSpecialAction, keyItemName)

protected:
    virtual bool IsPlayerHere() const;
    virtual void Show(States newState);  // every frame: thoughts, and what is offered

    bool IsItemOwned() const;
    bool IsActivated() const;
    void Think(bool ofTool);    // fades the thought in or out
    void Offer(bool offered);   // the same with the bubble of the action
    void StopThinking();        // for good
    void Wonder(bool wonders);  // on the jump button
    // Of the tool; in turn with a question mark while the player has none.
    const std::shared_ptr<Platform::Sprite>& WantedIcon() const;

private:
    States FindState() const;
    void CreatePlayerThoughtBubble();

    Platform::Ref<ThoughtBubble> playerThoughtBubble;
    bool isWondering = false;
};

}  // namespace Game
