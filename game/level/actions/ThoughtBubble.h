#pragma once

#include "game/level/actions/Bubble.h"

namespace Game {

// What the player thinks of where a tool is missing.
class ThoughtBubble : public Bubble {
public:
    static constexpr const char* PATH = "VUV/UI/ThoughtBubble";

    // None when there is no such template.
    static ThoughtBubble* Instantiate(Platform::Object* parent = nullptr, const std::string& name = {});

    void FadeIn();
    void FadeOut(bool hide);  // hide: it never comes back

    COMPONENT(ThoughtBubble, Bubble)

private:
    bool isHidden = false;
};

}  // namespace Game
