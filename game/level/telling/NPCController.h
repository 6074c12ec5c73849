#pragma once

#include <optional>
#include <string>

#include "game/level/player/AbstractCharacterController.h"
#include "game/level/telling/LerpAnimationLayerWeight.h"
#include "platform/core/Maths.h"

namespace Platform {
class NavigationAgent;
}

namespace Game {

// Somebody in a level who can speak, turn, look at things and show a mood. Triggers and cutscenes tell what to do; see Villager for those
// who live there.
class NPCController : public AbstractCharacterController {
public:
    static constexpr int BASE_LAYER_INDEX = 0;           // of its animator's layers
    static constexpr float VELOCITY_LERP_SPEED = 10;     // how fast the shown speed follows the real one
    static constexpr float ROTATION_LERP_SPEED = 7.5f;   // parts of the way in a second
    static constexpr float WALKING_TURN_SPEED = 10;      // the same for who walks
    static constexpr float ROTATION_THRESHOLD = 0.075f;  // degrees

    Platform::Ref<Platform::Object> speechWorldPoint;  // its bubbles hang there; none: at its feet
    Platform::Ref<Platform::Object> targetObject;      // looked at from the start
    bool AllowAllRotation = false;                     // off: it stays upright
    float Mood = 0;

    void Talk(const std::string& text, float duration, Platform::Object* lookAt = nullptr);  // 0 seconds: until the next line
    void TalkFinished();
    void TriggerAnimation(const std::string& trigger);
    void SetTalkLayerTrigger(const std::string& trigger);
    void SetMood(float mood);
    void RotateTowards(const Platform::Object& target);
    bool IsWalking() const;
    void ShowSpeed(float speed);  // units a second, for whoever moves it without a path

    void EnableHeadlook(Platform::Object* target, bool instant = false);  // unless it looks at something already
    void SetHeadlook(Platform::Object* target, bool instant = false);     // none: it looks ahead again
    void DisableHeadlook();

    void OnStart() override;

    COMPONENT(NPCController, AbstractCharacterController, speechWorldPoint, targetObject, AllowAllRotation, Mood, TalkFinished,
              DisableHeadlook)

protected:
    void Initialise() override;
    void CharacterUpdate(float dt) override;
    void CharacterFixedUpdate(float dt) override;

private:
    void Turn(float dt);
    void ShowTalkLayer();

    Platform::Ref<Platform::NavigationAgent> navMeshAgent;
    float currentVel = 0;
    std::optional<Platform::Quaternion> targetRotation;
    float lerpSpeed = 0;
    int talkLayerIndex = BASE_LAYER_INDEX;  // with that one: the model has none
    std::vector<LerpAnimationLayerWeight> layerWeightTransitions;
};

}  // namespace Game
