#pragma once

#include <functional>
#include <vector>

#include "engine/framework/game/Screen.h"
#include "game/tutorial/ComponentGrabber.h"
#include "platform/screen/Canvas.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID EmptyCanvas = "Prefabs/UI/Canvas/EmptyCanvas";
}

namespace Game {

struct FocusControllerArgs : Engine::Args {
    using Grabber = std::shared_ptr<AbstractComponentGrabber>;
    explicit FocusControllerArgs(std::vector<Grabber> componentGrabbers, bool waitForCameraTransition = false,
                                 std::function<void()> onLost = {})
        : componentGrabbers(std::move(componentGrabbers)), WaitForCameraTransition(waitForCameraTransition), OnLost(std::move(onLost)) {}
    std::vector<Grabber> componentGrabbers;
    bool WaitForCameraTransition;  // the map's camera is still on its way to the place where they are shown
    std::function<void()> OnLost;  // one of them doesn't come, or has gone: nobody can press it
};

// Lifts elements of other screens over everything that blocks touches. They go back to their places when it is deactivated.
class ComponentFocusController : public Engine::Screen<Platform::Canvas, FocusControllerArgs> {
public:
    static constexpr int SORT_LAYER = 12;

    ComponentFocusController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::EmptyCanvas) {}

    void RemoveRaycaster();  // from now on nothing that is lifted takes a touch

    void GameUpdate(float dt) override;
    void GameLateUpdate(float dt) override;
    void Deactivate() override;

private:
    struct Lifted {
        Platform::Ref<Platform::Object> Element, Place;  // the place keeps what lies beside the element where it is
    };

    void ActivateUI() override;
    void LiftAll();
    void Lift(Platform::Object& element);
    static void Follow(const Lifted& one);
    static void PutBack(const Lifted& one);

    std::vector<Lifted> lifted;
    float waited = 0;  // seconds
};

}  // namespace Game
