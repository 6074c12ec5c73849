#pragma once

#include <string>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class CutsceneTimeline;
}

namespace Game {

class AmbientSounds;
class CutsceneCanvasController;
class VUVCamera;

// Stages a cutscene: it takes control from the player, lets the main camera fly there, puts bars over and under the picture, and gives all
// of it back however the cutscene ends. Each plays once.
class CutsceneTrigger : public Platform::Component {
public:
    enum class StartMethods {
        OnStart = 0,           // when play begins
        OnTrigger = 1,         // when the player comes into the trigger volume on this object
        OnTriggerStayKey = 2,  // never by itself, like None
        None = 3,
    };
    BOOST_DESCRIBE_NESTED_ENUM(StartMethods, OnStart, OnTrigger, OnTriggerStayKey, None)

    StartMethods StartMethod = StartMethods::OnStart;
    Platform::Ref<Platform::CutsceneTimeline> Cutscene;
    Platform::Ref<VUVCamera> startCamera;  // films it; a CameraFusionEvent goes on to others
    bool TransitionOut = true;             // the camera flies back afterwards
    float Delay = 0;                       // seconds from the trigger to the start
    bool bordered = true;
    bool IsEndOfScene = false;  // nothing is given back: another scene follows

    // For whoever stages it: nothing else reads them.
    Platform::Ref<Platform::Object> TriggerObject;
    std::string SkipButtonName = "Jump", TriggerButtonName = "Fire1";

    Platform::Event<> CutsceneTransitionInStarted;        // the player has lost control
    Platform::Event<> CutsceneTransitionOutComplete;      // the camera is back
    Platform::Event<const std::string&> CutsceneStarted;  // the camera is there; with the name of the cutscene's object
    Platform::Event<const std::string&> CutsceneComplete;

    void TriggerCutsceneToStart();  // refused while the player is dead
    bool IsPlaying() const { return stage == Stage::Delayed || stage == Stage::Arriving || stage == Stage::Playing; }

    void OnCreated() override;
    void OnStart() override;
    void OnStep() override;
    void OnTriggerEnter(Platform::Collider& other) override;
    void OnTriggerStay(Platform::Collider& other) override;
    void OnRunningChanged() override;
    void OnDestroyed() override;

    COMPONENT(CutsceneTrigger, Platform::Component, StartMethod, Cutscene, startCamera, TransitionOut, Delay, bordered, IsEndOfScene,
              TriggerObject, SkipButtonName, TriggerButtonName, TriggerCutsceneToStart)

private:
    enum class Stage { Waiting, Delayed, Arriving, Playing, Over };

    void StartCutscene();
    void TransitionIntoCutsceneComplete();
    void OnCutsceneFinished();
    void BreakOff();
    void ReturnCamera();
    void ReturnControl() const;
    void FrameScreen(bool framed) const;

    Stage stage = Stage::Waiting;
    float currentTime = 0;
    std::string name;
    Platform::Ref<CutsceneCanvasController> cutsceneCanvasController;  // none without the game
    Platform::Ref<AmbientSounds> ambientSounds;
    Platform::Ref<VUVCamera> lastGamePlayCamera;
};

}  // namespace Game
