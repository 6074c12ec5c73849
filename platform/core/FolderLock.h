#pragma once

#include <chrono>
#include <filesystem>

namespace Platform {

// Keeps a folder to one running program: two games on the same files would overwrite each other's players. However a program ends, the
// system lets go of its lock.
class FolderLock {
public:
    // Waits for another program that may be closing just now, then throws std::runtime_error. The folder is made when it is missing.
    explicit FolderLock(const std::filesystem::path& folder, std::chrono::milliseconds patience = std::chrono::seconds(5));
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int handle;
};

}  // namespace Platform
