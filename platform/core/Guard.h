#pragma once

#include <exception>
#include <string>

#include "platform/core/Log.h"

namespace Platform {

// Calls `work`; an exception that leaves it is logged with `where`, and the caller goes on with the next one.
template <class Work>
void Guard(const auto& where, Work&& work) {
    try {
        work();
    } catch (const std::exception& fault) {
        Log::Error(std::string("In ") + std::string(where) + ": " + fault.what());
    } catch (...) {
        Log::Error(std::string("In ") + std::string(where) + ": unknown exception");
    }
}

}  // namespace Platform
