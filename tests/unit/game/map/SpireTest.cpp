// From a finished story to the map: the spire gets its light, and the firebugs are caught.
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/WaysOut.h"
#include "game/map/spire/FirebugSwirlSpawner.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Scenes;
using Platform::Vector2;
namespace Hands = Platform::Hands;

class Spire : public PlayedGame {
protected:
    Spire() {
        Start();
        profile = &Play();
    }

    // As a story does that was just finished.
    void Enter() {
        const VUVDefinition& story = *manager->GameDefinitions->BPMs.begin()->second;
        profile->ShowSpireFireBugs = true;
        WaysOut::ToSpireDistrict(*manager, profile->VUVData.StartNewPlaythrough(story, *story.OrderedChapter.back()));
        WaitUntil([] { return Scenes::Get().CurrentName() == "TheSpire"; });
    }

    void WaitUntil(const std::function<bool()>& met, float seconds = 30) {
        for (int i = 0; i < seconds * 60 && !met(); ++i) Frames(1);
        ASSERT_TRUE(met()) << (manager->faults.empty() ? "it takes too long" : manager->faults.front());
    }
    void WaitFor(const std::string& element) {
        SCOPED_TRACE(element);
        WaitUntil([&] { return Hands::Find(element); });
    }
    void Light() {
        WaitFor("tooltipText");
        Hands::Tap("nextButton");
    }
    // Follows each with a finger.
    void Catch() {
        const auto& spawner = *Scenes::Get().FindFirst<FirebugSwirlSpawner>();
        for (int i = 0; i < 1200 && !spawner.SpawnedFirebugs().empty(); ++i) {
            const Vector2 place(Platform::Camera::Main()->WorldToScreen(spawner.SpawnedFirebugs().front()->Transform.Position()));
            Platform::Input::Get().FeedTouch(0, i ? Platform::Touch::Phase::Moved : Platform::Touch::Phase::Began, place);
            Frames(1);
        }
        Platform::Input::Get().FeedTouch(0, Platform::Touch::Phase::Ended, {0, 0});
        ASSERT_TRUE(spawner.SpawnedFirebugs().empty());
    }

    VornProfile* profile = nullptr;
};

TEST_F(Spire, AFinishedStoryLightsItAndOpensTheGameOfPegs) {
    Enter();
    Light();
    WaitFor("TapToContinue");
    EXPECT_LT(profile->SpireLightData.SpireDarkness(), 0.001f);
    Hands::Tap("FirebugCollectionTutorialCanvas/button");
    Frames(5);
    Catch();
    WaitFor("OlvaneMapCanvas");
    EXPECT_TRUE(profile->QuestData.CanPlayDezod);
    EXPECT_FALSE(profile->ShowSpireFireBugs);
    EXPECT_TRUE(manager->faults.empty());
}
