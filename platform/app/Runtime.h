#pragma once

#include <filesystem>
#include <memory>
#include <vector>

#include "platform/animation/Animations.h"
#include "platform/app/Window.h"
#include "platform/core/Clock.h"
#include "platform/core/Device.h"
#include "platform/core/Files.h"
#include "platform/core/MainThread.h"
#include "platform/core/Preferences.h"
#include "platform/core/Random.h"
#include "platform/core/Workers.h"
#include "platform/devices/Browser.h"
#include "platform/devices/Cameras.h"
#include "platform/devices/Credentials.h"
#include "platform/devices/Notifications.h"
#include "platform/input/Input.h"
#include "platform/navigation/Navigation.h"
#include "platform/net/CurlHttpClient.h"
#include "platform/net/SocketNetwork.h"
#include "platform/physics/Physics.h"
#include "platform/physics2d/Physics2D.h"
#include "platform/render/Graphics.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/Routine.h"
#include "platform/scene/Scenes.h"
#include "platform/scene/StepPoses.h"
#include "platform/screen/ScreenToolkit.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/Sound.h"
#include "platform/text/TextShaper.h"
#include "platform/video/VideoPlayer.h"

namespace Platform {

struct RuntimeSettings {
    std::vector<std::filesystem::path> Assets;  // searched in order
    std::filesystem::path Data;                 // the persistent data folder
    bool SoundDevices = false;                  // sound card and microphones; without them the frames drive the sound
    bool CameraDevices = false;                 // without them there is only the test pattern
    CredentialSettings Credentials;
    Platform::Display Display = Display::None;
    WindowSettings Window;
};

// One running game: all modules, made in the order in which they need each other. The window's loop and tests use the same one.
class Runtime {
public:
    explicit Runtime(RuntimeSettings settings);
    ~Runtime();

    // A frame driven by hand: waits for file and decoding work asked for before it.
    void Frame(double seconds = 1.0 / 60);
    // In the window and in real time, until the player closes it.
    void Run();

private:
    void ApplySceneSettings();

    Files files;
    Preferences preferences;
    Device device;
    MainThread mainThread;
    Workers workers;
    Resources resources;
    Loop loop;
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

}  // namespace Platform
