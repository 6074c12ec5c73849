#pragma once

#include <filesystem>

namespace Engine::FileUtils {

// Every folder on the way to a file that is to be written.
inline void CreateDirectories(const std::filesystem::path& filepath) {
    std::filesystem::create_directories(std::filesystem::absolute(filepath).parent_path());
}

}  // namespace Engine::FileUtils
