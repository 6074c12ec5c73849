#include "ui/widgets/TabNavigation.h"

#include "input/Input.h"
#include "scene/RegisterComponent.h"
#include "screen/InputField.h"
#include "screen/Pointer.h"

namespace Engine {

REGISTER_COMPONENT(TabNavigation)

void TabNavigation::OnFrame() {
    const Platform::Input& input = Platform::Input::Get();
    const Platform::Selectable* selected = Platform::Pointer::Get().Selected();
    if (!selected || !input.WentDown("Tab")) return;
    Platform::Selectable* next = input.Held("Shift") ? selected->Above() : selected->Below();
    if (!next) return;
    if (auto* field = next->Owner().Get<Platform::InputField>()) field->Click();  // begins to type
    Platform::Pointer::Get().Select(next);
}

}  // namespace Engine
