#pragma once

#include "platform/screen/ScreenPart.h"

namespace Platform {

// Fades an element with all below it, or takes them out of reach.
class OpacityGroup : public ScreenPart {
public:
    float alpha = 1;
    bool interactable = true;     // off: all controls below are greyed and don't click
    bool blocksPointer = true;    // off: touches go through
    bool ignoresParents = false;  // groups further up don't count here and below

    void Prepare(ElementLook& look) override;

    // The product of all groups from `object` upwards, as far as they count.
    static float AlphaAbove(const Object& object);
    // Whether all groups from `object` upwards say so, as far as they count.
    static bool AllAbove(const Object& object, bool OpacityGroup::*property);

    COMPONENT(OpacityGroup, ScreenPart, alpha, interactable, blocksPointer, ignoresParents)
};

}  // namespace Platform
