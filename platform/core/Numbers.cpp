/*
 * Formats floating-point numbers with std::to_chars under a digit limit for each type, and trims a
 * text by returning a view into the caller's characters.
 */
#include "platform/core/Numbers.h"

#include <algorithm>

namespace Platform {
namespace {

std::string GeneralText(double number, int digits) {
    char text[40];
    char* end = std::to_chars(text, text + sizeof text, number, std::chars_format::general, digits).ptr;
    std::replace(text, end, 'e', 'E');
    return {text, end};
}

}  // namespace

std::string NumberText(float number) {
    // A float widened to 0.10000000149 still gives 0.1, since seven digits round the excess away.
    return GeneralText(number, 7);
}
std::string NumberText(double number) {
    return GeneralText(number, 15);
}

std::string_view TrimBlanks(std::string_view text) {
    constexpr const char* BLANKS = " \t\r\n";
    const auto first = text.find_first_not_of(BLANKS);
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(BLANKS) - first + 1);
}

}  // namespace Platform
