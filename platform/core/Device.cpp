#include "platform/core/Device.h"

#include <sys/stat.h>

#include <cctype>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <random>

#include "platform/core/Files.h"
#include "platform/core/Guard.h"

namespace Platform {
namespace {

constexpr std::size_t ID_LENGTH = 32;

std::string NewId() {
    std::random_device chance;  // not the game's own source, which can repeat itself
    std::string id;
    while (id.size() < ID_LENGTH) {
        char digits[9];
        std::snprintf(digits, sizeof digits, "%08x", static_cast<unsigned>(chance()));
        id += digits;
    }
    return id;
}

std::filesystem::path IdFile() {
    return Files::Get().DataFolder / "DeviceId";
}

std::string ReadOrMakeId() {
    const auto file = IdFile();
    std::string id;
    if (std::filesystem::exists(file)) Guard("the device's id", [&] { id = Files::Read(file); });
    if (id.size() == ID_LENGTH) return id;
    id = NewId();
    Guard("the device's id", [&] { Files::Write(file, id); });
    return id;
}

// When the file came to its place: that is never copied along.
std::string TimeOfId() {
    struct stat file {};
    if (stat(IdFile().c_str(), &file) != 0) return {};
    return std::to_string(file.st_ctim.tv_sec) + "." + std::to_string(file.st_ctim.tv_nsec);
}

std::string SystemLanguage() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        if (!value || !*value) continue;
        const std::string language(value);
        const bool named = std::isalpha(language[0]) && std::isalpha(language[1]) && !std::isalpha(language[2]);
        return named ? language.substr(0, 2) : "en";  // "C" and "POSIX" name none
    }
    return "en";
}

}  // namespace

Device::Device() : Language(SystemLanguage()) {}

const std::string& Device::UniqueId() {
    if (uniqueId.empty()) uniqueId = ReadOrMakeId();
    return uniqueId;
}

const std::string& Device::CopyId() {
    if (copyId.empty()) {
        const std::string id = UniqueId();  // makes the file
        char digits[9];
        std::snprintf(digits, sizeof digits, "%08x", static_cast<unsigned>(std::hash<std::string>()(id + TimeOfId())));
        copyId = digits;
    }
    return copyId;
}

}  // namespace Platform
