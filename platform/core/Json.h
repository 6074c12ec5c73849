#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>
#include <string_view>

namespace Platform {

// Authored files: scenes, settings, definitions. Objects keep the order of their keys. (Saved records keep numbers as they were
// spelled: see JsonNode.)
using Json = nlohmann::ordered_json;

// Comments are allowed. Throws std::runtime_error with `where` and the line of the fault.
Json ParseJson(std::string_view text, const std::string& where);

}  // namespace Platform
