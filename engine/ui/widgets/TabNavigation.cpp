#include "engine/ui/widgets/TabNavigation.h"

#include "platform/input/Input.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/InputField.h"
#include "platform/screen/Pointer.h"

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
