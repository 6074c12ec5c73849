#pragma once

#include <string>
#include <string_view>

// Texts are UTF-8 everywhere.
namespace Platform::Utf8 {

// The letter at byte `at`, which moves on to the next one. What is no UTF-8 reads as U+FFFD, byte by byte.
char32_t Next(std::string_view text, std::size_t& at);
void Append(std::string& text, char32_t letter);

std::size_t CountLetters(std::string_view text);
// The first `letters` letters, never half of one.
std::string_view First(std::string_view text, std::size_t letters);

// What a stranger wrote, for a label: at most so many letters, in one line, and nothing that isn't seen.
std::string Plain(std::string_view text, std::size_t letters);

// For all letters of the five languages, whatever the system's locale.
std::string ToUpper(std::string_view text);

}  // namespace Platform::Utf8
