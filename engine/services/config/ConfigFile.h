#pragma once

#include <stdexcept>
#include <string>

#include "platform/core/JsonNode.h"

namespace Engine {

// What a shipped file says. Its faults name it.
inline Platform::JsonNode ParseConfig(const std::string& name, const std::string& text) {
    try {
        return Platform::JsonNode::Parse(text);
    } catch (const std::exception& fault) {
        throw std::runtime_error(name + ".json: " + fault.what());
    }
}

}  // namespace Engine
