#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/Button.h"

namespace Engine {

class UpdateClientCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> CloseButton, UpdateButton;
    COMPONENT(UpdateClientCanvasElements, Platform::Component, CloseButton, UpdateButton)
};

// Tells that there is a newer version of the game, and leads to it.
class UpdateClientCanvasController : public AbstractCanvasController {
public:
    static constexpr float FADE_TIME = 0.25f;                              // seconds
    static constexpr NamedEvent EXIT_UPDATE_WARNING{"exitUpdateWarning"};  // when it closes

    UpdateClientCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void SetupUI();
    void Close();
    void HandleUpdateClicked();
};

}  // namespace Engine
