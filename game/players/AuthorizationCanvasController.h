#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game {

class AuthorizationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> serverNotificationContainer;
    COMPONENT(AuthorizationCanvasElements, Platform::Component, serverNotificationContainer)
};

// Tells that a player is being signed in.
class AuthorizationCanvasController : public Engine::AbstractCanvasController {
public:
    AuthorizationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    void HandleContactingServer() { elements->serverNotificationContainer->SetActive(true); }
    void HandleContactingServerOver();  // what is below stays in sight
    void CancelContactingServer() { elements->serverNotificationContainer->SetActive(false); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    Platform::Ref<AuthorizationCanvasElements> elements;
};

}  // namespace Game
