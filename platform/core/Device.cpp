#include "platform/core/Device.h"

#include <linux/ethtool.h>
#include <linux/sockios.h>
#include <net/if.h>
#include <sys/ioctl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cctype>
#include <cstdio>
#include <cstdlib>
#include <cstring>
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

// Those that are built in come before those that are plugged in. What is no card has no such address, and the one in use may be made up.
std::uint64_t FirstNetworkCard() {
    constexpr unsigned MOST = 100;
    std::uint64_t address = 0;
    const int any = socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    for (unsigned number = 1; number < MOST && address == 0; ++number) {
        std::uint32_t answer[10] = {ETHTOOL_GPERMADDR, 32};  // bytes for the address, which comes behind
        ifreq card{};
        card.ifr_data = reinterpret_cast<char*>(answer);
        if (if_indextoname(number, card.ifr_name) && ioctl(any, SIOCETHTOOL, &card) == 0) std::memcpy(&address, answer + 2, sizeof address);
    }
    close(any);
    return address;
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

Device::Device() : Language(SystemLanguage()), NetworkCard(FirstNetworkCard()) {}

const std::string& Device::UniqueId() {
    if (uniqueId.empty()) uniqueId = ReadOrMakeId();
    return uniqueId;
}

const std::string& Device::CopyId() {
    if (copyId.empty()) {
        std::string place = UniqueId();  // makes the file
        place += TimeOfId();
        if (NetworkCard != 0) place += std::to_string(NetworkCard);
        char digits[9];
        std::snprintf(digits, sizeof digits, "%08x", static_cast<unsigned>(std::hash<std::string>()(place)));
        copyId = digits;
    }
    return copyId;
}

}  // namespace Platform
