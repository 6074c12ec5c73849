#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/players/account/LoginCanvasElements.h"
#include "platform/core/JsonNode.h"

namespace Game {

// Signs in with an account that was made elsewhere, and brings its player to this device.
class LoginCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr float FADE_TIME = 0.25f;             // seconds
    static constexpr float SPINNER_ROTATION_SPEED = 180;  // degrees a second

    LoginCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    // What the service's refusal tells the player.
    static std::string ParseLoginError(const Platform::JsonNode& node);
    // The same for a sign-in's fault: it brings the service's answer as it came, as JSON, or as a text that may be JSON; or nothing.
    static std::string TextOfFault(const Engine::Data& data);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void GameUpdate(float dt) override;

private:
    void SetupUI();
    void ConnectButtons();
    void FadeIn();
    void HandleBack();
    void HandleForgotten();
    void OnLoginClicked();
    void OnLoggedIn();
    void OnLoginFailed(const Engine::Data& data);

    Platform::Ref<LoginCanvasElements> elements;
};

}  // namespace Game
