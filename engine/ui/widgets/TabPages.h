#pragma once

#include <vector>

#include "platform/screen/Button.h"

namespace Engine {

// The pages of a panel, and a tab of the kit for each: a tap on it opens its page.
class TabPages : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::Button>> tabs;
    std::vector<Platform::Ref<Platform::Object>> pages;  // in the same order; the first one is open

    void Open(std::size_t page);

    void OnStart() override;

    COMPONENT(TabPages, Platform::Component, tabs, pages)
};

}  // namespace Engine
