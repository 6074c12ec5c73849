#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "game/unopened/square/CommunityHubStates.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID CommunityHubBackButtonCanvas = "Prefabs/UI/Canvas/CommunityHub/CommunityHubBackButtonCanvas";
}

namespace Game {

// What the places of the square are called.
struct LocalisedStateNameProvider {
    static constexpr const char* GROUP_ID = "CommunityHubStateName";
    static std::string GetLocalisedStateDisplayName(CommunityHubStates state);
};

class CommunityHubTitlebarCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> backButton;
    Platform::Ref<Platform::Text> titleText;
    COMPONENT(CommunityHubTitlebarCanvasElements, Platform::Component, backButton, titleText)
};

// Names the place at which the camera looks, and leads back from there.
class CommunityHubTitlebarCanvas : public Engine::Screen<CommunityHubTitlebarCanvasElements> {
public:
    CommunityHubTitlebarCanvas(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::CommunityHubBackButtonCanvas) {}

    // Asked in this order when the player wants to go back, until one says that it has done so.
    std::vector<std::function<bool()>> CloseButtonHandlers;

    void SetTitle(const std::string& title) { elements->titleText->text = title; }
    void SetButtonEnabled(bool isEnabled) { elements->backButton->interactable = isEnabled; }

protected:
    void ActivateUI() override;
};

}  // namespace Game
