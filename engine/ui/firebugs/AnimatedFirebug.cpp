/*
 * Makes one sprite object below a given root and moves it along two curves over time, one for x
 * and one for y. The object is made once and used for many flights: Setup starts a new one,
 * GameUpdate moves it on and Hide switches it off until the next Setup.
 */
#include "engine/ui/firebugs/AnimatedFirebug.h"

#include "engine/framework/game/GlobalEntities.h"
#include "platform/core/Random.h"
#include "platform/scene/Object.h"
#include "platform/screen/Image.h"

namespace Engine {

using Platform::Vector3;

AnimatedFirebug::AnimatedFirebug(Platform::RectTransform& rootTransform, std::shared_ptr<Platform::Sprite> firebugSprite) {
    Platform::Object& made = Platform::Object::MakeElement("Firebug", &rootTransform.Owner());
    made.Tag = "UnselectableUI";  // no firebug takes a touch away from the world behind it
    // A root 1000 units high gives a square of 70 by 70.
    made.Rect()->SetSize(Platform::Vector2(rootTransform.Size().y * FIREBUG_SPRITE_TO_SCREEN_HEIGHT_RATIO));
    auto& image = made.Add<Platform::Image>();
    image.Sprite = std::move(firebugSprite);
    image.preserveAspect = true;
    firebug = &made;
}

AnimatedFirebug::~AnimatedFirebug() {
    if (firebug) firebug->Destroy();
}

void AnimatedFirebug::Setup(Vector3 start, Vector3 end, float flightTime, float scale) {
    duration = flightTime;
    progress = 0;
    xCurve = BuildRandomCurve(duration, start.x, end.x, X_MIDPOINT);
    yCurve = BuildRandomCurve(duration, start.y, end.y, Y_MIDPOINT);
    if (!firebug) return;
    firebug->Transform.SetLocalScale(Vector3(scale));
    // Puts it at the start before it is shown, so it doesn't appear for a moment where the last
    // flight ended.
    Place();
    firebug->SetActive(true);
}

// Three keys: start, a random middle and end. With a duration of 2, a way from 0 to 100 and a
// midpoint of 0.35, the middle key lies between 0.5 and 0.9 seconds and between 40 and 60.
Platform::Curve AnimatedFirebug::BuildRandomCurve(float duration, float start, float end, float midpoint) {
    Platform::Random& random = Platform::Random::Get();
    const float time = random.Range(midpoint - MIDPOINT_VARIANCE, midpoint + MIDPOINT_VARIANCE);
    const float way = 0.5f + random.Range(-MIDPOINT_VARIANCE, MIDPOINT_VARIANCE);
    return Platform::Curve({{0, start}, {time * duration, start + (end - start) * way}, {duration, end}});
}

void AnimatedFirebug::GameUpdate(float dt) {
    // Time runs on even when the object is gone, so IsComplete still comes true and the flight can
    // be retired.
    progress += dt;
    if (firebug) Place();
}

void AnimatedFirebug::Place() {
    firebug->Transform.SetPosition({xCurve.At(progress), yCurve.At(progress), 0});
}

void AnimatedFirebug::Hide() {
    if (firebug) firebug->SetActive(false);
}

}  // namespace Engine
