#pragma once

#include <cstdint>
#include <string_view>

namespace Platform {

// The same number for the same text on every system and in every run.
constexpr std::uint32_t StableHash(std::string_view text) {
    std::uint32_t hash = 2166136261u;
    for (const char letter : text) hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619u;
    return hash;
}

}  // namespace Platform
