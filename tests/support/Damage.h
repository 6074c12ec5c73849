/*
 * Makes a damaged copy of a text by one to four random changes, each applied to what the one
 * before left.
 */
#pragma once

#include <algorithm>
#include <iterator>
#include <random>
#include <string>

// What comes from elsewhere, as it may arrive: bytes changed, cut out, doubled, and numbers that are too large for everybody.
class Damage {
public:
    // The same seed gives the same damage in the same order of calls, so a failure can be
    // repeated.
    explicit Damage(unsigned seed) : chance(seed) {}

    std::string operator()(std::string bytes) {
        constexpr const char* NASTY[] = {"-1",     "99999999999999999999", "NaN", "null", "[", "{}", "\"", "\\u0000",
                                         "../../", "\xff\xff\xff\xff"};
        for (int changes = 1 + static_cast<int>(chance() % 4); changes > 0 && !bytes.empty(); --changes) {
            const std::size_t at = chance() % bytes.size(), length = chance() % std::min<std::size_t>(bytes.size() - at, 64);
            const auto kind = chance() % 5;
            if (kind == 0) bytes[at] = static_cast<char>(chance());
            if (kind == 1) bytes.erase(at, length);
            if (kind == 2) bytes.insert(at, bytes.substr(at, length));
            if (kind == 3) bytes.insert(at, NASTY[chance() % std::size(NASTY)]);
            // One change in twenty cuts off the rest. That can leave nothing, which ends the loop,
            // as a place is drawn modulo the size.
            if (kind == 4 && chance() % 4 == 0) bytes.resize(at);
        }
        return bytes;
    }

private:
    std::mt19937 chance;
};
