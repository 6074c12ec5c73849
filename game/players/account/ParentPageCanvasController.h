#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID ParentPageCanvas = "Prefabs/UI/Canvas/ParentPageCanvas";
}

namespace Game {

class ParentPageCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> GoToWebsiteButton, CloseButton;
    COMPONENT(ParentPageCanvasElements, Platform::Component, GoToWebsiteButton, CloseButton)
};

// What parents want to know, over the screen that is shown, and the way to their own web page.
class ParentPageCanvasController : public Engine::Screen<ParentPageCanvasElements> {
public:
    static constexpr const char* PARENT_DASHBOARD_URL = "/parents";  // below the web service's address

    ParentPageCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::ParentPageCanvas) {}

private:
    void SetupUI() override;
    void ActivateUI() override;
    void GoToWebsite();
};

}  // namespace Game
