#pragma once

#include <cstdint>
#include <memory>

namespace Platform {

// What the graphics card holds of a picture or mesh: made at its first drawing. Whoever lets go of it may do so on any thread.
struct CardCopy {
    std::shared_ptr<void> Data;
    std::uint32_t Version = 0;  // of the source when it was copied to the card

    CardCopy() = default;
    CardCopy(const CardCopy&) {}  // a copied picture or mesh goes to the card itself
    CardCopy& operator=(const CardCopy&) { return *this; }
};

}  // namespace Platform
