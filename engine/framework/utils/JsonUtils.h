#pragma once

#include "platform/core/DateTime.h"
#include "platform/core/JsonNode.h"
#include "platform/core/Maths.h"

namespace Engine::JsonUtils {

// Points as records keep them: {"x": "1", "y": "2.5", "z": "0"}.
inline Platform::JsonNode Vector3(const Platform::Vector3& vector) {
    return Platform::JsonNode::Object({{"x", vector.x}, {"y", vector.y}, {"z", vector.z}});
}

// What is missing or no number reads as 0.
inline Platform::Vector3 Vector3(const Platform::JsonNode& node) {
    return {node["x"].Float(), node["y"].Float(), node["z"].Float()};
}

inline Platform::JsonNode Vector2(const Platform::Vector2& vector) {
    return Platform::JsonNode::Object({{"x", vector.x}, {"y", vector.y}});
}
inline Platform::Vector2 Vector2(const Platform::JsonNode& node) {
    return {node["x"].Float(), node["y"].Float()};
}

// The present time for what is no date.
inline Platform::DateTime FormatDateTimeFromString(const std::string& dateToParse) {
    const auto date = Platform::DateTime::Parse(dateToParse);
    return date ? *date : Platform::DateTime::Now();
}

}  // namespace Engine::JsonUtils
