#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "engine/ui/widgets/SwipeDetector.h"
#include "game/home/CyclingCamera.h"

namespace Game {

class PlayerHomeCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> leftButton, rightButton, closeButton;
    Platform::Ref<Engine::LocalisedText> leftLabel, rightLabel;  // the rooms beside this one
    Platform::Ref<Platform::Object> titleBarContainer, buttonContainer;
    Platform::Ref<Engine::SwipeDetector> swipeDetector;
    COMPONENT(PlayerHomeCanvasElements, Platform::Component, leftButton, rightButton, closeButton, leftLabel, rightLabel, titleBarContainer,
              buttonContainer, swipeDetector)
};

// What lies over the home while the player is in none of its rooms: the ways to the rooms beside, and back to the city.
class PlayerHomeCanvasController : public Engine::Screen<PlayerHomeCanvasElements> {
public:
    PlayerHomeCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void SetTitleEnabled(bool enabled) { elements->titleBarContainer->SetActive(enabled); }
    void SetButtonsEnabled(bool enabled) { elements->buttonContainer->SetActive(enabled); }
    void SetContentEnabled(bool enabled);

private:
    void SetupUI() override;
    void ActivateUI() override;
    void FollowCamera();
    void FollowRoom(Room& room);

    Platform::Ref<CyclingCamera> cycleCam;
    Platform::Ref<Room> currentRoom;  // at which the camera rests
};

}  // namespace Game
