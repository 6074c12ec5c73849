#include "level/runtime/StandaloneVuvBridge.h"

#include "core/Random.h"
#include "level/runtime/VUVMainCamera.h"
#include "sound/SoundListener.h"

namespace Game {

void StandaloneVuvBridge::Init() {
    AbstractVuvBridge::Init();
    VUVMainCamera::Instance()->Owner().GetOrAdd<Platform::SoundListener>();
    NotifyLoadingScreenFadeStarted();
}

Platform::Object& StandaloneVuvBridge::CreatePlayerAvatar() {
    return InstantiateAvatar(Platform::Random::Get().Between(0, 2) == 0);
}

}  // namespace Game
