#pragma once

#include "engine/framework/game/Screen.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID AuthorizationCanvas = "Prefabs/UI/Canvas/Authorization/AuthorizationCanvas";
}

namespace Game {

class AuthorizationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> serverNotificationContainer;
    COMPONENT(AuthorizationCanvasElements, Platform::Component, serverNotificationContainer)
};

// Tells that a player is being signed in.
class AuthorizationCanvasController : public Engine::Screen<AuthorizationCanvasElements> {
public:
    AuthorizationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::AuthorizationCanvas) {}

    void HandleContactingServer() { elements->serverNotificationContainer->SetActive(true); }
    void HandleContactingServerOver();  // what is below stays in sight
    void CancelContactingServer() { elements->serverNotificationContainer->SetActive(false); }
};

}  // namespace Game
