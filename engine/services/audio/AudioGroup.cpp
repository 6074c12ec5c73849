/*
 * Makes the group's object permanent, or hangs it under another object.
 */
#include "engine/services/audio/AudioGroup.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Engine {

REGISTER_COMPONENT(AudioGroup)

void AudioGroup::Reset() {
    Platform::Scenes::Get().MakePermanent(Owner());
}

void AudioGroup::Follow(Platform::Object& target) {
    Platform::Object& group = Owner();
    // The pose is cleared without a parent and then kept as the local one, so the group sits
    // exactly at the target.
    group.SetParent(nullptr);
    group.Transform.SetPosition({0, 0, 0});
    group.Transform.SetRotation(Platform::Quaternion(1, 0, 0, 0));
    group.SetParent(&target, Platform::KeepPose::Local);
}

}  // namespace Engine
