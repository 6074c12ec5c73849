/*
 * Fades a thought in or out by one frame's step per call, so callers repeat FadeIn or FadeOut
 * every frame. The object is switched off when fully faded, and once isHidden is set FadeIn does
 * nothing.
 */
#include "game/level/actions/ThoughtBubble.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ThoughtBubble)

ThoughtBubble* ThoughtBubble::Instantiate(Platform::Object* parent, const std::string& name) {
    Platform::Object* bubble = Make(PATH, parent, name);
    return bubble ? bubble->Get<ThoughtBubble>() : nullptr;
}

void ThoughtBubble::FadeIn() {
    if (isHidden) return;
    Owner().SetActive(true);
    Fade(Platform::Time::Delta());
}

void ThoughtBubble::FadeOut(bool hide) {
    isHidden |= hide;
    if (!Fade(-Platform::Time::Delta()) || fadeCounter > 0) return;
    Owner().SetActive(false);
}

}  // namespace Game
