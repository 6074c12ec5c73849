#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/home/selfies/PlayerInventoryChestCanvasController.h"

namespace Game {

class SelfieRoomCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Canvas> Canvas;
    Platform::Ref<Platform::Button> CloseButton;
    Platform::Ref<Engine::LocalisedText> Tile;  // the title
    COMPONENT(SelfieRoomCanvasElements, Platform::Component, Canvas, CloseButton, Tile)
};

// The room with the photos while the player is in it: hangs them up, tells what is looked at, and leads out.
class SelfieRoomCanvasController : public Engine::Screen<SelfieRoomCanvasElements> {
public:
    SelfieRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void HangPictures();
    void ShowTitle();

    Platform::Ref<SelfieRoom> room;
    PlayerInventoryChestCanvasController& playerInventoryController;
};

}  // namespace Game
