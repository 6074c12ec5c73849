#pragma once

#include "engine/services/audio/AudioManager.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

namespace Engine {

// A line of a story, with its voice.
struct MainMenuTextElement {
    std::string name;
    Platform::Ref<Platform::Text> textObject;
    std::shared_ptr<Platform::SoundClip> clip;
    Platform::Ref<Platform::OpacityGroup> canvasGroup;
    float timeOnScreen = 0;  // seconds until the next line
    BOOST_DESCRIBE_CLASS(MainMenuTextElement, (), (name, textObject, clip, canvasGroup, timeOnScreen), (), ())
};

// Tells a story line by line: each fades in and stays, at the end all fade away together.
class AnimatedNarrativeTextController : public Platform::Component {
public:
    static constexpr float END_FADE_SPEED = 1;  // of the opacity, a second

    std::vector<MainMenuTextElement> elements;
    float fadeInSpeed = 1;
    Platform::Ref<Platform::OpacityGroup> canvasGroup;

    void Animate(Platform::Callback<void()> newEndAction, AudioManager* newAudioManager);
    void EndAnimating() { endAction(); }
    void OnFrame() override;

    COMPONENT(AnimatedNarrativeTextController, Platform::Component, elements, fadeInSpeed, canvasGroup)

private:
    enum class State { Resting, Telling, Ending };
    void ShowNext();
    void Tell(float dt);
    void FadeAway(float dt);

    State state = State::Resting;
    std::size_t next = 0;
    float timeLeft = 0;  // of the line before `next`
    Platform::Callback<void()> endAction;
    Platform::Ref<AudioManager> audioManager;
};

}  // namespace Engine
