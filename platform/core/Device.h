#pragma once

#include <cstdint>
#include <string>

#include "platform/core/Single.h"

namespace Platform {

// What the game may know of the machine that it runs on.
class Device : public Single<Device> {
public:
    Device();

    // Of this installation: random, made when it is first asked for.
    const std::string& UniqueId();
    // The same as long as this installation's files stay where they are: a copy of them, or a backup that came back, is another one, and so
    // is each machine that was made from one disk image. A new network card brings another one, too; what was won before still counts.
    const std::string& CopyId();

    std::string Language;       // that of the system, two letters: "cy"; "en" when it names none
    std::uint64_t NetworkCard;  // the address that the first one was made with; 0: there is none

private:
    std::string uniqueId, copyId;
};

}  // namespace Platform
