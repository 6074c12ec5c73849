#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID BlockCanvas = "Prefabs/UI/Canvas/BlockCanvas";
}

namespace Game {

struct BlockCanvasControllerArgs : Engine::Args {
    explicit BlockCanvasControllerArgs(std::function<void()> onClick = {}) : OnClick(std::move(onClick)) {}
    std::function<void()> OnClick;  // what a tap does; none: nothing
};

// Lies unseen over the screens beneath and takes their touches.
class BlockCanvasController : public Engine::Screen<Platform::Button, BlockCanvasControllerArgs> {
public:
    BlockCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::BlockCanvas) {}

private:
    void ActivateUI() override;
};

}  // namespace Game
