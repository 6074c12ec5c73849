/*
 * Runs a story through three states. Animate starts at the first element, ShowNext begins a line
 * with its voice, and Tell raises that line's opacity until its time is over. When no line is
 * left, FadeAway lowers the opacity of the whole group and then calls endAction.
 */
#include "engine/ui/widgets/AnimatedNarrativeTextController.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(AnimatedNarrativeTextController)

void AnimatedNarrativeTextController::Animate(Platform::Callback<void()> newEndAction, AudioManager* newAudioManager) {
    endAction = std::move(newEndAction);
    audioManager = newAudioManager;
    next = 0;
    state = State::Telling;
    ShowNext();
}

void AnimatedNarrativeTextController::ShowNext() {
    if (next == elements.size()) {
        state = State::Ending;
        return;
    }
    const MainMenuTextElement& element = elements[next++];
    timeLeft = element.timeOnScreen;
    if (audioManager && element.clip) audioManager->PlayOneOffAudio(AudioChannelType::SFX, element.clip);
}

void AnimatedNarrativeTextController::OnFrame() {
    if (state == State::Telling) Tell(Platform::Time::Delta());
    // Tested again, not with else: when Tell ends the last line, the fade begins in the same
    // frame.
    if (state == State::Ending) FadeAway(Platform::Time::Delta());
}

void AnimatedNarrativeTextController::Tell(float dt) {
    float& alpha = elements[next - 1].canvasGroup->alpha;
    alpha = Platform::Maths::Lerp(alpha, 1, fadeInSpeed * dt);
    timeLeft -= dt;
    if (timeLeft <= 0) ShowNext();
}

void AnimatedNarrativeTextController::FadeAway(float dt) {
    canvasGroup->alpha -= END_FADE_SPEED * dt;
    // The last tenth is skipped: from 1 the fade takes about 0.9 seconds.
    if (canvasGroup->alpha > 0.1f) return;
    canvasGroup->alpha = 0;
    state = State::Resting;
    endAction();
}

}  // namespace Engine
