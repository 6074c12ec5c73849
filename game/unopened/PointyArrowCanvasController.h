#pragma once

#include "engine/framework/game/Screen.h"
#include "game/tutorial/ComponentGrabber.h"
#include "platform/screen/Image.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID PointyArrowCanvas = "Prefabs/UI/Canvas/PointyArrowCanvas";
}

namespace Game {

struct PointyArrowArgs : Engine::Args {
    PointyArrowArgs(std::shared_ptr<AbstractComponentGrabber> componentGrabber, float fractionalDistanceFromComponent, float angle)
        : ComponentGrabber(std::move(componentGrabber)), FractionalDistanceFromComponent(fractionalDistanceFromComponent), Angle(angle) {}
    std::shared_ptr<AbstractComponentGrabber> ComponentGrabber;  // what it points at
    float FractionalDistanceFromComponent;                       // of the screen's height
    float Angle;                                                 // degrees: 0 stands above it, 90 to its left
};

class PointyArrowElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> Arrow;
    COMPONENT(PointyArrowElements, Platform::Component, Arrow)
};

// An arrow that bounces before an element of another screen.
class PointyArrowCanvasController : public Engine::Screen<PointyArrowElements, PointyArrowArgs> {
public:
    static constexpr float MOVE_DURATION = 1;                // seconds, each way
    static constexpr float FRACTIONAL_MOVE_DISTANCE = 0.2f;  // of the screen's height

    PointyArrowCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::PointyArrowCanvas) {}

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void StartAnimation();
};

}  // namespace Game
