#include "game/players/creation/SelectProfilePictureCanvasController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "game/ui/UICanvasNames.h"
#include "platform/screen/Button.h"

namespace Game {

using Engine::NodeUtils::GetComponentNamed;
using UICanvasNames::SelectProfilePictureCanvas;

std::shared_ptr<Engine::TaskChain> SelectProfilePictureCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({SelectProfilePictureCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void SelectProfilePictureCanvasController::SetupUI() {
    Platform::Object& root = InstantiateRootElement(SelectProfilePictureCanvas);
    acceptButton = GetComponentNamed<Platform::Button>(root, "AcceptButton");
    largePicture = GetComponentNamed<Platform::Image>(root, "AvatarLarge");
    for (Platform::Toggle* toggle : root.GetAllBelow<Platform::Toggle>()) {
        const int stickerID = static_cast<int>(toggles.size());
        GetComponentNamed<Platform::Image>(toggle->Owner(), "Image")->Sprite =
            AsGameManager(gameManager).ProfileStickers->GetSticker(stickerID);
        toggle->Changed += Platform::Bind(this, [this, stickerID](bool on) { HandleToggled(stickerID, on); });
        toggles.emplace_back(toggle);
    }
}

std::shared_ptr<Engine::TaskChain> SelectProfilePictureCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    return chain;
}

void SelectProfilePictureCanvasController::ActivateUI() {
    AddButtonListener(acceptButton.Get(), Platform::Bind<&SelectProfilePictureCanvasController::HandleAccepted>(this));
    toggles.front()->SetOn(true);
    HandleToggled(0, true);
}

// One picture is always chosen: another one takes its place, a second tap does nothing.
void SelectProfilePictureCanvasController::HandleToggled(int stickerID, bool on) {
    if (!on) {
        if (stickerID == profileStickerID) toggles[stickerID]->SetOn(true);
        return;
    }
    const int before = std::exchange(profileStickerID, stickerID);
    largePicture->Sprite = AsGameManager(gameManager).ProfileStickers->GetSticker(stickerID);
    if (before != stickerID) toggles[before]->SetOn(false);
}

void SelectProfilePictureCanvasController::HandleAccepted() {
    LogScreenEvent(Engine::AnalyticEvents::PROFILE_PICTURE_SELECTED);
    BubbleEventUp(PROFILE_PICTURE_SELECTED, profileStickerID);
}

}  // namespace Game
