/*
 * Builds the whole game as one set of modules and drives it frame by frame. The constructor hooks
 * input, posted work and drawing into the loop's phases, and a swapped scene has its render
 * settings read anew. Frame advances by the time it is given, after waiting for local work. Run
 * takes its time from a steady clock instead, polls the window first, and shows the picture after
 * the loop's frame. It needs a window, so the settings must name a display other than None.
 */
#include "platform/app/Runtime.h"

#include <chrono>
#include <thread>

#include "platform/animation/Animations.h"
#include "platform/core/Clock.h"
#include "platform/core/Device.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/MainThread.h"
#include "platform/core/Preferences.h"
#include "platform/core/Random.h"
#include "platform/core/Workers.h"
#include "platform/devices/Browser.h"
#include "platform/devices/Cameras.h"
#include "platform/devices/Notifications.h"
#include "platform/input/Input.h"
#include "platform/navigation/Navigation.h"
#include "platform/net/CurlHttpClient.h"
#include "platform/net/SocketNetwork.h"
#include "platform/physics/Physics.h"
#include "platform/physics2d/Physics2D.h"
#include "platform/render/Graphics.h"
#include "platform/render/Pace.h"
#include "platform/render/PictureFile.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"
#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/Routine.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/scene/StepPoses.h"
#include "platform/screen/ScreenToolkit.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/Sound.h"
#include "platform/text/TextShaper.h"
#include "platform/video/VideoPlayer.h"

namespace Platform {

// All of them, made in the order in which they need each other.
struct Runtime::Modules {
    explicit Modules(const RuntimeSettings& settings);
    void ApplySceneSettings();

    Files files;
    Preferences preferences;
    Device device;
    MainThread mainThread;
    Workers workers;
    Resources resources;
    Loop loop;
    // Asks the loop for its time, so the loop has to be declared before it.
    Clock clock{[this] { return loop.RealTime(); }};
    Random random;
    CurlHttpClient web;
    SocketNetwork network;
    Credentials credentials;
    Browser browser;
    Notifications notifications;
    Input input;
    Routines routines;
    StepPoses stepPoses;
    ProjectSettings projectSettings;
    Physics physics;
    Physics2D physics2D;
    Navigation navigation;
    // Null without a display. It stands before the graphics, which take their sizes from it and,
    // as members end in reverse order, are gone before its context is.
    std::unique_ptr<Platform::Window> window;
    Graphics graphics;
    ScreenToolkit screenToolkit;
    Sound sound;
    Microphone microphone;
    VideoPlayer videoPlayer;
    Cameras cameras;
    Animations animations;
    TextShaper textShaper;
    Scenes scenes;  // last: its objects use all others while they end
};

// With no window, the screen's size follows from the shape in the settings alone, and the picture
// starts at size 0.
Runtime::Modules::Modules(const RuntimeSettings& settings)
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

Runtime::Runtime(const RuntimeSettings& settings) : modules(std::make_unique<Modules>(settings)) {}

// What is still being read and decoded works with the other modules.
Runtime::~Runtime() {
    // Runs before the modules are destroyed, as a destructor's body comes ahead of its members'
    // end.
    modules->mainThread.WaitForLocalWork();
}

void Runtime::Frame(double seconds) {
    modules->mainThread.WaitForLocalWork();
    modules->loop.Frame(seconds);
}

void Runtime::Run() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    Pace pace;
    // Keeps its own copy of the starting time, so later changes to `last` don't move its zero.
    modules->loop.PreciseClock = [start = last] { return std::chrono::duration<double>(Clock::now() - start).count(); };
    while (modules->window->PollEvents()) {
        // A wanted video has the window to itself: the loop stands still, and `last` moves on so
        // that the film's length doesn't arrive as one huge frame afterwards.
        if (modules->videoPlayer.Wanted()) {
            modules->videoPlayer.Frame();
            last = Clock::now();
            continue;
        }
        if (modules->window->Minimised()) {
            // Looks for events some twenty times a second while nobody can see the game.
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            last = Clock::now();  // the absence does not count
            continue;
        }
        const auto now = Clock::now();
        // Takes the time since the previous frame and makes `now` the start of the next in one go.
        const double seconds = std::chrono::duration<double>(now - std::exchange(last, now)).count();
        pace.Count(seconds);
        modules->loop.Frame(seconds);
        modules->window->Present();
    }
    modules->loop.Quit();
}

void Runtime::Modules::ApplySceneSettings() {
    // Back to the defaults first: if reading throws, the assignment below doesn't happen, and the
    // new scene doesn't inherit the last one's settings.
    graphics.Settings = {};
    Guard("the settings of scene " + scenes.CurrentName(),
          [this] { graphics.Settings = ReadRenderSettings(scenes.Current()->Settings()); });
}

}  // namespace Platform
