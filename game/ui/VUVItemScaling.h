#pragma once

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"
#include "platform/screen/ScrollView.h"

namespace Game {

// Shows the item in the middle of a row large, and those beside it smaller.
class VUVItemScaling : public Platform::Component {
public:
    static constexpr float ITEM_MIN_SCALE = 0.75f, ITEM_MAX_SCALE = 1;
    static constexpr float SCALING_DISTANCE_FACTOR = 0.3f;  // of the way through the row, from largest to smallest
    static constexpr float CENTERED_THRESHOLD = 0.985f;     // of the scale; the row names the item from here on

    Platform::Callback<void()> OnCentered;  // each time that it comes to the middle
    int ItemCount = 0;
    int Index = 0;

    void Initialize(int index, Platform::ScrollView& scrollRect);
    // Where in the row, from 0 to 1, an item is in the middle.
    static float CalculateNormalizedHorizontalPosition(int itemIndex, int itemCount);

    void OnLate() override;

    COMPONENT(VUVItemScaling, Platform::Component)

private:
    Platform::Ref<Platform::ScrollView> scrollRect;
    bool isCentered = false;
};

}  // namespace Game
