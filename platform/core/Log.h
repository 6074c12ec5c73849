#pragma once

#include <functional>
#include <string>
#include <string_view>

// The game's log: one line a message, on the standard error output. Any thread may write.
namespace Platform::Log {

enum class Level { Information, Warning, Error };

void Information(std::string_view message);
void Warning(std::string_view message);
void Error(std::string_view message);

// Sends every message to `sink` while it lives; tests read them there. The innermost capture gets them.
class Capture {
public:
    explicit Capture(std::function<void(Level, std::string_view)> sink);
    ~Capture();
    Capture(const Capture&) = delete;
    Capture& operator=(const Capture&) = delete;

private:
    std::function<void(Level, std::string_view)> outer;
};

}  // namespace Platform::Log
