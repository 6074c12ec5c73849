#pragma once

#include "platform/screen/LayoutRule.h"

namespace Platform {

// Gives its element the size that its text or layout group needs.
class SizeFitter : public LayoutRule {
public:
    bool horizontal = true, vertical = true;  // a paragraph fits its height alone

    float Preferred(int axis) const override;
    void Arrange(int axis) override;

    COMPONENT(SizeFitter, LayoutRule, horizontal, vertical)
};

}  // namespace Platform
