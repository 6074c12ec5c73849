/*
 * Opens the screen on which a character speaks and checks when its button answers, what it shows
 * and how it leaves. The fixture starts the game and fills one set of arguments; a test changes
 * these first, then opens the screen, steps frames and taps. Taps that count reach the exit
 * handler, which raises a counter. The order matters, since the button is found before it answers.
 */
#include "engine/framework/game/AbstractGameState.h"
#include "engine/ui/tween/Animations.h"
#include "game/ui/BlockCanvasController.h"
#include "game/ui/NpcInteractionScreenController.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

class NpcInteraction : public PlayedGame {
protected:
    NpcInteraction() {
        Start();
        Play();
        args->DialogueText = "Shalom!";
        args->ExitClickedHandler = [this] { ++exits; };
    }
    NpcInteractionScreenController& Open() {
        auto& screen = manager->CurrentGameState->CreateController<NpcInteractionScreenController>();
        screen.GetInitialiseAndActivateTasks(args)->Execute();
        return screen;
    }

    // Made before the body of the constructor runs, which already writes to it.
    std::shared_ptr<NpcInteractionControllerArgs> args = std::make_shared<NpcInteractionControllerArgs>();
    int exits = 0;
};

TEST_F(NpcInteraction, TheButtonAnswersOnceTheBubbleIsThere) {
    manager->CurrentGameState->CreateController<BlockCanvasController>().GetInitialiseAndActivateTasks()->Execute();  // lies beneath
    Open();
    // After 20 frames the tap is swallowed; after 60 in all it counts.
    Frames(20);
    Hands::Tap("nextButton");
    Frames(10);
    EXPECT_EQ(exits, 0);
    Frames(30);
    EXPECT_TRUE(Hands::FindText("Shalom!"));
    EXPECT_FALSE(Hands::Find("backdrop"));
    Hands::Tap("nextButton");
    Frames(10);
    EXPECT_EQ(exits, 1);
}

TEST_F(NpcInteraction, AMissingVoiceIsReadAndTheHintSaysWhatItIsGiven) {
    args->AudioFilePath = "Tutorial/Nowhere/nothing";
    args->TooltipText = "Go!";
    args->ShowBackdrop = true;
    // Without a handler the tap still has to close the screen.
    args->ExitClickedHandler = {};
    NpcInteractionScreenController& screen = Open();
    Frames(90);
    EXPECT_TRUE(Hands::Find("backdrop"));
    EXPECT_TRUE(Hands::FindText("Go!"));
    Hands::Tap("nextButton");
    Frames(10);
    EXPECT_FALSE(screen.IsActive);
    EXPECT_FALSE(Hands::Find("nextButton"));
}

TEST_F(NpcInteraction, SomethingElseThanWordsIsNoWordsAndBothCanLeave) {
    auto& screen = manager->CurrentGameState->CreateController<NpcInteractionScreenController>();
    // The second argument isn't of the kind the screen looks for, so the text of the arguments is
    // shown.
    screen.GetInitialiseAndActivateTasks(args, std::string("Something else"))->Execute();
    Frames(90);
    ASSERT_TRUE(Hands::FindText("Shalom!"));
    const auto place = [] { return Hands::Find("npcHolder")->Transform.LocalPosition().x; };
    const float before = place();
    screen.SpeechBubbleOut();
    screen.NpcOut();
    Frames(60);
    EXPECT_EQ(Engine::Tween::GetAlpha(*Hands::Find("dialogueContainer")), 0);
    // A smaller x: the character leaves to the left.
    EXPECT_LT(place(), before);
}
