/*
 * Starts a level by itself: Init puts a sound listener on the camera and reports the loading
 * screen's fade without waiting for one.
 */
#include "game/level/runtime/StandaloneVuvBridge.h"

#include "game/level/runtime/VUVMainCamera.h"
#include "platform/core/Random.h"
#include "platform/sound/SoundListener.h"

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
