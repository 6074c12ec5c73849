#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID QuitPopupCanvas = "Prefabs/UI/Canvas/QuitPopupCanvas";
}

namespace Game {

// What the answers do; both are needed.
struct QuitPopupArgs : Engine::Args {
    QuitPopupArgs(std::function<void()> quit, std::function<void()> cancel) : Quit(std::move(quit)), Cancel(std::move(cancel)) {}
    std::function<void()> Quit, Cancel;
};

class QuitPopupElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> quitContainer;
    Platform::Ref<Platform::Button> quitExitButton, cancel, confirm;
    COMPONENT(QuitPopupElements, Platform::Component, quitContainer, quitExitButton, cancel, confirm)
};

// "Do you want to stop?" Each answer closes the popup; its owner may show it again.
class QuitPopupController : public Engine::Screen<QuitPopupElements, QuitPopupArgs> {
public:
    QuitPopupController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::QuitPopupCanvas) {}

    bool ActiveInHierarchy() const { return elements && elements->quitContainer->Shown(); }

private:
    void ActivateUI() override;
    void CloseThen(const std::function<void()>& action);
};

}  // namespace Game
