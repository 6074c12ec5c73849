/*
 * Each OnLate turns the item's distance from the scroll position into its scale, and calls
 * OnCentered once per arrival in the middle.
 */
#include "game/ui/VUVItemScaling.h"

#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VUVItemScaling)

void VUVItemScaling::Initialize(int index, Platform::ScrollView& view) {
    Index = index;
    scrollRect = &view;
}

float VUVItemScaling::CalculateNormalizedHorizontalPosition(int itemIndex, int itemCount) {
    const auto count = static_cast<float>(itemCount);
    // With 5 items, index 4 gives 4 * 6 / 5 / 5 = 0.96. The count must not be zero.
    return static_cast<float>(itemIndex) * (count + 1) / count / count;
}

void VUVItemScaling::OnLate() {
    if (!scrollRect) return;
    const float distance = std::abs(scrollRect->Position(0) - CalculateNormalizedHorizontalPosition(Index, ItemCount));
    // A distance of 0.15 is half the factor and gives 0.875; from 0.3 on it stays 0.75.
    const float scale = Platform::Maths::Lerp(ITEM_MAX_SCALE, ITEM_MIN_SCALE, std::min(distance / SCALING_DISTANCE_FACTOR, 1.0f));
    Owner().Transform.SetLocalScale(Platform::Vector3(scale));
    const bool wasCentered = std::exchange(isCentered, scale > CENTERED_THRESHOLD);
    if (isCentered && !wasCentered) OnCentered();
}

}  // namespace Game
