#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/Button.h"

namespace Engine {

class LayerCountWarningElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> CloseButton;
    COMPONENT(LayerCountWarningElements, Platform::Component, CloseButton)
};

// Says that a post has too many layers.
class LayerCountWarningController : public AbstractCanvasController {
public:
    LayerCountWarningController(AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;
};

}  // namespace Engine
