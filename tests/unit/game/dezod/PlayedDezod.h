/*
 * Lets a test play Dezod as a player does: it waits for screens, presses buttons, drags to aim and
 * taps to shoot, all in frames of simulated time. Open and Begin lead from a level's name to the
 * first shot; after that Aim, Shoot and Watch follow each other until Over. Look and FindAim
 * choose a direction by tracing a flight without firing. The helpers find the launcher and the
 * screens anew at each call, so they keep working after a level is reloaded.
 */
#pragma once

#include <algorithm>
#include <cmath>

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/launcher/FirebugLauncherBehaviour.h"
#include "game/dezod/launcher/LauncherAimAssist.h"
#include "game/dezod/pegs/ObjectiveEventDispatcher.h"
#include "game/dezod/pegs/PegHealth.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

// The House of Lights, played with a finger by somebody who looks where the next firebug would fly.
class PlayedDezod : public PlayedGame {
protected:
    using Launcher = Game::Dezod::FirebugLauncherBehaviour;
    static constexpr const char* BRIEFING = "DezodIntroductionCanvas";
    static constexpr const char* WON = "DezodCelebrationCanvas";
    static constexpr const char* FAILED = "DezodFailCanvas";

    PlayedDezod() {
        Start();
        profile = &Play();
        SkipTutorial();
    }
    // The loop is shared by all tests in the process, so a changed time scale would reach the next
    // one.
    ~PlayedDezod() override { Platform::Loop::Get().SetTimeScale(1); }

    void SkipTutorial() {
        profile->DezodTutorialData.SkipAll();
        profile->DezodTutorialData.InstructionalPhaseCompleted = true;
    }

    static bool Shows(const char* element) { return Platform::Hands::Find(element) != nullptr; }
    // The element must carry a Button if it is found at all.
    static bool Ready(const std::string& button) {
        const Platform::Object* found = Platform::Hands::Find(button);
        return found && found->Get<Platform::Button>()->IsInteractable();
    }
    template <class Condition>
    bool Until(Condition met, float seconds = 30) {
        // Seconds of the game, not of the clock: 30 seconds at 1/60 are about 1800 frames. The
        // condition is asked before each frame and once more at the end, so it must bear being
        // asked repeatedly.
        const int frames = static_cast<int>(seconds / frameTime);
        for (int frame = 0; frame < frames && !met(); ++frame) Frames(1, frameTime);
        return met();
    }
    void Wait(float seconds) {
        Until([] { return false; }, seconds);
    }
    void Press(const std::string& button) {
        ASSERT_TRUE(Until([&] { return Ready(button) && !manager->IsLoading(); })) << button;
        // The button is ready by now; these 18 frames are a pause before the finger comes down.
        Wait(0.3f);
        Platform::Hands::Tap(button);
        Frames(3, frameTime);
    }

    // Up to the first firebug.
    void Open(const std::string& level) {
        manager->SetNextState<Game::Dezod::DezodState>(
            std::make_shared<Game::DezodStateArgs>(std::make_shared<Game::Quest>(Game::ContentDefines::ContentType::DEZOD_LEVEL, level)));
        Begin();
    }
    void Begin() {
        // If the level couldn't be loaded, the first recorded fault says more than the missing
        // briefing.
        ASSERT_TRUE(Until([] { return Shows(BRIEFING); })) << (manager->faults.empty() ? "no briefing" : manager->faults.front());
        Press("PlayButton");
        Wait(1);
    }
    bool Over() const { return Shows(WON) || Shows(FAILED); }
    std::string State() const { return manager->CurrentGameState ? manager->CurrentGameState->Name() : ""; }

    // Needs a scene with a launcher in it; before Open has done its work there is nothing to
    // dereference.
    static Launcher& TheLauncher() { return *Platform::Scenes::Get().FindFirst<Launcher>(); }
    // Brings the angle into -180 to 180, so that 350 reads as -10 and can be compared with the
    // angles of FindAim.
    static float Angle() { return std::remainder(TheLauncher().TurretAngle(), 360.0f); }

    void Touch(Platform::Touch::Phase phase, float height) {
        Platform::Input::Get().FeedTouch(1, phase, {900, height});
        // One frame for each phase, so that the game meets them one after the other.
        Frames(1, frameTime);
    }
    // By dragging a finger; the slower, the finer.
    void Aim(float degrees) {
        // Wanted 50 while at 50: first to 45, then back to 50. The detour goes towards zero, and
        // the turn below is measured after it.
        if (std::abs(degrees - Angle()) < 1) Aim(degrees < 0 ? degrees + 5 : degrees - 5);  // so little would be a tap
        const float turn = degrees - Angle();
        // The turn is taken to grow with the square of the way, hence the root: 8 degrees at 96
        // dots per inch need sqrt(8 / 0.02) = 20 pixels.
        const float way = std::copysign(std::sqrt(std::abs(turn) / 0.02f * Platform::Input::Get().DotsPerInch / 96), turn);
        Touch(Platform::Touch::Phase::Began, 500);
        Wait(0.2f);
        Touch(Platform::Touch::Phase::Moved, 500 + way);
        Wait(0.05f);
        Touch(Platform::Touch::Phase::Ended, 500 + way);
        Wait(0.05f);
    }
    // The finger doesn't move between down and up, so the angle stays as Aim left it.
    void Shoot(float seconds = 0.04f) {
        Touch(Platform::Touch::Phase::Began, 500);
        Wait(seconds);
        Touch(Platform::Touch::Phase::Ended, 500);
        Wait(0.1f);
    }
    // Until the next one can fly, or the game is over. Seconds.
    float Watch(float patience = 60) {
        const double start = Platform::Time::Now();
        EXPECT_TRUE(Until([this] { return Over() || TheLauncher().ReadyToFire(); }, patience)) << "the firebug never ends its flight";
        return static_cast<float>(Platform::Time::Now() - start);
    }

    // What a firebug would touch first in this direction.
    static std::unique_ptr<Game::Dezod::Bounce> Look(float degrees) {
        const Platform::Object& turret = *TheLauncher().turret;
        const float angle = glm::radians(degrees);
        const Platform::Vector3 way(std::cos(angle), std::sin(angle), 0);
        // The trace starts as far from the turret as the launch point is, but in the asked
        // direction, so the turret needn't turn for it.
        const float length = glm::distance(turret.Transform.Position(), TheLauncher().launchPoint->Transform.Position());
        auto bounce = std::make_unique<Game::Dezod::Bounce>(0.25f, turret.Transform.Position() + way * length, way);
        bounce->CheckCollision();
        return bounce;
    }
    // The angle that hits such a peg in its middle, as nearly as there is one.
    template <class Wanted>
    std::optional<float> FindAim(Wanted wanted) const {
        std::optional<float> best;
        float nearest = 1;
        for (float degrees = -49; degrees <= 49; degrees += 0.5f) {
            // After a vain shot at 10 degrees, 8.5 to 11.5 are left out; 8 and 12 may be tried.
            if (std::ranges::any_of(inVain, [=](float tried) { return std::abs(tried - degrees) < 2; })) continue;
            const auto bounce = Look(degrees);
            if (!bounce->HasCollided() || !wanted(bounce->Data().Hit.Collider->Owner())) continue;
            const Platform::Vector3 normal(bounce->Data().Normal, 0);
            // 0 for a head-on hit, where normal and direction are opposite, and 1 for a graze; 60
            // degrees off the middle gives 0.5. The smallest wins, and of equals the first.
            const float aside = 1 + glm::dot(normal, glm::normalize(bounce->Data().Direction));
            if (aside < nearest) nearest = aside, best = degrees;
        }
        return best;
    }

    Game::VornProfile* profile;
    std::vector<float> inVain;  // angles that have led to nothing
    double frameTime = 1.0 / 60;
};
