/*
 * Gives each test a scratch folder and a platform that behaves the same on each run. The
 * constructor prepares the folder and starts to collect log messages; the platform itself is made
 * by the first call of Runtime, directly or through Frames. TearDown turns the messages nobody
 * took into failures, and the destructor ends the platform before it deletes the folder.
 */
#include "support/TinyWorld.h"

#include <unistd.h>

#include <fstream>
#include <thread>

#include "platform/core/Clock.h"
#include "platform/core/Random.h"
#include "support/Folders.h"

// In memory where there is such a place: saving waits for the disk otherwise.
static std::filesystem::path ScratchFolder() {
    const std::filesystem::path memory = "/dev/shm";
    return access(memory.c_str(), W_OK) == 0 ? memory : std::filesystem::temp_directory_path();
}

// The process number in the name keeps test programs that run side by side out of each other's
// folders.
TinyWorld::TinyWorld()
    : folder(ScratchFolder() / ("tiny-world-" + std::to_string(getpid()))),
      capture([this](Platform::Log::Level level, std::string_view message) {
          // Every screen reports its loading with a parameter that has no name.
          const bool known = message.starts_with("Analytics call had no event key: Screen:");
          if (level != Platform::Log::Level::Information && !known) faults.emplace_back(message);
      }) {
    // An earlier process with the same number may have left something here.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder / "assets");
    std::filesystem::create_directories(folder / "data");
    std::filesystem::create_directory_symlink(TestsFolder() + "/../assets/Fonts", folder / "assets/Fonts");
}

TinyWorld::~TinyWorld() {
    // The platform ends while its folder still exists. Deleting the folder then removes the link
    // to the fonts, not the fonts.
    runtime.reset();
    std::filesystem::remove_all(folder);
}

void TinyWorld::TearDown() {
    for (const std::string& line : faults) ADD_FAILURE() << "unexpected in the log: " << line;
}

void TinyWorld::Write(const std::string& path, const std::string& content) {
    const auto file = folder / "assets" / path;
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary) << content;
}

Platform::Runtime& TinyWorld::Runtime() {
    // Made late, so that a test can change the settings and write files first.
    if (!runtime) {
        runtime = std::make_unique<Platform::Runtime>(settings);
        Platform::Random::Get().Seed(1);
        Platform::Clock::Get().Set(Platform::DateTime(2020, 6, 15, 12));
    }
    return *runtime;
}

void TinyWorld::Frames(int count, double seconds) {
    while (count-- > 0) Runtime().Frame(seconds);
}

bool TinyWorld::FramesUntil(const std::function<bool()>& met) {
    // 2000 rounds of 5 ms make the ten seconds, and the game's time advances by the same 5 ms a
    // round.
    for (int i = 0; i < 2000 && !met(); ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
        Frames(1, 0.005);
    }
    return met();
}
