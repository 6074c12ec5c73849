#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID DistrictVisitCanvas = "Prefabs/UI/Canvas/DistrictVisitCanvas";
}

namespace Game {

class DistrictVisitElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> BackButton;
    COMPONENT(DistrictVisitElements, Platform::Component, BackButton)
};

// For who only looks round: the way back to the map.
class DistrictVisitCanvasController : public Engine::Screen<DistrictVisitElements> {
public:
    DistrictVisitCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DistrictVisitCanvas) {}

    Platform::Event<> OnClose;

private:
    void ActivateUI() override;
};

}  // namespace Game
