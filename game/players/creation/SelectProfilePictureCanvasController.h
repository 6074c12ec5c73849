#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/Toggle.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SelectProfilePictureCanvas = "Prefabs/UI/Canvas/SelectProfilePictureCanvas";
}

namespace Game {

class SelectProfilePictureElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> acceptButton;
    Platform::Ref<Platform::Image> avatarLarge;
    Platform::Ref<Platform::Object> pictures;  // a toggle for each sticker
    COMPONENT(SelectProfilePictureElements, Platform::Component, acceptButton, avatarLarge, pictures)
};

// "Choose your picture": one of the stickers, which is also shown large.
class SelectProfilePictureCanvasController : public Engine::Screen<SelectProfilePictureElements> {
public:
    static constexpr Engine::NamedEvent<int> PROFILE_PICTURE_SELECTED{"AvatarSelected"};  // the sticker's number

    SelectProfilePictureCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SelectProfilePictureCanvas) {}

private:
    void SetupUI() override;
    void ActivateUI() override;
    void HandleToggled(int stickerID, bool on);
    void HandleAccepted();

    std::vector<Platform::Ref<Platform::Toggle>> toggles;  // by the sticker's number
    int profileStickerID = 0;
};

}  // namespace Game
