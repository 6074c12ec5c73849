/*
 * Fills the numbered fields of a pattern that is known only at run time. FormatText walks the
 * pattern from left to right, copies plain text and hands the form of a field to
 * FormatValue::ToText, which picks a way of writing by the type the value holds. A form that fits
 * none of them comes back as an empty optional, and FormatText then drops what it has built and
 * returns the pattern.
 */
#include "platform/core/FormatText.h"

#include <algorithm>
#include <cmath>

namespace Platform {
namespace {

std::string PadLeft(std::string digits, std::size_t length) {
    // 1 for a negative number, so that the zeros go behind the minus: "-5" at length 2 becomes
    // "-05".
    const std::size_t sign = digits.starts_with('-');
    if (digits.size() - sign < length) digits.insert(sign, length - (digits.size() - sign), '0');
    return digits;
}

// "D2"
std::optional<std::string> WholeNumber(long long number, std::string_view form) {
    // A bare "D" asks for one digit. What is no number becomes -1 and fails the range check below.
    const int length = form.size() == 1 ? 1 : ParseNumber<int>(form.substr(1)).value_or(-1);
    if (length < 0 || length > 30) return std::nullopt;
    return PadLeft(std::to_string(number), static_cast<std::size_t>(length));
}

// "0.0#": a 0 is always shown, a # only where there is something to show.
std::optional<std::string> Decimals(double number, std::string_view form) {
    // Without a point, find gives npos; the bound turns it into the length, so that the decimals
    // are empty and substr stays in range.
    const auto point = std::min(form.find('.'), form.size());
    const auto whole = form.substr(0, point), decimals = form.substr(std::min(point + 1, form.size()));
    const auto fixed = std::min(decimals.find('#'), decimals.size());
    // Zeros before the point, then zeros followed by hashes: "0.#0" is refused. With fewer than 20
    // decimals even the greatest double, 309 digits long, fits into the buffer.
    if (form.empty() || form.size() > 20 || whole.find_first_not_of('0') != whole.npos || decimals.find_first_not_of('0') < fixed ||
        decimals.find_first_not_of('#', fixed) != decimals.npos)
        return std::nullopt;

    // Rounded before it is written, so that halves go away from zero: 0.125 as "0.00" gives 0.13,
    // where to_chars alone would give 0.12.
    const double scale = std::pow(10.0, decimals.size());
    char text[400];
    char* end = std::to_chars(text, text + sizeof text, std::round(number * scale) / scale, std::chars_format::fixed,
                              static_cast<int>(decimals.size()))
                    .ptr;
    // Zeros go from the # places only: with "0.0#", 2.50 becomes 2.5 and 2.00 becomes 2.0. With
    // "0.#" the point is left bare, and goes too.
    for (auto left = decimals.size(); left > fixed && end[-1] == '0'; --left) --end;
    if (end[-1] == '.') --end;
    const std::string shown(text, end);
    const auto digits = std::min(shown.find('.'), shown.size());
    // The point and the decimals count towards the length: "00.0" asks for 2 + 2 characters, so
    // 7.5 becomes "07.5".
    return PadLeft(shown, whole.size() + shown.size() - digits);
}

}  // namespace

std::optional<std::string> FormatValue::ToText(std::string_view form) const {
    // A text ignores its form.
    if (const auto* text = std::get_if<std::string>(&value)) return *text;
    if (const auto* whole = std::get_if<long long>(&value)) {
        if (form.empty()) return NumberText(*whole);
        return form[0] == 'D' ? WholeNumber(*whole, form) : Decimals(static_cast<double>(*whole), form);
    }
    const auto* number = std::get_if<float>(&value);
    if (form.empty()) return number ? NumberText(*number) : NumberText(std::get<double>(value));
    return Decimals(number ? *number : std::get<double>(value), form);
}

std::string FormatText(std::string_view pattern, std::span<const FormatValue> values) {
    std::string text;
    for (std::string_view rest = pattern; !rest.empty();) {
        const auto brace = std::min(rest.find_first_of("{}"), rest.size());
        text += rest.substr(0, brace);
        rest.remove_prefix(brace);
        if (rest.empty()) break;
        // Doubled braces are taken before fields, so "{{0}}" shows "{0}".
        if (rest.starts_with("{{") || rest.starts_with("}}")) {
            text += rest[0];
            rest.remove_prefix(2);
            continue;
        }
        const auto end = rest.find('}');
        if (rest[0] == '}' || end == rest.npos) return std::string(pattern);
        const auto field = rest.substr(1, end - 1);
        // "1:D2" splits into index 1 and form "D2"; without a colon the form is empty.
        const auto colon = std::min(field.find(':'), field.size());
        const auto index = ParseNumber<unsigned>(field.substr(0, colon));
        if (!index || *index >= values.size()) return std::string(pattern);
        const auto value = values[*index].ToText(field.substr(std::min(colon + 1, field.size())));
        if (!value) return std::string(pattern);
        text += *value;
        rest.remove_prefix(end + 1);
    }
    return text;
}

}  // namespace Platform
