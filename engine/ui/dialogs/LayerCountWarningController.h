/*
 * Declares a warning dialog with nothing to answer, just a button that closes it. The elements
 * component holds that button and the controller names the canvas.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/screen/Button.h"

namespace Engine {

class LayerCountWarningElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> CloseButton;
    COMPONENT(LayerCountWarningElements, Platform::Component, CloseButton)
};

// Says that a post has too many layers.
class LayerCountWarningController : public Screen<LayerCountWarningElements> {
public:
    // Screen gets no argument type here, so activation has no typed data.
    LayerCountWarningController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::LayerCountWarningCanvas) {}

protected:
    void ActivateUI() override;
};

}  // namespace Engine
