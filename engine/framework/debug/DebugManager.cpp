#include "framework/debug/DebugManager.h"

#include "render/Graphics.h"
#include "scene/RegisterComponent.h"
#include "scene/Scenes.h"

namespace Engine {

REGISTER_COMPONENT(DebugContainer)

DebugManager& DebugManager::Get() {
    static DebugManager manager;
    return manager;
}

void DebugManager::Initialise() {
    debugStates.fill(true);
    debugContainer = Platform::Scenes::Get().FindFirst<DebugContainer>();
}

void DebugManager::Update(float) {
    debugText2D.Clear();
    textboxTextY = TEXTBOX_TEXT_Y;
}

void DebugManager::AddLogText(const std::string& text) {
    AddText2D(text, {TEXTBOX_TEXT_X, Platform::Graphics::Get().ScreenSize().y - textboxTextY, 0});
    textboxTextY += TEXTBOX_TEXT_OFFSET;
}

void DebugManager::AddText2D(const std::string& text, Platform::Vector3 position) { debugText2D.CreateObj() = {text, position}; }

}  // namespace Engine
