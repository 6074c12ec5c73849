#pragma once

#include <cstdint>
#include <memory>

namespace Platform {

// What the graphics card holds of a picture, mesh or target; see GlObjects.h.
struct CardData {
    virtual ~CardData() = default;
    const void* Context = nullptr;  // that it belongs to
};

// A resource's copy on the card, made at its first drawing. Whoever lets go of the resource may do so on any thread.
struct CardCopy {
    std::shared_ptr<CardData> Data;
    std::uint32_t Version = 0;  // of the source when it was copied

    CardCopy() = default;
    CardCopy(const CardCopy&) {}  // a copied resource goes to the card itself
    CardCopy& operator=(const CardCopy&) { return *this; }
};

}  // namespace Platform
