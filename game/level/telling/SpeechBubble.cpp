#include "game/level/telling/SpeechBubble.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NarrativeManager.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(SpeechBubble)

void SpeechBubble::Say(const std::string& text, Object& newSpeaker, float duration) {
    speaker = &newSpeaker;
    timeLeft = duration;
    waits = duration <= 0;
    Owner().Get<OpacityGroup>()->alpha = 0;
    FitTo(text);
    Follow();
}

// As tall as the text needs, and no wider.
void SpeechBubble::FitTo(const std::string& text) {
    const float screen = Owner().Parent()->Rect()->Size().y;
    RectTransform& bubble = *Owner().Rect();
    const Vector2 border = bubble.Size() - words->Owner().Rect()->Size();
    words->text = text;
    words->fontSize = std::round(screen * FONT_SIZE_SCALE);
    bubble.SetSize({std::min(bubble.Size().x, std::ceil(words->PreferredWidth()) + 1 + border.x), bubble.Size().y});
    bubble.SetSize({bubble.Size().x, words->PreferredHeight() + border.y + screen * BUBBLE_PADDING});
}

// It stays on the screen, between the buttons and the counter and below the narrators, as long as its speaker does. Who waits for a tap is
// always seen.
void SpeechBubble::Follow() {
    constexpr float MARGIN = 24, BUTTONS = 160, ARROWS = 200, COUNTER_WIDTH = 260, COUNTER = 130, CORNER = 70;  // pixels
    const VUVMainCamera* camera = VUVMainCamera::Instance();
    if (!speaker || !camera) return;
    const Vector2 point = camera->Lens().WorldToScreen(speaker->Transform.Position());
    RectTransform& bubble = *Owner().Rect();
    const Vector2 size = bubble.Size(), screen = Owner().Parent()->Rect()->Size();
    const Vector2 least = {MARGIN, ARROWS}, most = glm::max(screen - size - Vector2(BUTTONS, MARGIN), least);
    Vector2 corner = glm::clamp(point - Vector2(size.x / 2, 0), least, most);
    if (corner.x < COUNTER_WIDTH) corner.y = std::min(corner.y, std::max(screen.y - size.y - COUNTER, ARROWS));
    const VUVManager* level = VUVManager::Instance();
    if (const float bar = level && level->NarrativeManager ? level->NarrativeManager->Covers(corner.x, corner.x + size.x) : 0; bar > 0)
        corner.y = std::min(corner.y, std::max(screen.y - size.y - bar, ARROWS));
    if (!waits) corner.x += point.x - std::clamp(point.x, 0.0f, screen.x);
    if (!waits && point.y < 0) Leave();
    bubble.SetAnchoredPosition(corner);
    if (tail)
        tail->SetAnchoredPosition({std::clamp(point.x - corner.x, CORNER, std::max(size.x - CORNER, CORNER)), tail->AnchoredPosition().y});
}

void SpeechBubble::Leave() {
    leaving = true;
}

bool SpeechBubble::IsAnimating() const {
    return leaving || alpha < 1;
}

void SpeechBubble::OnStep() {
    const float dt = Time::Delta();
    shown += dt;
    if (next) next->SetActive(waits && shown >= READING_TIME);
    if (timeLeft > 0 && (timeLeft -= dt) <= BUBBLE_FADE_TIME) Leave();
    alpha = leaving ? alpha - dt / LEAVING_TIME : std::min(alpha + dt / BUBBLE_FADE_TIME, 1.0f);
    Owner().Get<OpacityGroup>()->alpha = std::max(alpha, 0.0f);
    if (alpha <= 0) Owner().Destroy();
}

void SpeechBubble::OnLate() {
    Follow();
}

}  // namespace Game
