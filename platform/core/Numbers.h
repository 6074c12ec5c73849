#pragma once

#include <charconv>
#include <cmath>
#include <concepts>
#include <optional>
#include <string>
#include <string_view>

// Numbers as texts, the same in every language of the system: a decimal point, no separators.
namespace Platform {

template <class T>
concept NumberType = (std::integral<T> || std::floating_point<T>)&&!std::same_as<T, bool> && !std::same_as<T, char>;

// Floating-point numbers with up to 7 or 15 significant digits: 0.1, 1E-05, 1.5E+20.
std::string NumberText(float number);
std::string NumberText(double number);
template <std::integral T>
std::string NumberText(T number) {
    return std::to_string(number);
}

std::string_view TrimBlanks(std::string_view text);

// The number that the whole text stands for, blanks around it aside. None for anything else, for what T can't hold and for infinity.
template <NumberType T>
std::optional<T> ParseNumber(std::string_view text) {
    text = TrimBlanks(text);
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    T number{};
    const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (fault != std::errc() || end != text.data() + text.size()) return std::nullopt;
    if constexpr (std::floating_point<T>)
        if (!std::isfinite(number)) return std::nullopt;
    return number;
}

}  // namespace Platform
