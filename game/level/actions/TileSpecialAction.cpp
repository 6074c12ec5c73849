/*
 * Ties an action to the floor tile it stands on and runs it through TryRun, whether a jump or a
 * tap on the bubble asks for it. OnStart finds the player and the tile, so it has to run before
 * anything else here; a derived class may then create the Button. OnFrame refreshes the
 * availability first and fades the bubble by the result and the player's cell.
 */
#include "game/level/actions/TileSpecialAction.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TileSpecialAction)

void TileSpecialAction::OnStart() {
    Player = VUVManager::Instance()->Player;
    Tile = TileAt(Owner());
    if (Tile && !Tile->SpecialAction) Tile->SpecialAction = this;  // the first one is what a jump does
}

// The level's map may not be there yet.
Tile* TileSpecialAction::TileAt(const Object& place) {
    if (auto* own = place.Get<Game::Tile>()) return own;
    const Grid cell(place.Transform.Position());
    // Goes through the tiles of the whole level, so a caller that runs every frame should do its
    // cheaper tests first.
    for (auto* tile : Scenes::Get().FindAll<Game::Tile>())
        if (tile->TileType == TileData::TileTypes::Floor && Grid(tile->Owner().Transform.Position()) == cell) return tile;
    return nullptr;
}

bool TileSpecialAction::IsButtonAvailable() const {
    return !ManualButtonDisable && !(OneShot && isDone) && !buttonInUse && !Player->UsingInteractiveObject();
}

bool TileSpecialAction::IsAhead(Vector3 place) const {
    // Offset and facing must share a sign: a place 2 units to the left gives -2 * -1 = 2 for a
    // player facing left, so it is ahead. At the same x the product is 0, which is not ahead.
    return (place.x - Player->Owner().Transform.Position().x) * Player->DirectionX() > 0;
}
bool TileSpecialAction::RunsAwayFrom(Vector3 place) const {
    // With no input the product is 0, so a player who stands still never counts as running away.
    return !IsAhead(place) && Player->InputDirectionX * Player->DirectionX() > 0;
}

bool TileSpecialAction::CheckAvailability() const {
    return IsButtonAvailable() && Player->CanPerformAction();
}

bool TileSpecialAction::TryRun() {
    if (Player->IsDead() || !CheckAvailability()) return false;
    PerformAction(Owner());
    // PerformAction reports nothing back: isDone and the result mean that it was called, not that
    // it had an effect.
    isDone = true;
    return true;
}

void TileSpecialAction::Reset() {
    // This lifts a ban by others, too; whoever still needs it must set it again after a reset.
    isDone = ManualButtonDisable = false;
}

bool TileSpecialAction::ButtonEnabled() const {
    return Button && Button->Running();
}

void TileSpecialAction::CreateContextSensitiveButton(Object& parent, const std::string& bubbleName) {
    Button = ContextSensitiveButton::Instantiate(&parent, bubbleName);
    if (!Button) return;
    Button->Callback = Bind(this, [this] {
        OnButtonPressed();
        TryRun();
    });
    Button->SetPinDirection(PinDirection);
    Button->SetIsIconFlip(IsIconFlip);
    if (IconSprite) Button->SetIconSprite(IconSprite);
    if (PinLocation) Button->Owner().Transform.SetPosition(PinLocation->Transform.Position());
    // It starts switched off; OnFrame decides when it appears.
    Button->Owner().SetActive(false);
}

void TileSpecialAction::OnFrame() {
    UpdateAvailability();
    if (!Button) return;
    if (Tile && Player->CurrentGrid == Tile->Grid && IsButtonAvailable())
        Button->FadeIn();
    else
        Button->FadeOut();
}

}  // namespace Game
