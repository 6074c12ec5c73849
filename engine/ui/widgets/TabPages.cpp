#include "engine/ui/widgets/TabPages.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(TabPages)

void TabPages::OnStart() {
    for (std::size_t i = 0; i < tabs.size(); ++i) tabs[i]->Clicked += Platform::Bind(this, [this, i] { Open(i); });
    Open(0);
}

void TabPages::Open(std::size_t page) {
    for (std::size_t i = 0; i < tabs.size(); ++i) {
        NodeUtils::GetNamed(tabs[i]->Owner(), "ImageOn").SetActive(i == page);
        NodeUtils::GetNamed(tabs[i]->Owner(), "ImageOff").SetActive(i != page);
        pages[i]->SetActive(i == page);
    }
}

}  // namespace Engine
