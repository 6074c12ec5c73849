#pragma once

#include "engine/ui/layout/ScaleConstraint.h"
#include "platform/render/Texture.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/Routine.h"

namespace Engine {

// One piece of a frame, of the picture beside it: a corner where both ends are the same point, a strip of whole tiles between two ends, or
// the middle. The ends are fractions of its parent's size.
class BorderStrip : public Platform::Component {
public:
    Platform::Vector2 startFraction = {0, 0}, endFraction = {0, 0};
    float borderFraction = 0;       // the frame's thickness
    bool applyCornerOffset = true;  // leaves room for the corners
    ScaleConstraint scaleConstraint = ScaleConstraint::ShortestParentEdge;

    void Setup();
    void OnStart() override;  // at the end of the frame, when everything has its size

    COMPONENT(BorderStrip, Platform::Component, startFraction, endFraction, borderFraction, applyCornerOffset, scaleConstraint)

private:
    Platform::Routine SetupLater();
    void Place(Platform::Vector2 low, Platform::Vector2 high, Platform::Vector2 scale = {1, 1});
};

// Builds a frame round its element out of three small pictures. A sprite with borders does the same for less: take this where edges must
// repeat their pattern.
class UINineSlicer : public Platform::Component {
public:
    enum class NineSliceSlot { TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight };
    BOOST_DESCRIBE_NESTED_ENUM(NineSliceSlot, TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight)

    std::shared_ptr<Platform::Sprite> HorizontalEdgeSprite, VerticalEdgeSprite, CornerSprite, CentreSprite;
    float borderSizeFraction = 0.05f;
    float offsetLeft = 0, offsetRight = 0, offsetTop = 0, ofsetBottom = 0;  // of the element's size
    bool addCentre = false;
    ScaleConstraint scaleConstraint = ScaleConstraint::ShortestParentEdge;

    void Setup();
    void CreatePanel(NineSliceSlot slot);  // one piece, named like its slot
    void OnCreated() override { Setup(); }

    COMPONENT(UINineSlicer, Platform::Component, HorizontalEdgeSprite, VerticalEdgeSprite, CornerSprite, CentreSprite, borderSizeFraction,
              offsetLeft, offsetRight, offsetTop, ofsetBottom, addCentre, scaleConstraint)
};

}  // namespace Engine
