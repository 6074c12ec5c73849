#include "game/rewards/CollectedFirebugEffect.h"

#include <glm/gtc/constants.hpp>
#include <glm/gtc/quaternion.hpp>

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CollectedFirebugEffect)

void CollectedFirebugEffect::Setup(Platform::Vector3 targetPos) {
    Platform::Transform& place = Owner().Transform;
    startingPosition = place.LocalPosition();
    targetPosition = targetPos;
    // Upright, looking the way it flies.
    const Platform::Vector3 way = targetPosition - startingPosition;
    if (std::abs(way.x) > 1)
        place.SetLocalRotation(glm::quatLookAtLH(glm::normalize(way), Platform::Vector3(0, 1, 0)) * Platform::Maths::FromEuler({0, 90, 0}));
    offsetRate = Platform::Random::Get().Range(0.5f, 1.25f);
    offsetSize = Platform::Random::Get().Range(10, 75);
    flying = true;
}

void CollectedFirebugEffect::OnFrame() {
    if (!flying) return;
    timer += Platform::Time::Delta() / ANIMATION_TIME;
    movementOffsetTimer += Platform::Time::Delta() / offsetRate;
    Platform::Transform& place = Owner().Transform;
    const Platform::Vector3 way = targetPosition - startingPosition;
    const Platform::Vector3 aside = Platform::Vector3(-way.y, way.x, 0) / std::max(glm::length(way), 1.0f);
    place.SetLocalPosition(Platform::Maths::Lerp(startingPosition, targetPosition, std::min(timer, 1.0f)) +
                           aside * (std::sin(glm::two_pi<float>() * movementOffsetTimer) * offsetSize));
    if (movementOffsetTimer >= 1) movementOffsetTimer = 0;
    if (timer >= 1) Owner().Destroy();
}

}  // namespace Game
