/*
 * Works out every frame how the player stands with the needed tool, and shows it. FindState turns
 * cell, ownership and activation into one state; Show passes that to Wonder for the jump button,
 * Think for the thought and Offer for the action's bubble. TryRun asks for the activated tool
 * before the base's own checks, and PerformAction then uses it up. Derived classes change the area
 * through IsPlayerHere and the display through Show.
 */
#include "game/level/actions/items/InventoryKeyedTSA.h"

#include <cmath>

#include "game/inventory/InventoryIcons.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(InventoryKeyedTSA)

void InventoryKeyedTSA::OnStart() {
    // Has to come first: it sets Player, to whom the thought bubble is attached below.
    TileSpecialAction::OnStart();
    const auto icons = InventoryIcons::Load();
    NeededIcon = icons->IconOf(ContentDefines::NameOf(keyItemName));
    QuestionmarkIcon = icons->questionMarkIcon;
    InventoryIcon = icons->inventoryIcon;
    CreatePlayerThoughtBubble();
}

void InventoryKeyedTSA::CreatePlayerThoughtBubble() {
    playerThoughtBubble = ThoughtBubble::Instantiate(&Player->Owner(), "InventoryKeyedTSA_" + ContentDefines::NameOf(keyItemName));
    if (!playerThoughtBubble) return;
    playerThoughtBubble->SetIsIconFlip(IsIconFlip);
    if (const Object* point = Player->Owner().Child("ThoughtBubblePoint"))
        playerThoughtBubble->Owner().Transform.SetPosition(point->Transform.Position());
    playerThoughtBubble->Owner().SetActive(false);
}

// --- Where the player is, and what it has ---

bool InventoryKeyedTSA::IsPlayerHere() const {
    return Tile && Player->CurrentGrid == Tile->Grid;
}
bool InventoryKeyedTSA::IsItemOwned() const {
    return Player->PlayerOwnsInventoryItem(keyItemName);
}
bool InventoryKeyedTSA::IsActivated() const {
    return Player->PlayerHasActivatedInventoryItem(keyItemName) && IsItemOwned();
}

InventoryKeyedTSA::States InventoryKeyedTSA::FindState() const {
    // Tested before the tool, so an action that is disabled, in use or done looks the same as an
    // empty tile.
    if (!IsPlayerHere() || !IsButtonAvailable()) return States::PlayerOffTile;
    if (!IsItemOwned()) return States::ItemNotOwned;
    return IsActivated() ? States::ItemActive : States::ItemInactive;
}

// --- What shows it ---

void InventoryKeyedTSA::OnFrame() {
    // The base's OnFrame is left out on purpose of the state: it would fade the button in by cell
    // and availability alone, even without the tool.
    UpdateAvailability();
    Show(FindState());
}

void InventoryKeyedTSA::Show(States newState) {
    Wonder(newState == States::ItemNotOwned);
    Think(newState == States::ItemNotOwned || newState == States::ItemInactive);
    Offer(newState == States::ItemActive);
}

const std::shared_ptr<Sprite>& InventoryKeyedTSA::WantedIcon() const {
    constexpr double SECONDS = 1;
    // Alternates by the second: at 4.3 s the remainder is 0.3, below 1, and the question mark
    // shows; at 5.3 s it is 1.3 and the tool shows. Once the tool is owned, it stays.
    const bool asks = !IsItemOwned() && std::fmod(Time::Now(), 2 * SECONDS) < SECONDS;
    return asks ? QuestionmarkIcon : NeededIcon;
}

void InventoryKeyedTSA::Think(bool ofTool) {
    if (!playerThoughtBubble) return;
    if (!ofTool) return playerThoughtBubble->FadeOut(false);
    playerThoughtBubble->SetIconSprite(WantedIcon());
    playerThoughtBubble->FadeIn();
}

void InventoryKeyedTSA::StopThinking() {
    if (playerThoughtBubble) playerThoughtBubble->FadeOut(true);
}

void InventoryKeyedTSA::Wonder(bool wonders) {
    // Acts only on a change. The jump button is shared by all such actions of this player, and
    // clearing it every frame would wipe the icon another one has set.
    if (std::exchange(isWondering, wonders) == wonders) return;
    UIInput& jumpButton = *Player->UserInput->UIInput;
    wonders ? jumpButton.SetIcon(QuestionmarkIcon, false) : jumpButton.ClearIcon();
}

void InventoryKeyedTSA::Offer(bool offered) {
    if (Button) offered ? Button->FadeIn() : Button->FadeOut();
}

// --- Doing it ---

bool InventoryKeyedTSA::TryRun() {
    // Without the tool the base isn't reached, so a OneShot isn't spent on a vain try.
    return IsActivated() && TileSpecialAction::TryRun();
}

void InventoryKeyedTSA::HandleButtonPressed() {
    // Names no item; it relies on TryRun having checked that the active one is keyItemName.
    Player->UseCurrentlyActiveItem();
}

}  // namespace Game
