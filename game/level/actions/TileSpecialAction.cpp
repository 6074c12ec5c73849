#include "game/level/actions/TileSpecialAction.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TileSpecialAction)

void TileSpecialAction::OnStart() {
    Player = VUVManager::Instance()->Player;
    Tile = Owner().Get<Game::Tile>();
}

bool TileSpecialAction::IsButtonAvailable() const {
    return !ManualButtonDisable && !(OneShot && isDone) && !buttonInUse && !Player->UsingInteractiveObject();
}

bool TileSpecialAction::CheckAvailability() const {
    return IsButtonAvailable() && Player->CanPerformAction();
}

bool TileSpecialAction::TryRun() {
    if (!CheckAvailability()) return false;
    PerformAction(Owner());
    isDone = true;
    return true;
}

void TileSpecialAction::Reset() {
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
    Button->Owner().SetActive(false);
}

void TileSpecialAction::OnFrame() {
    UpdateAvailability();
    if (!Button) return;
    if (Player->CurrentGrid == Tile->Grid && IsButtonAvailable())
        Button->FadeIn();
    else
        Button->FadeOut();
}

}  // namespace Game
