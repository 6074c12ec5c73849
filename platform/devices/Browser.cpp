/*
 * Lets only web addresses through to Start, which launches xdg-open as a child process and returns
 * at once; a subclass can replace that launch.
 */
#include "platform/devices/Browser.h"

#include <spawn.h>
#include <sys/wait.h>

#include <cstring>
#include <thread>

#include "platform/core/Log.h"
#include "platform/net/Url.h"

extern char** environ;

namespace Platform {

void Browser::Open(const std::string& url) {
    if (Url::IsWeb(url)) return Start(url);
    Log::Warning("Not a web address: " + url);
}

void Browser::Start(const std::string& url) {
    std::string program = "xdg-open", address = url;
    char* const arguments[] = {program.data(), address.data(), nullptr};
    pid_t process;
    if (const int fault = posix_spawnp(&process, program.c_str(), nullptr, nullptr, arguments, environ))
        return Log::Warning("No browser: " + std::string(std::strerror(fault)));
    // The child has to be waited for, or it would stay behind as a zombie once it ends.
    std::thread([process] { waitpid(process, nullptr, 0); }).detach();
}

}  // namespace Platform
