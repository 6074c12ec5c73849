/*
 * Looks for the corner that costs least, where cost is the distance from the wanted place plus a
 * loss for each thing covered. The things must be gathered first with KeepOff or KeepOffScreens;
 * Find only reads them and can be asked repeatedly.
 */
#include "engine/ui/widgets/FreePlace.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Graphic.h"
#include "platform/screen/OpacityGroup.h"

using namespace Platform;

namespace Engine {

static constexpr float MARGIN = 24, GAP = 10;  // pixels to the edge of the screen, and to things

FreePlace::FreePlace(Vector2 screen) : screen(screen) {}

void FreePlace::KeepOff(const Rect& thing, float worth) {
    if (thing.Overlaps({{0, 0}, screen})) things.push_back({{thing.Min - GAP, thing.Max + GAP}, worth});
}

void FreePlace::KeepOffScreens(const Object& own) {
    for (const Canvas* canvas : Canvas::AllInOrder())
        if (canvas->Outermost().Mode() != Canvas::Space::World && &canvas->Owner() != &own) KeepOffBelow(canvas->Owner());
}

void FreePlace::KeepOffBelow(const Object& element) {
    constexpr float SEEN = 0.1f, BACKDROP = 0.95f;  // opacity; share of the screen's width
    if (!element.Shown()) return;
    const auto* group = element.Get<OpacityGroup>();
    if (group && group->alpha < SEEN) return;
    const auto* graphic = element.Get<Graphic>();
    if (graphic && graphic->Enabled() && graphic->color.A >= SEEN) {
        const Rect place = element.Rect()->WorldRect();
        // A visible graphic stands for everything below it, so the descent ends here. One at least
        // 95% as wide as the screen, 1824 of 1920 pixels, is passed over and its children are
        // looked at instead.
        if (place.Size().x < BACKDROP * screen.x) return KeepOff(place, BUTTON);
    }
    for (const Object* child : element.Children()) KeepOffBelow(*child);
}

Vector2 FreePlace::Inside(Vector2 size, Vector2 corner) const {
    // For something too large the upper bound would fall below the lower one, which clamp does not
    // allow; then the corner stays at the margin.
    return glm::clamp(corner, Vector2(MARGIN), glm::max(screen - size - MARGIN, Vector2(MARGIN)));
}

float FreePlace::Loss(const Rect& place) const {
    float loss = 0;
    for (const Thing& thing : things) {
        if (!thing.Overlaps(place)) continue;
        const Vector2 covered = glm::min(thing.Max, place.Max) - glm::max(thing.Min, place.Min), whole = thing.Size();
        // A mere touch already costs half the worth, full cover all of it: a quarter of a BUTTON
        // costs 4000 × 0.625 = 2500.
        loss += thing.Worth * (0.5f + 0.5f * covered.x * covered.y / (whole.x * whole.y));
    }
    return loss;
}

// The best place is the wanted one, or lies close beside something.
Vector2 FreePlace::Find(Vector2 size, Vector2 wanted, std::optional<Vector2> before) const {
    constexpr float HABIT = 40;  // pixels that another place must be better
    wanted = Inside(size, wanted);
    // Left and right edges are combined with lower and upper ones of all things, so a corner may
    // lie beside two at once.
    std::vector<float> columns = {wanted.x}, rows = {wanted.y};
    for (const Thing& thing : things) {
        columns.insert(columns.end(), {thing.Min.x - size.x, thing.Max.x});
        rows.insert(rows.end(), {thing.Min.y - size.y, thing.Max.y});
    }
    Vector2 best = before ? Inside(size, *before) : wanted;
    const auto cost = [&](Vector2 corner) { return glm::distance(corner, wanted) + Loss({corner, corner + size}); };
    // The old place gets a head start: if it costs 100, another must cost less than 60.
    float least = cost(best) - (before ? HABIT : 0);
    for (const float x : columns)
        for (const float y : rows) {
            const Vector2 corner = Inside(size, {x, y});
            // The loss only adds to the distance as long as no worth is negative, so a corner this
            // far away cannot win.
            if (glm::distance(corner, wanted) >= least) continue;
            if (const float here = cost(corner); here < least) {
                least = here;
                best = corner;
            }
        }
    return best;
}

}  // namespace Engine
