#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// The player's sounds, on the avatar. Code starts some of them; the others start when a clip of the avatar tells one of their events.
class PlayerAudio : public Platform::Component {
public:
    // One sound of a level, in a few takes: each time one of them plays, by chance.
    struct VUVAudio {
        struct VUVAudioDef {
            std::shared_ptr<Platform::SoundClip> clip;
            float volume = 1;
            BOOST_DESCRIBE_CLASS(VUVAudioDef, (), (clip, volume), (), ())
        };
        std::vector<VUVAudioDef> audioDefs;        // none: silent
        std::vector<std::string> animationEvents;  // that start it

        void PlayAsSFX();
        void PlayAsMusic(float blendDuration = 0);  // again and again, until Stop
        void Stop(float blendDuration = 0);
        Platform::Routine PlaySFXDelayed(float delay);  // seconds

        BOOST_DESCRIBE_CLASS(VUVAudio, (), (audioDefs, animationEvents), (), ())

    private:
        const VUVAudioDef& GetRandomDef() const;
        std::shared_ptr<Platform::SoundClip> playingClip;  // the last pick
    };

    VUVAudio Footstep, TurnBrake, Jump, ClimbUp, ClimbHit, ClimbGrab, ClimbFraction, Landing, LandingRoll, LandingImpact, DrowningSplash,
        Revive, ZiplineLoop, ZiplineEnd, TentBounce, WinchRaise, WinchRelease, HandOutFood, LadderClimb, ClimbGrunt, FreehangGrab,
        JumpFreehangGrab, BracedGrab, JumpBracedGrab, HopGrunt, JumpGrunt, SmallLandGrunt, LandGruntAndImpact, BigLandGruntAndImpact,
        LandImpactWood, MissionComplete, StarEarned, DoorTimer, DoorSlam, ButtonPressed;

    static PlayerAudio* OfTheLevel();  // of its player; none without a level

    void HandleAnimationEvent(const std::string& evnt);
    // Doors that close by themselves tick; the last one that shuts ends it.
    void TimerStart();
    void TimerEnd();
    void PlayDelayed(VUVAudio& sound, float delay);  // seconds; `sound` is one of the above

    void OnCreated() override;

    COMPONENT(PlayerAudio, Platform::Component, Footstep, TurnBrake, Jump, ClimbUp, ClimbHit, ClimbGrab, ClimbFraction, Landing,
              LandingRoll, LandingImpact, DrowningSplash, Revive, ZiplineLoop, ZiplineEnd, TentBounce, WinchRaise, WinchRelease,
              HandOutFood, LadderClimb, ClimbGrunt, FreehangGrab, JumpFreehangGrab, BracedGrab, JumpBracedGrab, HopGrunt, JumpGrunt,
              SmallLandGrunt, LandGruntAndImpact, BigLandGruntAndImpact, LandImpactWood, MissionComplete, StarEarned, DoorTimer, DoorSlam,
              ButtonPressed)

private:
    int timersPlaying = 0;
    std::vector<std::pair<std::string, VUVAudio*>> animationCallbacks;  // in the order of the sounds
};

}  // namespace Game
