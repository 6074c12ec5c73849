/*
 * Each hit sets a swelling that fades frame by frame and scales the peg's look.
 */
#include "demo/Peg.h"

#include <algorithm>

#include "platform/physics2d/Collision2D.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/sound/Sound.h"

using namespace Platform;

REGISTER_COMPONENT(Peg)

void Peg::OnCollisionEnter2D(const Collision2D&) {
    swelling = 1;
    if (sound) Sound::Get().PlayAt(sound, Owner().Transform.Position(), 0.3f);
}

void Peg::OnFrame() {
    if (swelling <= 0) return;
    // Falls by 4 a second, so a hit lasts a quarter of one.
    swelling = std::max(swelling - Time::Delta() * 4, 0.0f);
    // Squared: 1.45 at the hit, 1.1125 halfway.
    look->Transform.SetLocalScale(Vector3(1 + 0.45f * swelling * swelling));
}
