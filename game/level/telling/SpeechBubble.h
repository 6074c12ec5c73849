#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Camera;
class RectTransform;
class Text;
}  // namespace Platform

namespace Game {

// What somebody in a level says, near the speaker's head wherever that goes, and always on the screen: off buttons, the narrators and
// faces. Its template's width is the widest that it gets.
class SpeechBubble : public Platform::Component {
public:
    static constexpr float BUBBLE_FADE_TIME = 0.2f, LEAVING_TIME = 0.18f;  // seconds
    static constexpr float READING_TIME = 1;                               // before the sign comes
    static constexpr float BUBBLE_PADDING = 0.03f;                         // more height than the text needs, as a share of the screen's
    static constexpr float FONT_SIZE_SCALE = 0.035f;                       // a share of the screen's height

    Platform::Ref<Platform::Text> words;
    Platform::Ref<Platform::RectTransform> tail;  // points at the speaker
    Platform::Ref<Platform::Object> next;         // a sign to tap, on a line that waits

    // Goes by itself after so many seconds; 0: it stays until it is asked to go.
    void Say(const std::string& text, Platform::Object& speaker, float duration);
    void Leave();
    bool IsAnimating() const;  // comes or goes

    void OnStep() override;
    void OnLate() override;

    COMPONENT(SpeechBubble, Platform::Component, words, tail, next)

private:
    void FitTo(const std::string& text);
    void Follow(float dt);
    void FindPlace(const Platform::Camera& lens, Platform::Vector2 natural);
    void PointAt(Platform::Vector2 crown, float chin);

    Platform::Ref<Platform::Object> speaker;
    Platform::Vector2 shift = {0, 0}, goal = {0, 0};  // from its natural place over the speaker: now, and where there is room
    float untilSearch = 0;                            // seconds
    float alpha = 0, timeLeft = 0, shown = 0;
    bool leaving = false, waits = false, placed = false;
};

}  // namespace Game
