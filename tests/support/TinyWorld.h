#pragma once

#include <gtest/gtest.h>

#include <filesystem>

#include "platform/app/Runtime.h"
#include "platform/core/Log.h"

// A fixture with a running platform, an empty scene and folders of its own. It is noon on 15 June 2020, and chance repeats itself. Its log
// must stay clean unless a test reads it.
class TinyWorld : public testing::Test {
protected:
    TinyWorld();
    ~TinyWorld() override;
    void TearDown() override;

    // Puts a file among the resources; write what the first call of Runtime() reads before it.
    void Write(const std::string& path, const std::string& content);

    Platform::Runtime& Runtime();
    void Frames(int count, double seconds = 1.0 / 60);

    // Frames in real time, for what outside answers; false when it hasn't come after ten seconds.
    bool FramesUntil(const std::function<bool()>& met);

    // The warnings and errors logged since the last call; reading them accepts them.
    std::vector<std::string> TakeFaults() { return std::exchange(faults, {}); }

    std::filesystem::path folder;
    Platform::RuntimeSettings settings{{folder / "assets"}, folder / "data"};  // change them before the first call of Runtime()

private:
    std::vector<std::string> faults;
    Platform::Log::Capture capture;
    std::unique_ptr<Platform::Runtime> runtime;
};
