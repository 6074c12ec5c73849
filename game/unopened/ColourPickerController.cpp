/*
 * Turns the slider's position into a bright colour, paints the brush with it and bubbles it up.
 * Moves are polled in GameUpdate; SetColour goes the other way, from colour to position.
 */
#include "game/unopened/ColourPickerController.h"

#include <cmath>

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ColourPickerElements)

void ColourPickerController::ActivateUI() {
    elements->Slider->Show(brushColSliderPos, 0.1f);
    OnSliderMoved();
}

void ColourPickerController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    if (elements && elements->Slider->TakeMove()) OnSliderMoved();
}

// Each part of the colour is strongest at its own angle, and gone a third of the wheel away.
void ColourPickerController::OnSliderMoved() {
    brushColSliderPos = elements->Slider->Value();
    const auto part = [](float angle) {
        // remainder gives the shorter way round the wheel: with the slider at 300 degrees, red
        // gets 240 - 360 = -120, so it is 120 away and gone.
        const float away = std::abs(std::remainder(brushColSliderPos * 360 - angle, 360.0f));
        return 1 - std::min(away, 120.0f) / 120;
    };
    BrushCol = {part(R_ANGLE), part(G_ANGLE), part(B_ANGLE), 1};
    elements->Brush->color = BrushCol;
    BubbleEventUp(VALUE_CHANGED, BrushCol);
}

void ColourPickerController::SetColour(Platform::Color colour) {
    // The part that is missing picks the third of the wheel: pure blue gives 0.5 + 1/3 = 0.8333,
    // the 300 degrees of B_ANGLE.
    const float third = colour.R <= 0 ? 0.5f + colour.B / 3 : colour.G <= 0 ? colour.R / 3 - 1.0f / 6 : 0.5f - colour.R / 3;
    elements->Slider->SetValue(third < 0 ? third + 1 : third);
}

}  // namespace Game
