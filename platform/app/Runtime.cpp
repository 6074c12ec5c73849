#include "app/Runtime.h"

#include "render/PictureFile.h"
#include "scene/SceneFile.h"

namespace Platform {

Runtime::Runtime(RuntimeSettings settings)
    : resources(settings.Assets), sound(settings.SoundDevices), microphone(settings.SoundDevices) {
    AddSceneKinds(resources);
    AddPictureKinds(resources);
    loop.At(Phase::Arrivals, [this] { input.BeginFrame(); });
    loop.At(Phase::Arrivals, [this] { mainThread.RunPosted(); });
    loop.At(Phase::Draw, [this] { graphics.DrawFrame(); });
}

Runtime::~Runtime() = default;

void Runtime::Frame(double seconds) {
    mainThread.WaitForLocalWork();
    loop.Frame(seconds);
}

}  // namespace Platform
