#include "engine/framework/input/InputManager.h"

#include "engine/framework/debug/TouchDebugger.h"
#include "engine/framework/events/EventSystem.h"
#include "engine/framework/utils/NodeUtils.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"

namespace Engine {

REGISTER_COMPONENT(InputManager)

static bool IsInWorld(const Platform::Canvas* canvas) {
    return canvas && canvas->Outermost().Mode() == Platform::Canvas::Space::World;
}

void InputManager::OnCreated() {
    GlobalEventSystem& events = GlobalEventSystem::Get();
    events.AddEventListener(GlobalEventSystem::UI_CANVAS_ACTIVATED, Platform::Bind<&InputManager::OnCanvasActivated>(this));
    events.AddEventListener(GlobalEventSystem::UI_CANVAS_DEACTIVATED, Platform::Bind<&InputManager::OnCanvasDeactivated>(this));
}

void InputManager::OnCanvasActivated(Platform::Object* root) {
    activeTransforms.emplace(root, root->Name);
}

void InputManager::OnCanvasDeactivated(Platform::Object* root) {
    activeTransforms.erase(root);
}

std::shared_ptr<TaskChain> InputManager::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->AddFunctionCallTask([this] { Platform::Object::Make("TouchDebugger", &Owner()).Add<TouchDebugger>(); });
    return chain;
}

void InputManager::GameUpdate(float) {
    const int start = InputState.GameTouches.Count();
    InputState.Populate(Platform::Input::Get().Touches());
    if (auto* pretended = Owner().GetBelow<TouchDebugger>()) pretended->PopulateInput(InputState);
    ConsumeInput(start);
}

void InputManager::ConsumeInput(int startTouchIndex) {
    if (InputState.GameTouches.Count() <= startTouchIndex) return;
    std::erase_if(activeTransforms, [](const auto& entry) { return !entry.first; });
    for (const auto& [root, name] : activeTransforms) {
        ConsumeInput(*root, IsInWorld(root->GetAbove<Platform::Canvas>()), startTouchIndex);
    }
}

void InputManager::ConsumeInput(const Platform::Object& element, bool inWorld, int startTouchIndex) {
    if (!element.Shown()) return;
    if (const auto* canvas = element.Get<Platform::Canvas>()) inWorld = IsInWorld(canvas);
    if (element.Tag != "UnselectableUI" && element.Rect() && !inWorld)
        for (int i = startTouchIndex; i < InputState.GameTouches.Count(); ++i) {
            GameTouch& touch = InputState.GameTouches[i];
            touch.Handled = touch.Handled || NodeUtils::ContainsPoint(*element.Rect(), touch.TouchPosition);
        }
    for (const Platform::Object* child : element.Children()) ConsumeInput(*child, inWorld, startTouchIndex);
}

}  // namespace Engine
