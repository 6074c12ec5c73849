#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <thread>

#include "platform/app/Runtime.h"
#include "platform/core/Log.h"

// A fixture with a running platform, an empty scene and folders of its own. It is noon on 15 June 2020, and chance repeats itself. Its log
// must stay clean unless a test reads it.
class TinyWorld : public testing::Test {
protected:
    TinyWorld() : folder(ScratchFolder() / ("tiny-world-" + std::to_string(getpid()))) {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder / "assets");
        std::filesystem::create_directories(folder / "data");
        std::filesystem::create_directory_symlink(TESTS_FOLDER "/../assets/Fonts", folder / "assets/Fonts");
    }
    ~TinyWorld() override {
        runtime.reset();
        std::filesystem::remove_all(folder);
    }

    void TearDown() override {
        for (const std::string& line : faults) ADD_FAILURE() << "unexpected in the log: " << line;
    }

    // Puts a file among the resources; write what the first call of Runtime() reads before it.
    void Write(const std::string& path, const std::string& content) {
        const auto file = folder / "assets" / path;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file, std::ios::binary) << content;
    }

    Platform::Runtime& Runtime() {
        if (!runtime) {
            runtime = std::make_unique<Platform::Runtime>(settings);
            Platform::Random::Get().Seed(1);
            Platform::Clock::Get().Set(Platform::DateTime(2020, 6, 15, 12));
        }
        return *runtime;
    }
    void Frames(int count, double seconds = 1.0 / 60) {
        while (count-- > 0) Runtime().Frame(seconds);
    }

    // Frames in real time, for what outside answers; false when it hasn't come after ten seconds.
    template <class Condition>
    bool FramesUntil(Condition met) {
        for (int i = 0; i < 2000 && !met(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            Frames(1, 0.005);
        }
        return met();
    }

    // The warnings and errors logged since the last call; reading them accepts them.
    std::vector<std::string> TakeFaults() { return std::exchange(faults, {}); }

    std::filesystem::path folder;
    Platform::RuntimeSettings settings{{folder / "assets"}, folder / "data"};  // change them before the first call of Runtime()

private:
    // In memory where there is such a place: saving waits for the disk otherwise.
    static std::filesystem::path ScratchFolder() {
        const std::filesystem::path memory = "/dev/shm";
        return access(memory.c_str(), W_OK) == 0 ? memory : std::filesystem::temp_directory_path();
    }

    std::vector<std::string> faults;
    Platform::Log::Capture capture{[this](Platform::Log::Level level, std::string_view message) {
        // Every screen reports its loading with a parameter that has no name.
        const bool known = message.starts_with("Analytics call had no event key: Screen:");
        if (level != Platform::Log::Level::Information && !known) faults.emplace_back(message);
    }};
    std::unique_ptr<Platform::Runtime> runtime;
};
