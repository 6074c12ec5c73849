#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/screen/Button.h"

namespace Engine {

class UpdateClientCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> CloseButton, UpdateButton;
    COMPONENT(UpdateClientCanvasElements, Platform::Component, CloseButton, UpdateButton)
};

// Tells that there is a newer version of the game, and leads to it.
class UpdateClientCanvasController : public Screen<UpdateClientCanvasElements> {
public:
    static constexpr NamedEvent EXIT_UPDATE_WARNING{"exitUpdateWarning"};  // when it closes

    UpdateClientCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::UpdateClientCanvas) {}

private:
    void ActivateUI() override;
    void Close();
    void HandleUpdateClicked();
};

}  // namespace Engine
