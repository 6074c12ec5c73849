/*
 * Adds tinted, shifted copies to the Echoes of an element's look. A shadow goes to the front of
 * that list, an outline to its end.
 */
#include "platform/screen/Shadow.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(Shadow)
REGISTER_COMPONENT(Outline)

// Beneath an outline, too.
void Shadow::Prepare(ElementLook& look) {
    look.Echoes.insert(look.Echoes.begin(), {offset, color});
}

void Outline::Prepare(ElementLook& look) {
    // Half the square root of two, which puts the diagonal copies as far out as the straight ones.
    static constexpr float DIAGONAL = 0.7071f;
    for (const Vector2& way : {Vector2(1, 0), Vector2(DIAGONAL, DIAGONAL), Vector2(0, 1), Vector2(-DIAGONAL, DIAGONAL), Vector2(-1, 0),
                               Vector2(-DIAGONAL, -DIAGONAL), Vector2(0, -1), Vector2(DIAGONAL, -DIAGONAL)})
        look.Echoes.push_back({way * offset, color});
}

}  // namespace Platform
