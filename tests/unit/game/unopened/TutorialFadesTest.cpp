// What fades in on the tutorial's screens.
#include "game/unopened/TutorialFades.h"
#include "platform/core/Random.h"
#include "platform/scene/Object.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Object;

class TutorialFades : public PlayedGame {
protected:
    TutorialFades() { Start(); }
};

TEST_F(TutorialFades, ACloudComesUpToItsOwnOpacityInItsOwnTime) {
    // Fixes the next random number, from which the cloud takes its time.
    Platform::Random::Get().Next = {1.0f / 3};  // half a second
    Object& cloud = Object::MakeElement("Cloud", nullptr);
    auto& image = cloud.Add<Platform::Image>();
    image.color.A = 0.6f;
    // Added after the opacity is set, since the fade takes the image's own value as its goal.
    cloud.Add<FadeTutorialClouds>();
    Frames(15);
    // 15 of the 30 frames in half a second: half of 0.6. Afterwards it stays at 0.6 and does not
    // go on to 1.
    EXPECT_NEAR(image.color.A, 0.3f, 0.03f);
    Frames(60);
    EXPECT_NEAR(image.color.A, 0.6f, 0.03f);
}

TEST_F(TutorialFades, SpeechWaitsASecondAndThenFadesInOverAnother) {
    Object& bubble = Object::MakeElement("Bubble", nullptr);
    // Hidden until both references are set, so the fade begins with the bubble complete and its
    // second of waiting counts from SetActive(true).
    bubble.SetActive(false);
    auto& fade = bubble.Add<FadeTutorialSpeech>();
    auto& background = bubble.Add<Platform::Image>();
    auto& text = Object::MakeElement("Text", &bubble).Add<Engine::LocalisedText>();
    fade.speechBackground = &background;
    fade.localistedText = &text;
    bubble.SetActive(true);
    Frames(55);
    EXPECT_EQ(text.color.A, 0);
    Frames(36);
    // After 91 frames, about 1.5 seconds, half of the fade is done. The background goes only to
    // 0.75, so it stands at 0.375.
    EXPECT_NEAR(text.color.A, 0.5f, 0.05f);
    EXPECT_NEAR(background.color.A, 0.375f, 0.04f);
    Frames(60);
    EXPECT_FLOAT_EQ(text.color.A, 1);
    EXPECT_FLOAT_EQ(background.color.A, 0.75f);
}
