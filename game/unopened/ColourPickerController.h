#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Image.h"
#include "platform/screen/ScrollBar.h"

namespace Game {

class ColourPickerElements : public Platform::Component {
public:
    Platform::Ref<Platform::ScrollBar> Slider;
    Platform::Ref<Platform::Image> Brush;
    COMPONENT(ColourPickerElements, Platform::Component, Slider, Brush)
};

// All bright colours in a row; the brush takes the one at the slider. The next picker begins where the last one was left.
class ColourPickerController : public Engine::Screen<ColourPickerElements> {
public:
    static constexpr Engine::NamedEvent<Platform::Color> VALUE_CHANGED{"ColourPickerValueChanged"};

    ColourPickerController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, "Prefabs/UI/HUB/ColourPicker") {}

    Platform::Color BrushCol;

    // Moves the slider to the colour that is most like it.
    void SetColour(Platform::Color colour);
    void GameUpdate(float dt) override;

private:
    static constexpr float R_ANGLE = 60, G_ANGLE = 180, B_ANGLE = 300;  // degrees, on the wheel that the slider goes round

    void ActivateUI() override;
    void OnSliderMoved();

    static inline float brushColSliderPos = 0.8333333f;  // blue
};

}  // namespace Game
