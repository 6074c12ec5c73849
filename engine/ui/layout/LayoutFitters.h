#pragma once

#include "engine/ui/layout/ScaleConstraint.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Text.h"

// Small rules that fit what a canvas file was drawn for to the screen that is there. Each acts once, when its object is first shown, unless
// it says otherwise.
namespace Engine {

// Padding and spacing of the group beside it, as fractions of a length.
class FractionalLayoutGroupPadder : public Platform::Component {
public:
    ScaleConstraint scaleConstraint = ScaleConstraint::ParentWidth;  // "parent" is its own rectangle here
    float paddingLeftFraction = 0, paddingRightFraction = 0, paddingTopFraction = 0, paddingBottomFraction = 0;
    float spacingFraction = 0;

    void OnStart() override;
    COMPONENT(FractionalLayoutGroupPadder, Platform::Component, scaleConstraint, paddingLeftFraction, paddingRightFraction,
              paddingTopFraction, paddingBottomFraction, spacingFraction)

private:
    Platform::Routine ApplyWhenLaidOut();
};

// The same for a group given by name, as fractions of its own parent. The cells of a grid fill its width.
class AbstractDimensionSetter : public Platform::Component {
public:
    ScaleConstraint scaleConstraint = ScaleConstraint::ParentWidth;
    float TopPaddingFraction = 0, LeftPaddingFraction = 0, RightPaddingFraction = 0, BottomPaddingFraction = 0;

    float GetConstrainedLength() const;
    COMPONENT(AbstractDimensionSetter, Platform::Component, scaleConstraint, TopPaddingFraction, LeftPaddingFraction, RightPaddingFraction,
              BottomPaddingFraction)

protected:
    void SetPadding(Platform::LayoutGroup& group) const;
};

class GridDimensionSetter : public AbstractDimensionSetter {
public:
    Platform::Ref<Platform::GridGroup> GridLayoutGroup;
    float SpacingXFraction = 0, SpacingYFraction = 0;

    void OnStart() override;
    COMPONENT(GridDimensionSetter, AbstractDimensionSetter, GridLayoutGroup, SpacingXFraction, SpacingYFraction)
};

class VerticalGroupDimensionSetter : public AbstractDimensionSetter {
public:
    Platform::Ref<Platform::VerticalGroup> VerticalLayoutGroup;
    float SpacingFraction = 0;

    void OnStart() override;
    COMPONENT(VerticalGroupDimensionSetter, AbstractDimensionSetter, VerticalLayoutGroup, SpacingFraction)
};

// Lengths that were drawn for another screen, brought to this one.
class GridLayoutScaler : public Platform::Component {
public:
    enum class AspectRatioFitterType { None = 0, WidthControlsHeight = 1, HeightControlsWidth = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(AspectRatioFitterType, None, WidthControlsHeight, HeightControlsWidth)

    Platform::Vector2 originalScreenResolution = {1920, 1080};
    AspectRatioFitterType aspectFitterType = AspectRatioFitterType::None;  // keeps the cells' shape

    void OnCreated() override;
    COMPONENT(GridLayoutScaler, Platform::Component, originalScreenResolution, aspectFitterType)
};

class LayoutGroupScaler : public Platform::Component {
public:
    Platform::Vector2 originalScreenResolution = {1920, 1080};

    void OnCreated() override;
    COMPONENT(LayoutGroupScaler, Platform::Component, originalScreenResolution)
};

class LayoutElementScaler : public Platform::Component {
public:
    Platform::Vector2 originalScreenResolution = {1920, 1080};
    Platform::Vector2 offset = {0, 0};  // added to the size

    void OnCreated() override;
    COMPONENT(LayoutElementScaler, Platform::Component, originalScreenResolution, offset)
};

// Reaches a part of a length beyond every edge of its parent, or stays as far inside when the part is negative.
class UniformPadder : public Platform::Component {
public:
    float scaleFraction = 0;
    ScaleConstraint scaleConstraint = ScaleConstraint::ParentWidth;

    void OnStart() override;
    COMPONENT(UniformPadder, Platform::Component, scaleFraction, scaleConstraint)

private:
    Platform::Routine ApplyWhenLaidOut();
};

// A part of its parent's size, in whole multiples. Every frame.
class SizeSnapper : public Platform::Component {
public:
    float widthMultiple = 100, heightMultiple = 100;
    float widthFraction = 1, heightFraction = 1;

    void OnStart() override;
    void OnFrame() override;
    COMPONENT(SizeSnapper, Platform::Component, widthMultiple, heightMultiple, widthFraction, heightFraction)
};

// Two columns of posts in a list: as high as the longer one, nothing while the left one is empty. Every frame.
class PostListFitter : public Platform::Component {
public:
    Platform::Ref<Platform::VerticalGroup> LeftPosts, RightPosts;

    void UpdateHeight();
    void OnLate() override { UpdateHeight(); }
    COMPONENT(PostListFitter, Platform::Component, LeftPosts, RightPosts)
};

// A label that fits its text grows to this part of the screen's height at most.
class TextSizeClamper : public Platform::Component {
public:
    float maxTextSizePercentage = 1;

    void SetMaxTextSizePercantage(float part);
    void SetSize();
    void OnStart() override { SetSize(); }
    COMPONENT(TextSizeClamper, Platform::Component, maxTextSizePercentage)
};

// The same as one component.
class DynamicScalingText : public Platform::Text {
public:
    float maxTextSizePercentage = 1;

    void SetMaxTextSizePercantage(float part);
    void OnStart() override { SetMaxTextSizePercantage(maxTextSizePercentage); }
    COMPONENT(DynamicScalingText, Platform::Text, maxTextSizePercentage)
};

// A tiled picture fills its element across the short side and repeats along the other.
class TiledImageScaler : public Platform::Component {
public:
    bool isVertical = false;

    void OnStart() override;
    COMPONENT(TiledImageScaler, Platform::Component, isVertical)
};

}  // namespace Engine
