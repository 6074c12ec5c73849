#pragma once

#include <functional>
#include <vector>

#include "platform/core/Maths.h"

struct FT_Outline_;

namespace Platform {

// The edge of a letter as short straight lines, in pixels.
class GlyphOutline {
public:
    explicit GlyphOutline(const FT_Outline_& outline);

    // Letters are drawn from strokes that overlap: forgets what runs through their inside.
    void KeepEdge(const std::function<bool(Vector2)>& isInside);

    // How far the middle of each pixel is from the edge, at most `reach`. `corner` is the lower left one of these pixels.
    std::vector<float> Distances(Vector2 corner, int width, int height, int reach) const;

private:
    struct Line {
        Vector2 From, To;
    };
    struct Pen;
    std::vector<Line> lines;
};

}  // namespace Platform
