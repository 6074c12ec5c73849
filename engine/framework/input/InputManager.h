#pragma once

#include <string>
#include <unordered_map>

#include "engine/framework/game/AbstractGameComponent.h"

namespace Engine {

// Gathers the device's touches frame by frame for the next fixed step, and marks those that lie over a screen, so that the world leaves
// them alone. Elements tagged "UnselectableUI" mark nothing.
class InputManager : public AbstractGameComponent {
public:
    Engine::InputState InputState;

    void OnCreated() override;
    std::shared_ptr<TaskChain> GetInitialisationTasks() override;
    void GameUpdate(float dt) override;
    void Clear() { InputState.Clear(); }

    COMPONENT(InputManager, AbstractGameComponent)

private:
    void OnCanvasActivated(Platform::Object* root);
    void OnCanvasDeactivated(Platform::Object* root);
    void ConsumeInput(int startTouchIndex);
    void ConsumeInput(const Platform::Object& element, bool inWorld, int startTouchIndex);

    std::unordered_map<Platform::Ref<Platform::Object>, std::string> activeTransforms;  // roots of shown screens, with their names
};

}  // namespace Engine
