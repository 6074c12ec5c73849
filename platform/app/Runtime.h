#pragma once

#include <filesystem>
#include <memory>
#include <vector>

#include "platform/app/Window.h"
#include "platform/devices/Credentials.h"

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

// One running game, with all modules. The window's loop and tests use the same one.
class Runtime {
public:
    explicit Runtime(const RuntimeSettings& settings);
    ~Runtime();

    // A frame driven by hand: waits for file and decoding work asked for before it.
    void Frame(double seconds = 1.0 / 60);
    // In the window and in real time, until the player closes it.
    void Run();

private:
    struct Modules;
    std::unique_ptr<Modules> modules;
};

}  // namespace Platform
