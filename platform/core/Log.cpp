/*
 * Passes messages to the innermost Capture's sink, or to the standard error output when there is
 * none. Writing and changing the sink share one mutex, so lines from several threads don't mix.
 * Captures must end in the reverse order of their making, as each puts back the sink it found.
 */
#include "platform/core/Log.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace Platform::Log {
namespace {

// Recursive, so that a sink may itself log on the same thread without a deadlock.
std::recursive_mutex& Mutex() {
    static std::recursive_mutex mutex;
    return mutex;
}

std::function<void(Level, std::string_view)>& Sink() {
    static std::function<void(Level, std::string_view)> sink;
    return sink;
}

void Write(Level level, std::string_view message) {
    std::lock_guard lock(Mutex());
    if (Sink()) return Sink()(level, message);
    const char* prefix = level == Level::Error ? "error: " : level == Level::Warning ? "warning: " : "";
    // A string_view needn't end in a zero, hence the explicit length.
    std::fprintf(stderr, "%s%.*s\n", prefix, static_cast<int>(message.size()), message.data());
}

}  // namespace

void Information(std::string_view message) {
    Write(Level::Information, message);
}
void Warning(std::string_view message) {
    Write(Level::Warning, message);
}
void Error(std::string_view message) {
    Write(Level::Error, message);
}

Capture::Capture(std::function<void(Level, std::string_view)> sink) {
    std::lock_guard lock(Mutex());
    outer = std::exchange(Sink(), std::move(sink));
}

Capture::~Capture() {
    std::lock_guard lock(Mutex());
    Sink() = std::move(outer);
}

}  // namespace Platform::Log
