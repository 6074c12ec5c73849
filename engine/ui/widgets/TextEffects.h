#pragma once

#include "engine/framework/utils/ColorUtils.h"
#include "engine/ui/layout/ScaleConstraint.h"
#include "platform/screen/Shadow.h"
#include "platform/text/TextMesh.h"

namespace Platform {
class Text;
}

namespace Engine {

// Gives the label beside it one of the game's colours, with or without a shadow and an outline.
class VornTextEffect : public Platform::Component {
public:
    enum class Colour { Green = ColorUtils::GREEN, Red = ColorUtils::RED, White = ColorUtils::WHITE, Brown = ColorUtils::BROWN };
    BOOST_DESCRIBE_NESTED_ENUM(Colour, Green, Red, White, Brown)

    Colour colour = Colour::White;
    bool shadow = false;

    void SetColour(int packedColour) { colour = static_cast<Colour>(packedColour); }
    void OnFrame() override;

    COMPONENT(VornTextEffect, Platform::Component, colour, shadow)
};

// A soft shadow whose distance follows the screen's shorter edge.
class VORNDropShadow : public Platform::Shadow {
public:
    static constexpr Platform::Color SHADOW_COLOR = {0, 0, 0, 1.0f / 3};
    static constexpr float SHADOW_FRACTION_X = 0.004f, SHADOW_FRACTION_Y = -0.004f;
    static constexpr ScaleConstraint SCALE_CONSTRAINT = ScaleConstraint::ShortestScreenEdge;

    void OnCreated() override;

    COMPONENT(VORNDropShadow, Platform::Shadow)
};

// An outline round the TextMesh beside it: eight copies of the text, as many pixels away.
class VORNTextMeshOutline : public Platform::Component {
public:
    float pixelSize = 1;
    Platform::Color outlineColor = {0, 0, 0, 1};
    bool resolutionDependant = false;  // twice as thick on screens of more than this many pixels
    int doubleResolution = 1024;

    void OnStart() override;
    void OnLate() override;

    COMPONENT(VORNTextMeshOutline, Platform::Component, pixelSize, outlineColor, resolutionDependant, doubleResolution)

private:
    Platform::Ref<Platform::TextMesh> textMesh;
    std::vector<Platform::Ref<Platform::TextMesh>> copies;
};

}  // namespace Engine
