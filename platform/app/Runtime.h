#pragma once

#include <filesystem>
#include <memory>
#include <vector>

#include "animation/Animations.h"
#include "app/Window.h"
#include "core/Clock.h"
#include "core/Device.h"
#include "core/Files.h"
#include "core/MainThread.h"
#include "core/Preferences.h"
#include "core/Random.h"
#include "core/Workers.h"
#include "devices/Browser.h"
#include "devices/Cameras.h"
#include "devices/Credentials.h"
#include "devices/Notifications.h"
#include "input/Input.h"
#include "navigation/Navigation.h"
#include "net/CurlHttpClient.h"
#include "net/SocketNetwork.h"
#include "physics/Physics.h"
#include "physics2d/Physics2D.h"
#include "render/Graphics.h"
#include "resources/Resources.h"
#include "scene/Loop.h"
#include "scene/ProjectSettings.h"
#include "scene/Routine.h"
#include "scene/Scenes.h"
#include "scene/StepPoses.h"
#include "screen/ScreenToolkit.h"
#include "sound/Microphone.h"
#include "sound/Sound.h"
#include "text/TextShaper.h"
#include "video/VideoPlayer.h"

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
