#include "platform/core/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <system_error>
#include <thread>

#include "platform/core/Guard.h"

namespace Platform {
namespace {

constexpr std::string_view BYTE_ORDER_MARK = "\xEF\xBB\xBF";

class Handle {
public:
    Handle(const std::filesystem::path& file, int flags) : handle(open(file.c_str(), flags | O_CLOEXEC, S_IRUSR | S_IWUSR)), name(file) {
        Check(handle >= 0);
    }
    ~Handle() { close(handle); }
    Handle(const Handle&) = delete;
    Handle& operator=(const Handle&) = delete;

    std::string ReadAll() {
        std::string content;
        char part[1 << 16];
        for (ssize_t size; (size = read(handle, part, sizeof part)) != 0;) {
            Check(size > 0 || errno == EINTR);
            if (size > 0) content.append(part, static_cast<std::size_t>(size));
        }
        return content;
    }
    void Write(std::string_view content) {
        while (!content.empty()) {
            const ssize_t size = write(handle, content.data(), content.size());
            Check(size >= 0 || errno == EINTR);
            if (size > 0) content.remove_prefix(static_cast<std::size_t>(size));
        }
    }
    void ToDisk() { Check(fsync(handle) == 0 || errno == EINVAL); }  // which shared folders say of what they can't synchronise

private:
    void Check(bool done) const {
        if (!done) throw std::system_error(errno, std::generic_category(), name.string());
    }

    int handle;
    const std::filesystem::path& name;
};

}  // namespace

Files::Files(std::filesystem::path dataFolder) : DataFolder(std::move(dataFolder)) {
    // Without it the game can still be played; it tells the player that nothing is kept.
    if (!DataFolder.empty()) Guard("the data folder", [this] { std::filesystem::create_directories(DataFolder); });
    folder = open(DataFolder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
}

Files::~Files() {
    if (folder >= 0) close(folder);
}

bool Files::IsFolderReplaced() const {
    struct stat first {};
    struct stat now {};
    if (folder < 0 || fstat(folder, &first) != 0 || stat(DataFolder.c_str(), &now) != 0) return false;
    return first.st_dev != now.st_dev || first.st_ino != now.st_ino;
}

std::filesystem::path Files::Inside(const std::filesystem::path& base, std::string_view name) {
    const std::filesystem::path path(name);
    bool sound = !name.empty() && path.is_relative() && name.find_first_of(std::string_view("\\\0", 2)) == name.npos;
    for (const auto& part : path) sound = sound && !part.empty() && part != "." && part != "..";
    if (!sound) throw std::invalid_argument("Refused as a file name: \"" + std::string(name) + "\"");
    return base / path;
}

// A disk that has failed once may answer a moment later.
std::string Files::Read(const std::filesystem::path& file) {
    constexpr int TRIES = 3;
    constexpr std::chrono::milliseconds PAUSE(50);
    for (int tries = 1;; ++tries) try {
            return Handle(file, O_RDONLY).ReadAll();
        } catch (const std::system_error& fault) {
            if (tries == TRIES || fault.code() != std::errc::io_error) throw;
            std::this_thread::sleep_for(PAUSE);
        }
}

void Files::Write(const std::filesystem::path& file, std::string_view content) {
    const std::filesystem::path beside = file.string() + ".new";
    std::filesystem::remove(beside);
    try {
        Handle handle(beside, O_WRONLY | O_CREAT | O_EXCL);
        handle.Write(content);
        handle.ToDisk();
    } catch (const std::system_error&) {
        std::error_code ignored;
        std::filesystem::remove(beside, ignored);  // on a full disk it would take the last room
        throw;
    }
    std::filesystem::rename(beside, file);
    // The new name, too. From here on the file is there: who took it for unwritten would go on with another.
    Guard("the folder of " + file.filename().string(),
          [&] { Handle(file.has_parent_path() ? file.parent_path() : ".", O_RDONLY | O_DIRECTORY).ToDisk(); });
}

std::string Files::ReadText(const std::filesystem::path& file) {
    std::string text = Read(file);
    if (text.starts_with(BYTE_ORDER_MARK)) text.erase(0, BYTE_ORDER_MARK.size());
    return text;
}

void Files::WriteText(const std::filesystem::path& file, std::string_view text) {
    Write(file, std::string(BYTE_ORDER_MARK) + std::string(text));
}

}  // namespace Platform
