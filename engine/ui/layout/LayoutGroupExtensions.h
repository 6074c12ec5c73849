#pragma once

#include "platform/screen/LayoutGroup.h"

namespace Engine::LayoutGroupExtensions {

// Puts the child into the group, as large as the group is inside its padding: as high in a row, as wide in a column. The other side is
// that times `ratio`. It needs a LayoutElement. A grid sizes its cells itself.
void AddChildElement(Platform::LayoutGroup& group, Platform::Object& child, float ratio = 1, bool worldPositionStays = true);

}  // namespace Engine::LayoutGroupExtensions
