#include "core/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <stdexcept>
#include <thread>

namespace Platform {

FolderLock::FolderLock(const std::filesystem::path& folder, std::chrono::milliseconds patience) {
    std::filesystem::create_directories(folder);
    handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    const auto end = std::chrono::steady_clock::now() + patience;
    while (flock(handle, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {  // other faults: a disk that knows no locks
        if (std::chrono::steady_clock::now() > end) {
            close(handle);
            throw std::runtime_error("Another program uses " + folder.string());
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
    }
}

FolderLock::~FolderLock() {
    close(handle);
}

}  // namespace Platform
