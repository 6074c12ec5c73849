#include "engine/ui/widgets/Sway.h"

#include <glm/gtc/constants.hpp>

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(Sway)

void Sway::OnFrame() {
    const float now = std::sin((static_cast<float>(Platform::Time::Now()) / seconds + shift) * glm::two_pi<float>());
    const float before = std::exchange(swing, now);
    Platform::Transform& transform = Owner().Transform;
    if (way != Platform::Vector3(0)) transform.SetLocalPosition(transform.LocalPosition() + way * (now - before));
    if (turn != Platform::Vector3(0)) transform.SetLocalEuler(transform.LocalEuler() + turn * (now - before));
    if (spin != 0) transform.SetLocalEuler(transform.LocalEuler() + Platform::Vector3(0, 0, spin * Platform::Time::Delta()));
    if (swell != 0) transform.SetLocalScale(transform.LocalScale() * ((1 + swell * now) / (1 + swell * before)));
}

}  // namespace Engine
