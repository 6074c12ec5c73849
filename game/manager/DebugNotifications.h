#pragma once

#include <string>

#include "engine/framework/debug/DebugNotifications.h"
#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/GenericPopupController.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID PopupNotificationCanvas = "Prefabs/UI/Canvas/PopupNotificationCanvas";
}

namespace Game {

struct PopupNotificationActivateArgs : Engine::Args {
    explicit PopupNotificationActivateArgs(int popupIndex) : PopupIndex(popupIndex) {}
    int PopupIndex;  // in the stack; 0 lies at the bottom
};

class PopupNotificationElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> popupNotification;
    Platform::Ref<Platform::Text> text;
    COMPONENT(PopupNotificationElements, Platform::Component, popupNotification, text)
};

// A notice at the lower left of the screen. It goes after a while; a tap shows all of its text.
class PopupNotificationController : public Engine::Screen<PopupNotificationElements, Engine::GenericPopupInitArgs> {
public:
    static constexpr float POPUP_DURATION = 4;  // seconds
    // Of the screen's height.
    static constexpr float CANVAS_HEIGHT_FRACTION = 0.1f, CANVAS_GAP_FRACTION = 0.015f;
    static constexpr float CANVAS_WIDTH_RATIO = 3;  // of its own height

    PopupNotificationController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::PopupNotificationCanvas) {}

    void SetIndex(int index) { popupIndex = index; }
    void UpdatePosition(float lerpVal);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameLateUpdate(float dt) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void OpenDetails();

    Platform::Ref<Platform::RectTransform> panel;
    Platform::Ref<Engine::GenericPopupController> details;
    int popupIndex = 0;
    float timer = 0;  // seconds that it has been shown
};

// The notices that developers see, in a stack.
class DebugNotifications : public Engine::DebugNotifications {
public:
    explicit DebugNotifications(Engine::AbstractGameManager& gameManager);

    void AddNotification(const std::string& title, const std::string& error);

private:
    void Update(float dt);

    Engine::AbstractGameManager& gameManager;
};

}  // namespace Game
