#pragma once

#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <variant>

#include "platform/core/Numbers.h"

namespace Platform {

// What a pattern can show.
class FormatValue {
public:
    template <std::integral T>
    FormatValue(T number) : value(static_cast<long long>(number)) {}
    FormatValue(float number) : value(number) {}
    FormatValue(double number) : value(number) {}
    FormatValue(std::string text) : value(std::move(text)) {}
    FormatValue(const char* text) : value(std::string(text)) {}

    // None when there is no such form.
    std::optional<std::string> ToText(std::string_view form) const;

private:
    std::variant<long long, float, double, std::string> value;
};

// Fills {0}, {1:D2} (at least two digits) and {0:0.#} (at most one decimal, 0.0: exactly one) of a text that is known only at run time,
// such as a translation. {{ and }} stand for braces. A pattern with a fault comes back as it is: no translation may stop a screen.
std::string FormatText(std::string_view pattern, std::span<const FormatValue> values);
inline std::string FormatText(std::string_view pattern, std::initializer_list<FormatValue> values) {
    return FormatText(pattern, std::span(values.begin(), values.size()));
}

}  // namespace Platform
