/*
 * Sizes a child for a row or column group, then hangs it under the group's owner. Other groups
 * skip the sizing.
 */
#include "engine/ui/layout/LayoutGroupExtensions.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/LayoutElement.h"

namespace Engine::LayoutGroupExtensions {

void AddChildElement(Platform::LayoutGroup& group, Platform::Object& child, float ratio, bool worldPositionStays) {
    const bool isRow = Platform::As<Platform::HorizontalGroup>(&group), isColumn = Platform::As<Platform::VerticalGroup>(&group);
    if (isRow || isColumn) {
        auto* element = child.Get<Platform::LayoutElement>();
        // Thrown before SetParent, so a child that is refused stays where it was.
        if (!element) throw std::logic_error(child.Path() + " needs a LayoutElement.");
        const int across = isRow ? 1 : 0;
        // A row 100 high with padding of 10 above and below leaves 80; a ratio of 1.5 then makes
        // the child 80 high and 120 wide.
        const float room = group.Owner().Rect()->Size()[across] - static_cast<float>(group.padding.Both(across));
        (isRow ? element->preferredHeight : element->preferredWidth) = room;
        (isRow ? element->preferredWidth : element->preferredHeight) = room * ratio;
    }
    child.SetParent(&group.Owner(), worldPositionStays ? Platform::KeepPose::World : Platform::KeepPose::Local);
}

}  // namespace Engine::LayoutGroupExtensions
