#include "platform/core/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <stdexcept>
#include <thread>

namespace Platform {

FolderLock::FolderLock(const std::filesystem::path& folder, std::chrono::milliseconds patience) {
    std::error_code ignored;
    std::filesystem::create_directories(folder, ignored);
    handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (handle < 0) return;  // a disk that keeps nothing: there is nothing to overwrite
    const auto end = std::chrono::steady_clock::now() + patience;
    while (flock(handle, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {  // other faults: a disk that knows no locks
        if (std::chrono::steady_clock::now() > end) {
            close(handle);
            throw std::runtime_error("It is open already, in another window.");
        }
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
    }
}

FolderLock::~FolderLock() {
    if (handle >= 0) close(handle);
}

}  // namespace Platform
