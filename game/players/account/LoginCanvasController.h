#pragma once

#include "engine/framework/game/Screen.h"
#include "game/players/account/LoginCanvasElements.h"
#include "platform/core/JsonNode.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID LoginCanvas = "Prefabs/UI/Canvas/LoginCanvas";
}

namespace Game {

// Signs in with an account that was made elsewhere, and brings its player to this device.
class LoginCanvasController : public Engine::Screen<LoginCanvasElements> {
public:
    static constexpr float SPINNER_ROTATION_SPEED = 180;  // degrees a second

    LoginCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::LoginCanvas) {}

    // What the service's refusal tells the player.
    static std::string ParseLoginError(const Platform::JsonNode& node);
    // The same for a sign-in's fault: it brings the service's answer as it came, as JSON, or as a text that may be JSON; or nothing.
    static std::string TextOfFault(const Engine::Data& data);

    void CreateUserSession() const;  // for who plays, whatever comes of it

    void Deactivate() override;
    void GameUpdate(float dt) override;

private:
    void ActivateUI() override;
    void HandleBack();
    void HandleForgotten();
    void OnLoginClicked();
    void OnLoggedIn();
    void OnLoginFailed(const Engine::Data& data);
};

}  // namespace Game
