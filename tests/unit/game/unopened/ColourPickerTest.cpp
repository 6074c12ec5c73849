// A slider that gives the brush its colour.
#include "engine/framework/game/AbstractGameState.h"
#include "game/unopened/ColourPickerController.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Color;
namespace Hands = Platform::Hands;

TEST_F(PlayedGame, TheColourPickerFollowsTheFingerAndFindsEveryColourAgain) {
    Start();
    Play();
    // The listener writes here, so the test sees what the event told apart from what the picker
    // itself holds.
    Color told;
    manager->CurrentGameState->AddEventListener(ColourPickerController::VALUE_CHANGED, [&told](const Color& colour) { told = colour; });
    const auto open = [this]() -> ColourPickerController& {
        auto& picker = manager->CurrentGameState->CreateController<ColourPickerController>();
        picker.GetInitialiseAndActivateTasks()->Execute();
        Frames(30);
        return picker;
    };
    auto& picker = open();
    const Platform::Rect slider = Hands::Find("ColourPicker/Slider")->Rect()->WorldRect();
    for (const float place : {0.07f, 0.2f, 0.4f, 0.6f, 0.8f, 0.93f}) {
        // The place is a share of the slider's width at half its height: 0.2 is a fifth of the way
        // from Min.
        Hands::TapAt(slider.Min + slider.Size() * Platform::Vector2(place, 0.5f));
        Frames(5);
        const Color chosen = picker.BrushCol;
        EXPECT_EQ(told, chosen);
        EXPECT_EQ(Hands::Find("ColourPicker/Brush")->Get<Platform::Image>()->color, chosen);
        // Green comes in between so that the event has to bring the chosen colour back. Without
        // it, told would still hold that colour from the tap, and the checks below would pass even
        // if SetColour did nothing.
        picker.SetColour({0, 1, 0, 1});
        Frames(2);
        EXPECT_NEAR(told.G, 1, 0.01f);
        picker.SetColour(chosen);
        Frames(2);
        EXPECT_NEAR(told.R, chosen.R, 0.01f) << place;
        EXPECT_NEAR(told.B, chosen.B, 0.01f) << place;
    }
    // A copy, taken before Destroy, because the reference to the picker must not be read
    // afterwards.
    const Color last = picker.BrushCol;
    picker.Destroy();
    EXPECT_EQ(open().BrushCol, last) << "the next one begins there";
}
