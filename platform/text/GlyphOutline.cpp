/*
 * Turns a FreeType outline into short lines and measures how far pixels are from them. The
 * constructor lets FreeType walk the outline and a Pen collects the lines, with curves cut into
 * straight steps. KeepEdge has to run before Distances, or the strokes hidden inside a letter
 * would count as its edge.
 */
#include "platform/text/GlyphOutline.h"

#include <ft2build.h>
#include FT_OUTLINE_H

#include <algorithm>

namespace Platform {

struct GlyphOutline::Pen {
    std::vector<Line>& Lines;
    Vector2 Place = {0, 0};

    void DrawTo(Vector2 end) {
        const Vector2 start = Place;
        // A distance of 2.5 makes 3 pieces. KeepEdge keeps or drops whole lines, so short ones let
        // it cut close to where two strokes cross.
        const int pieces = std::max(1, static_cast<int>(std::ceil(glm::distance(start, end))));  // a pixel long at most
        for (int i = 1; i <= pieces; ++i) {
            const Vector2 next = glm::mix(start, end, static_cast<float>(i) / static_cast<float>(pieces));
            Lines.push_back({Place, next});
            Place = next;
        }
    }
    // The curve of these control points, by halving between them.
    template <std::size_t N>
    void DrawCurve(const FT_Vector* const (&controls)[N]) {
        // 12 steps for a curve with one control point between its ends, 16 for one with two.
        constexpr int STEPS = 4 * (N + 1);
        const Vector2 start = Place;
        for (int step = 1; step <= STEPS; ++step) {
            // Filled anew in each step, because the mixing below overwrites it. The start is
            // remembered outside the loop, as DrawTo moves Place.
            Vector2 points[N + 1] = {start};
            for (std::size_t i = 0; i < N; ++i) points[i + 1] = FromFreeType(controls[i]);
            // Mixes neighbours until one point is left, which lies on the curve; the last step, at
            // 1, lands on its end.
            for (std::size_t left = N; left > 0; --left)
                for (std::size_t i = 0; i < left; ++i) points[i] = glm::mix(points[i], points[i + 1], static_cast<float>(step) / STEPS);
            DrawTo(points[0]);
        }
    }
    static Vector2 FromFreeType(const FT_Vector* point) { return Vector2(point->x, point->y) / 64.0f; }
    static Pen& Of(void* user) { return *static_cast<Pen*>(user); }
};

GlyphOutline::GlyphOutline(const FT_Outline_& outline) {
    FT_Outline_Funcs calls{};
    // Begins a contour without a line. FreeType closes each contour itself, and a result other
    // than 0 would stop the walk.
    calls.move_to = [](const FT_Vector* to, void* user) {
        Pen::Of(user).Place = Pen::FromFreeType(to);
        return 0;
    };
    calls.line_to = [](const FT_Vector* to, void* user) {
        Pen::Of(user).DrawTo(Pen::FromFreeType(to));
        return 0;
    };
    calls.conic_to = [](const FT_Vector* control, const FT_Vector* to, void* user) {
        Pen::Of(user).DrawCurve({control, to});
        return 0;
    };
    calls.cubic_to = [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* user) {
        Pen::Of(user).DrawCurve({first, second, to});
        return 0;
    };
    Pen pen{lines};
    FT_Outline_Decompose(const_cast<FT_Outline*>(&outline), &calls, &pen);
}

void GlyphOutline::KeepEdge(const std::function<bool(Vector2)>& isInside) {
    std::erase_if(lines, [&](const Line& line) {
        const Vector2 along = line.To - line.From, middle = line.From + along * 0.5f;
        // One pixel to the side. A real edge has the outside on one of its sides; a line with the
        // inside on both is dropped. The lower limit keeps a line without length from dividing by
        // zero.
        const Vector2 across = Vector2(-along.y, along.x) / std::max(glm::length(along), 1e-6f);
        return isInside(middle + across) && isInside(middle - across);
    });
}

std::vector<float> GlyphOutline::Distances(Vector2 corner, int width, int height, int reach) const {
    const auto farthest = static_cast<float>(reach);
    // Pixels that no line comes near keep this value and end up at exactly `reach`.
    std::vector<float> distances(static_cast<std::size_t>(width) * height, farthest * farthest);  // squared until the end
    for (const Line& line : lines) {
        const Vector2 from = line.From - corner, along = line.To - line.From;
        const float length2 = std::max(glm::dot(along, along), 1e-6f);
        // Only pixels in the box around the line, widened by the reach, can come closer than the
        // starting value.
        const Vector2 low = glm::min(from, from + along) - farthest, high = glm::max(from, from + along) + farthest;
        for (int y = std::max(0, static_cast<int>(low.y)); y < std::min(height, static_cast<int>(high.y) + 1); ++y)
            for (int x = std::max(0, static_cast<int>(low.x)); x < std::min(width, static_cast<int>(high.x) + 1); ++x) {
                const Vector2 away = Vector2(x, y) + 0.5f - from;
                // The nearest point is held between the ends of the line. For a line from (0, 0)
                // to (1, 0), a pixel at (3.5, 0.5) has the gap (2.5, 0.5), squared 6.5.
                const Vector2 gap = away - along * std::clamp(glm::dot(away, along) / length2, 0.0f, 1.0f);
                float& distance = distances[static_cast<std::size_t>(y) * width + x];
                distance = std::min(distance, glm::dot(gap, gap));
            }
    }
    for (float& distance : distances) distance = std::sqrt(distance);
    return distances;
}

}  // namespace Platform
