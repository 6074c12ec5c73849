#include "platform/app/Runtime.h"

#include <chrono>
#include <thread>

#include "platform/core/Guard.h"
#include "platform/render/PictureFile.h"
#include "platform/resources/TextAsset.h"
#include "platform/scene/SceneFile.h"

namespace Platform {

Runtime::Runtime(RuntimeSettings settings)
    : files(settings.Data),
      resources(settings.Assets),
      credentials(settings.Credentials),
      window(settings.Display == Display::None ? nullptr : std::make_unique<Window>(settings.Display, settings.Window)),
      graphics(window ? window->ScreenSize() : Window::ScreenSizeFor(settings.Window.Size), window ? window->PictureSize() : glm::ivec2(0),
               settings.Display == Display::Window),
      sound(settings.SoundDevices),
      microphone(settings.SoundDevices),
      cameras(settings.CameraDevices) {
    AddSceneKinds(resources);
    AddPictureKinds(resources);
    resources.AddKind(TextAsset::Kind());
    loop.At(Phase::Arrivals, [this] { input.BeginFrame(); });
    loop.At(Phase::Arrivals, [this] { mainThread.RunPosted(); });
    loop.At(Phase::Draw, [this] { graphics.DrawFrame(); });
    scenes.Swapped += [this] { ApplySceneSettings(); };
}

// What is still being read and decoded works with the other modules.
Runtime::~Runtime() {
    mainThread.WaitForLocalWork();
}

void Runtime::Frame(double seconds) {
    mainThread.WaitForLocalWork();
    loop.Frame(seconds);
}

void Runtime::Run() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    loop.PreciseClock = [start = last] { return std::chrono::duration<double>(Clock::now() - start).count(); };
    while (window->PollEvents()) {
        if (videoPlayer.Wanted()) {
            videoPlayer.Frame();
            last = Clock::now();
            continue;
        }
        if (window->Minimised()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            last = Clock::now();  // the absence does not count
            continue;
        }
        const auto now = Clock::now();
        loop.Frame(std::chrono::duration<double>(now - std::exchange(last, now)).count());
        window->Present();
    }
    loop.Quit();
}

void Runtime::ApplySceneSettings() {
    graphics.Settings = {};
    Guard("the settings of scene " + scenes.CurrentName(),
          [this] { graphics.Settings = ReadRenderSettings(scenes.Current()->Settings()); });
}

}  // namespace Platform
