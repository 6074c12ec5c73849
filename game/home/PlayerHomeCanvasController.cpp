/*
 * Lays the controls for going between rooms over the home, and shows or hides them by what the
 * camera and the rooms report. SetupUI subscribes to both; ActivateUI then places the camera, and
 * that first report sets the current room and the labels. The listeners must therefore be in place
 * before Initialise is called.
 */
#include "game/home/PlayerHomeCanvasController.h"

#include "game/manager/WaysOut.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID PlayerHomeCanvas = "Prefabs/UI/Canvas/PlayerHomeCanvas";
}

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(PlayerHomeCanvasElements)

PlayerHomeCanvasController::PlayerHomeCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::PlayerHomeCanvas) {}

void PlayerHomeCanvasController::SetContentEnabled(bool enabled) {
    SetTitleEnabled(enabled);
    SetButtonsEnabled(enabled);
}

void PlayerHomeCanvasController::SetupUI() {
    // The camera belongs to the scene, which must be loaded by now, as the result is used at once.
    cycleCam = Platform::Scenes::Get().FindFirst<CyclingCamera>();
    FollowCamera();
    for (const auto& room : cycleCam->rooms) FollowRoom(*room);

    // A finger that is still on its way when the player enters a room moves nothing.
    const auto swipe = [this](void (CyclingCamera::*cycle)()) {
        return Bind(this, [this, cycle] {
            // The container's visibility doubles as the lock for swipes, so hiding the buttons
            // also stops swiping.
            if (elements->buttonContainer->Active()) (cycleCam.Get()->*cycle)();
        });
    };
    elements->swipeDetector->SwipeLeft += swipe(&CyclingCamera::CycleForward);
    elements->swipeDetector->SwipeRight += swipe(&CyclingCamera::CycleBackward);
}

void PlayerHomeCanvasController::ActivateUI() {
    AddButtonListener(elements->rightButton, [this] { cycleCam->CycleForward(); });
    AddButtonListener(elements->leftButton, [this] { cycleCam->CycleBackward(); });
    AddButtonListener(elements->closeButton, [this] { WaysOut::ToOlvane(gameManager); });
    cycleCam->Initialise();
}

void PlayerHomeCanvasController::FollowCamera() {
    cycleCam->OnIsMovingChanged += Bind(this, [this](bool moving) {
        SetContentEnabled(!moving);
        // The room being left can't be entered during the move. Before the first room report there
        // is none to bar.
        if (moving && currentRoom) currentRoom->entryProvider->SetEnabled(false);
    });
    cycleCam->OnRoomChange += Bind(this, [this](Room& current, Room& right, Room& left) {
        currentRoom = &current;
        // Comes with the report that the camera is at rest, so entry opens for the room in view
        // and not for one passed on the way.
        current.entryProvider->SetEnabled(true);
        elements->leftLabel->SetLocalisedTextID(left.localisationId);
        elements->rightLabel->SetLocalisedTextID(right.localisationId);
    });
}

void PlayerHomeCanvasController::FollowRoom(Room& room) {
    room.OnEnterStart += Bind(this, [this] { SetContentEnabled(false); });
    room.OnEnterEnd += Bind(this, [this] { SetTitleEnabled(false); });
    // On the way out the title returns first. The button container waits for OnExitEnd, so no
    // swipe can move the camera while the room is still being left.
    room.OnExitStart += Bind(this, [this] { SetTitleEnabled(true); });
    room.OnExitEnd += Bind(this, [this] { SetContentEnabled(true); });
}

}  // namespace Game
