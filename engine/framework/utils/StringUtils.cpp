/*
 * Fills in a text pattern by walking its brace groups from left to right, copying the text between
 * them and asking the caller's function for each name.
 */
#include "engine/framework/utils/StringUtils.h"

#include <regex>
#include <stdexcept>

namespace Engine::StringUtils {

std::string Format(const std::string& pattern, const Properties& properties) {
    static const std::regex braced(R"((\{+)([^}]+)(\}+))");
    std::string text;
    auto rest = pattern.begin();
    for (std::sregex_iterator match(pattern.begin(), pattern.end(), braced), end; match != end; ++match) {
        const long open = match->length(1), close = match->length(3);
        if (open % 2 != close % 2) throw std::logic_error("Unbalanced braces");
        const std::string name = (*match)[2];
        // Each pair of braces yields one literal brace, and an odd one left over means a lookup:
        // "{{{Name}}}" with Name = Ann becomes "{Ann}".
        const auto value = open % 2 == 0 ? name : properties(name);
        if (!value) throw std::invalid_argument("Not found: " + name);
        text += match->prefix().str() + std::string(open / 2, '{') + *value + std::string(close / 2, '}');
        rest = (*match)[0].second;
    }
    return text.append(rest, pattern.end());
}

}  // namespace Engine::StringUtils
