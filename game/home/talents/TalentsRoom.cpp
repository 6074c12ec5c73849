/*
 * Moves the camera between the room's zoom points and reports where it stands through one state. A
 * move to or from the board sets a passing state first and the final one in the camera's callback.
 */
#include "game/home/talents/TalentsRoom.h"

#include "platform/scene/RegisterComponent.h"

using enum Game::TalentsRoomState;

namespace Game {

REGISTER_COMPONENT(TalentsRoom)
REGISTER_COMPONENT(AttributeObject)
REGISTER_COMPONENT(TalentsRoomBridge)

void TalentsRoom::SetState(TalentsRoomState newState) {
    // The new state is stored before the event, so listeners that ask State() get it. Setting the
    // same state again raises nothing.
    if (std::exchange(state, newState) != newState) OnStateChange.Raise(newState);
}

void TalentsRoom::HandleEnteringRoom() {
    MoveCameraTo(*enhancementsZoomPoint, Platform::Bind(this, [this] {
        FinishEntering();
        SetState(EnhcancementSelectionState);
    }));
}

void TalentsRoom::HandleZoomToAttributesBoard() {
    SetState(EnteringAttributesBoardState);
    MoveCameraTo(*talentsBoardZoomPoint, Platform::Bind(this, [this] { SetState(AttributeSelectionState); }));
}

void TalentsRoom::HandleZoomOutOfAttributesBoard() {
    SetState(ExitingAttributesBoardState);
    MoveCameraTo(*enhancementsZoomPoint, Platform::Bind(this, [this] { SetState(EnhcancementSelectionState); }));
}

void TalentsRoom::HandleExitingRoom() {
    MoveCameraTo(*roomCameraPosition, Platform::Bind<&TalentsRoom::FinishExiting>(this));
    SetState(InactiveState);
}

void AttributeObject::SetTicks(int activeTicks) {
    // With three ticks and two points, ticks 0 and 1 are shown and tick 2 is hidden. A number
    // above the size shows them all.
    for (int i = 0; i < static_cast<int>(ticks.size()); ++i) ticks[i]->SetActive(i < activeTicks);
}

}  // namespace Game
