/*
 * Makes a set of toggles act as a choice of one profile picture, shows the chosen one large and
 * bubbles its number up on acceptance. The number is the toggle's position in the list.
 */
#include "game/players/creation/SelectProfilePictureCanvasController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SelectProfilePictureElements)

void SelectProfilePictureCanvasController::SetupUI() {
    for (Platform::Toggle* toggle : elements->pictures->GetAllBelow<Platform::Toggle>()) {
        // Taken before the toggle is added, so the first gets 0 and the number also serves as
        // index into toggles.
        const int stickerID = static_cast<int>(toggles.size());
        Engine::NodeUtils::GetComponentNamed<Platform::Image>(toggle->Owner(), "Image")->Sprite =
            AsGameManager(gameManager).ProfileStickers->GetSticker(stickerID);
        toggle->Changed += Platform::Bind(this, [this, stickerID](bool on) { HandleToggled(stickerID, on); });
        toggles.emplace_back(toggle);
    }
}

void SelectProfilePictureCanvasController::ActivateUI() {
    AddButtonListener(elements->acceptButton, [this] { HandleAccepted(); });
    toggles.front()->SetOn(true);
    // Called directly as well, so the large picture is set even if the toggle was on already. A
    // repeated call with 0 switches nothing off.
    HandleToggled(0, true);
    LogScreenLoaded();
}

// One picture is always chosen: another one takes its place, a second tap does nothing.
void SelectProfilePictureCanvasController::HandleToggled(int stickerID, bool on) {
    if (!on) {
        // The chosen one was tapped again, so it is switched back on.
        if (stickerID == profileStickerID) toggles[stickerID]->SetOn(true);
        return;
    }
    // The new number must be stored before the old toggle goes off. From 0 to 2, toggle 0 then
    // reports off while 2 is chosen and is left alone; with 0 still stored, it would be switched
    // on again.
    const int before = std::exchange(profileStickerID, stickerID);
    elements->avatarLarge->Sprite = AsGameManager(gameManager).ProfileStickers->GetSticker(stickerID);
    if (before != stickerID) toggles[before]->SetOn(false);
}

void SelectProfilePictureCanvasController::HandleAccepted() {
    LogScreenEvent(Engine::AnalyticEvents::PROFILE_PICTURE_SELECTED);
    BubbleEventUp(PROFILE_PICTURE_SELECTED, profileStickerID);
}

}  // namespace Game
