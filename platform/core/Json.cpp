/*
 * Parses authored JSON text and rethrows a syntax error with the name of its source and the line.
 */
#include "platform/core/Json.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

namespace Platform {

Json ParseJson(std::string_view text, const std::string& where) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    try {
        // No callback, exceptions on, comments skipped.
        return Json::parse(text, nullptr, true, true);
    } catch (const Json::parse_error& fault) {
        // At an unexpected end the byte may lie behind the text, hence the bound.
        const auto line = 1 + std::count(text.begin(), text.begin() + std::min(fault.byte, text.size()), '\n');
        const std::string told = fault.what();  // "[…] parse error at line 3, column 5: what is wrong"
        throw std::runtime_error(where + ", line " + std::to_string(line) + told.substr(std::min(told.find(": "), told.size())));
    }
}

}  // namespace Platform
