#include "game/level/telling/SpeechBubble.h"

#include "engine/ui/widgets/FreePlace.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/telling/Faces.h"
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
    Follow(0);
}

// As tall as the text needs, and no wider.
void SpeechBubble::FitTo(const std::string& text) {
    constexpr float FRAME = 130;  // pixels of its picture: the sides of a lower one would be squeezed
    const float screen = Owner().Parent()->Rect()->Size().y;
    RectTransform& bubble = *Owner().Rect();
    const Vector2 border = bubble.Size() - words->Owner().Rect()->Size();
    words->text = text;
    words->fontSize = std::round(screen * FONT_SIZE_SCALE);
    bubble.SetSize({std::min(bubble.Size().x, std::ceil(words->PreferredWidth()) + 1 + border.x), bubble.Size().y});
    bubble.SetSize({bubble.Size().x, std::max(words->PreferredHeight() + border.y + screen * BUBBLE_PADDING, FRAME)});
}

void SpeechBubble::Follow(float dt) {
    constexpr float SEARCH_INTERVAL = 0.2f, GLIDE = 9;  // seconds; share of the way that is left, a second
    constexpr float HEAD = 0.8f;                        // units from the speaker's crown to the chin
    const VUVMainCamera* camera = VUVMainCamera::Instance();
    if (!speaker || !camera) return;
    RectTransform& bubble = *Owner().Rect();
    const Vector2 size = bubble.Size(), point = camera->Lens().WorldToScreen(speaker->Transform.Position());
    const Vector2 whole = Owner().Parent()->Rect()->Size();
    // What was said on the way to a cutscene would point at nobody there.
    if (camera->HoldsAreas && !waits && (point.x < 0 || point.x > whole.x)) Leave();
    const Engine::FreePlace screen(whole);
    const Vector2 natural = screen.Inside(size, point + Vector2(-size.x / 2, tail->Size().y));
    if ((untilSearch -= dt) <= 0) {
        untilSearch = SEARCH_INTERVAL;
        FindPlace(camera->Lens(), natural);
    }
    shift = std::exchange(placed, true) ? glm::mix(shift, goal, std::min(GLIDE * dt, 1.0f)) : goal;
    bubble.SetAnchoredPosition(screen.Inside(size, natural + shift));
    PointAt(point, camera->Lens().WorldToScreen(speaker->Transform.Position() - Vector3(0, HEAD, 0)).y);
}

void SpeechBubble::FindPlace(const Camera& lens, Vector2 natural) {
    Engine::FreePlace screen(Owner().Parent()->Rect()->Size());
    screen.KeepOffScreens(*Owner().Parent());
    for (const Rect& face : FacesOnScreen(lens)) screen.KeepOff(face, Engine::FreePlace::FACE);
    const auto before = placed ? std::optional(natural + goal) : std::nullopt;
    goal = screen.Find(Owner().Rect()->Size(), natural, before) - natural;
}

// Down to the crown, or up to the chin of who is above. It grows a little to reach who is further away. Close below a face it would lie
// over that, and up to who isn't seen over counters.
void SpeechBubble::PointAt(Vector2 crown, float chin) {
    constexpr float CORNER = 70, HIDDEN = 21,
                    LONGEST = 3;  // pixels: no tail there; of the tail, behind the bubble's edge; times its length
    const RectTransform& bubble = *Owner().Rect();
    const Vector2 corner = bubble.AnchoredPosition(), size = bubble.Size();
    const bool up = crown.y > corner.y + size.y;
    const float root = up ? size.y - HIDDEN : HIDDEN, way = up ? chin - corner.y - root : std::abs(crown.y - corner.y - root);
    tail->Owner().SetActive(!up || (way >= tail->Size().y && Rect{{0, 0}, Owner().Parent()->Rect()->Size()}.Contains(crown)));
    const float length = std::clamp(way / tail->Size().y, 1.0f, LONGEST);
    tail->Owner().Transform.SetLocalScale({1, up ? -length : length, 1});
    tail->SetAnchoredPosition({std::clamp(crown.x - corner.x, CORNER, std::max(size.x - CORNER, CORNER)), root});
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
    Follow(Time::Delta());
}

}  // namespace Game
