/*
 * Reads UTF-8 letter by letter and builds new texts from the letters. Next decodes and checks one
 * sequence and moves the position on; counting, cutting, cleaning and capitalising loop over it,
 * and the last two write through Append. A broken sequence costs just its first byte, so these
 * loops always get ahead and pick up again at the next readable letter.
 */
#include "platform/core/Utf8.h"

namespace Platform::Utf8 {
namespace {

constexpr char32_t BROKEN = 0xFFFD;

bool Within(char32_t letter, char32_t first, char32_t last) {
    return letter >= first && letter <= last;
}

char32_t ToUpper(char32_t letter) {
    if (Within(letter, 'a', 'z')) return letter - 32;
    if (Within(letter, 0xE0, 0xFE) && letter != 0xF7) return letter - 32;  // à to þ without ÷
    if (letter == 0xFF) return 0x178;                                      // ÿ
    if (letter == 0x131) return 'I';
    // From here on the capital stands directly before its small letter.
    const bool smallIsOdd =
        Within(letter, 0x100, 0x137) || Within(letter, 0x14A, 0x177) || Within(letter, 0x1E00, 0x1E95) || Within(letter, 0x1EA0, 0x1EFF);
    const bool smallIsEven = Within(letter, 0x139, 0x148) || Within(letter, 0x179, 0x17E);
    // The capital is one less: ā is 0x101 and goes to 0x100, ź is 0x17A and goes to 0x179. A
    // capital has the other parity and falls through unchanged.
    if ((smallIsOdd && letter % 2 == 1) || (smallIsEven && letter % 2 == 0)) return letter - 1;
    return letter;
}

}  // namespace

char32_t Next(std::string_view text, std::size_t& at) {
    const auto byte = [&](std::size_t i) -> char32_t { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0; };
    const char32_t first = byte(at++);
    const int following = first < 0x80                ? 0
                          : Within(first, 0xC2, 0xDF) ? 1
                          : Within(first, 0xE0, 0xEF) ? 2
                          : Within(first, 0xF0, 0xF4) ? 3
                                                      : -1;
    if (following < 0) return BROKEN;
    // The first byte keeps 5, 4 or 3 bits when 1, 2 or 3 bytes follow. For é, bytes C3 A9, that
    // leaves 3; shifted by six and joined with 0x29 it gives 0xE9.
    char32_t letter = following ? first & (0x3F >> following) : first;
    for (int i = 0; i < following; ++i) {
        // A text that ends too early fails here as well, because byte gives 0 past the end.
        if ((byte(at + i) & 0xC0) != 0x80) return BROKEN;
        letter = letter << 6 | (byte(at + i) & 0x3F);
    }
    constexpr char32_t SMALLEST[] = {0, 0x80, 0x800, 0x10000};
    // Refuses letters written in more bytes than they need, such as E0 80 80 for 0, and surrogate
    // halves. The position moves past the following bytes only after this check.
    if (letter < SMALLEST[following] || letter > 0x10FFFF || Within(letter, 0xD800, 0xDFFF)) return BROKEN;
    at += following;
    return letter;
}

void Append(std::string& text, char32_t letter) {
    const auto tail = [&](int shift) { text += static_cast<char>(0x80 | (letter >> shift & 0x3F)); };
    if (letter < 0x80) {
        text += static_cast<char>(letter);
    } else if (letter < 0x800) {
        text += static_cast<char>(0xC0 | letter >> 6);
        tail(0);
    } else if (letter < 0x10000) {
        text += static_cast<char>(0xE0 | letter >> 12);
        tail(6);
        tail(0);
    } else {
        text += static_cast<char>(0xF0 | letter >> 18);
        tail(12);
        tail(6);
        tail(0);
    }
}

std::size_t CountLetters(std::string_view text) {
    std::size_t count = 0;
    for (std::size_t at = 0; at < text.size(); ++count) Next(text, at);
    return count;
}

std::string_view First(std::string_view text, std::size_t letters) {
    std::size_t at = 0;
    while (letters-- > 0 && at < text.size()) Next(text, at);
    return text.substr(0, at);
}

std::string Plain(std::string_view text, std::size_t letters) {
    // Control characters, and those that turn the direction of all that follows.
    const auto unseen = [](char32_t letter) {
        return letter < 0x20 || Within(letter, 0x7F, 0x9F) || Within(letter, 0x200B, 0x200F) || Within(letter, 0x2028, 0x202E) ||
               Within(letter, 0x2060, 0x206F) || letter == 0xFEFF || letter == BROKEN;
    };
    std::string plain;
    for (std::size_t at = 0, count = 0; at < text.size() && count < letters;) {
        const char32_t letter = Next(text, at);
        const bool blank = letter == ' ' || letter == '\n' || letter == '\t' || letter == '\r';
        // Blanks are told apart first, since unseen would drop a line break and glue two words
        // together. Leading and repeated blanks go, so a line break and a space between two words
        // become one space. Nothing skipped counts towards the limit.
        if (blank ? plain.empty() || plain.back() == ' ' : unseen(letter)) continue;
        Append(plain, blank ? U' ' : letter);
        ++count;
    }
    return plain;
}

std::string ToUpper(std::string_view text) {
    std::string upper;
    for (std::size_t at = 0; at < text.size();) Append(upper, ToUpper(Next(text, at)));
    return upper;
}

}  // namespace Platform::Utf8
