// Children tap before they are asked to, twice, and on anything.
#include <random>

#include "game/tutorial/TutorialManager.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

// Plays the tutorial with random taps, the same ones at each run because the seeds are fixed.
class TutorialTaps : public PlayedGame {
protected:
    // Reads the screen anew for each tap, as the last one may have changed it. The list is empty
    // while no button is shown.
    static std::vector<Platform::Vector2> Buttons() {
        std::vector<Platform::Vector2> places;
        for (const auto& element : Hands::Shown())
            if (element.Kind.ends_with("Button")) places.push_back(element.Place.Centre());
        return places;
    }
};

TEST_F(TutorialTaps, WhateverIsTappedTheCityIsFreeInTheEnd) {
    Start();
    TutorialData& record = Play().TutorialData;
    for (unsigned seed = 1; seed <= 5; ++seed) {
        std::mt19937 chance(seed);
        manager->SetNextState<EmptyState>();
        Frames(60);
        // The same record serves all the seeds, and the run before has left it finished, so it is
        // set back before the tutorial is started again.
        record.PhasesComplete = 1;
        manager->TutorialManager->GetActivationTasks()->Execute();
        // Goes on until the record is done and no tutorial is running; the limit turns a tutorial
        // that is stuck into a failure.
        for (int taps = 0; taps < 2000 && (record.IsTutorialActive() || manager->TutorialManager->CurrentTutorial()); ++taps) {
            if (const auto places = Buttons(); !places.empty()) Hands::TapAt(places[chance() % places.size()]);
            Frames(1 + static_cast<int>(chance() % 20));
        }
        EXPECT_FALSE(record.IsTutorialActive()) << "seed " << seed;
        Frames(60);
        EXPECT_FALSE(Hands::Find("BlockCanvas")) << "seed " << seed;
        ASSERT_TRUE(manager->faults.empty() && manager->User);
    }
    TakeFaults();  // without a loading screen over them, screens can be left before the tutorial has come to them
}
