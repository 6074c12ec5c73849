/*
 * Fills a grid with one square for each sticker and lets the player mark one and keep it. The
 * place in the sticker list is the picture's number throughout: squares are made in that order, a
 * tap marks by index, and the select button stores that index in the user and saves. Close and
 * cancel leave without storing.
 */
#include "game/hub/profile/ProfilePictureSelectionController.h"

#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ProfilePictureSelectionElements)

void ProfilePictureSelectionController::SetupUI() {
    for (const auto& sticker : AsGameManager(gameManager).ProfileStickers->stickers) {
        Platform::Object& square = InstantiateObject(elements->profileSquarePrefab->Owner(), &elements->pictureGrid->Owner());
        square.SetActive(true);
        profilePictureElements.push_back(square.Get<SelectedButtonElements>());
        profilePictureElements.back()->elementImage->Sprite = sticker;
    }
}

// A number that no picture has leaves all of them unmarked.
void ProfilePictureSelectionController::ActivateUI() {
    // The cast turns a negative number into a huge index: -1 becomes the largest std::size_t,
    // which fits no square.
    SelectProfilePicture(static_cast<std::size_t>(gameManager.User->ProfilePictureID));
    for (std::size_t i = 0; i < profilePictureElements.size(); ++i)
        AddButtonListener(profilePictureElements[i]->selectButton, [this, i] { SelectProfilePicture(i); });
    AddButtonListener(elements->closeButton, [this] { Deactivate(); });
    AddButtonListener(elements->cancelButton, [this] { Deactivate(); });
    AddButtonListener(elements->selectButton, [this] { UpdateProfilePicture(); });
}

void ProfilePictureSelectionController::SelectProfilePicture(std::size_t index) {
    lastSelected = index;
    for (std::size_t i = 0; i < profilePictureElements.size(); ++i)
        i == index ? profilePictureElements[i]->Select() : profilePictureElements[i]->Deselect();
}

void ProfilePictureSelectionController::UpdateProfilePicture() {
    // While no square is marked, the index lies past the end; the screen then closes and the user
    // keeps the old number.
    if (lastSelected < profilePictureElements.size()) {
        gameManager.User->SetProfilePictureID(static_cast<int>(lastSelected));
        AsGameManager(gameManager).Save();
    }
    Deactivate();
}

}  // namespace Game
