/*
 * Ties a canvas to a component that names its parts and to the controller that works them. SetupUI
 * has to run before ActivateUI, which marks and wires the squares that SetupUI made.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/SelectedButtonElements.h"
#include "platform/screen/LayoutGroup.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID ProfilePicSelectionCanvas = "Prefabs/UI/Canvas/ProfilePicSelectionCanvas";
}

namespace Game {

class ProfilePictureSelectionElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton, cancelButton, selectButton;
    Platform::Ref<Platform::GridGroup> pictureGrid;
    Platform::Ref<SelectedButtonElements> profileSquarePrefab;  // hidden; copied for each picture
    COMPONENT(ProfilePictureSelectionElements, Platform::Component, closeButton, cancelButton, selectButton, pictureGrid,
              profileSquarePrefab)
};

// Lets the player choose the picture that stands for them.
class ProfilePictureSelectionController : public Engine::Screen<ProfilePictureSelectionElements> {
public:
    ProfilePictureSelectionController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::ProfilePicSelectionCanvas) {}

private:
    void SetupUI() override;
    void ActivateUI() override;
    void SelectProfilePicture(std::size_t index);
    void UpdateProfilePicture();

    // The index is also the number stored in the user, so another order of stickers would mark
    // another picture for the same number.
    std::vector<Platform::Ref<SelectedButtonElements>> profilePictureElements;  // in the order of the stickers
    // May lie past the end of the squares, so it has to be checked before it is used as an index.
    std::size_t lastSelected = 0;
};

}  // namespace Game
