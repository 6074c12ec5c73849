#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/Image.h"
#include "platform/screen/Toggle.h"

namespace Game {

// "Choose your picture": one of the stickers, which is also shown large.
class SelectProfilePictureCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent<int> PROFILE_PICTURE_SELECTED{"AvatarSelected"};  // the sticker's number

    SelectProfilePictureCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void ActivateUI();
    void HandleToggled(int stickerID, bool on);
    void HandleAccepted();

    Platform::Ref<Platform::Button> acceptButton;
    Platform::Ref<Platform::Image> largePicture;
    std::vector<Platform::Ref<Platform::Toggle>> toggles;  // by the sticker's number
    int profileStickerID = 0;
};

}  // namespace Game
