#include "platform/core/Ref.h"

#include <array>
#include <atomic>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <vector>

namespace Platform {
namespace {

// Slots live in blocks that never move, so reading one needs no lock. Slot 0 belongs to nobody.
constexpr std::uint32_t BLOCK_BITS = 12;
constexpr std::uint32_t BLOCK_SIZE = 1u << BLOCK_BITS;
constexpr std::uint32_t MAX_BLOCKS = 1u << 14;

struct SlotTable {
    std::array<std::unique_ptr<std::array<Detail::RefSlot, BLOCK_SIZE>>, MAX_BLOCKS> Blocks;
    std::vector<std::uint32_t> Free;
    std::uint32_t Used = 1;
    std::mutex Mutex;  // decoders on other threads make resources, too

    SlotTable() { Blocks[0] = std::make_unique<std::array<Detail::RefSlot, BLOCK_SIZE>>(); }
    Detail::RefSlot& At(std::uint32_t index) { return (*Blocks[index >> BLOCK_BITS])[index & (BLOCK_SIZE - 1)]; }
};

// Never destroyed: objects with static lifetime may end after everything else.
SlotTable& Table() {
    static SlotTable* table = new SlotTable;
    return *table;
}

}  // namespace

namespace Detail {

const RefSlot& SlotAt(std::uint32_t index) {
    return Table().At(index);
}

void ThrowFreedReference() {
    throw std::logic_error("Call through a reference to nothing, or to something already removed.");
}

}  // namespace Detail

Referable::Referable() {
    SlotTable& table = Table();
    std::lock_guard lock(table.Mutex);
    if (table.Free.empty()) {
        slot = table.Used++;
        auto& block = table.Blocks.at(slot >> BLOCK_BITS);
        if (!block) block = std::make_unique<std::array<Detail::RefSlot, BLOCK_SIZE>>();
    } else {
        slot = table.Free.back();
        table.Free.pop_back();
    }
    table.At(slot).Gone = false;
}

Referable::~Referable() {
    SlotTable& table = Table();
    std::lock_guard lock(table.Mutex);
    Detail::RefSlot& own = table.At(slot);
    own.Gone = true;
    ++own.Generation;
    table.Free.push_back(slot);
}

bool Referable::IsGone() const {
    return Table().At(slot).Gone;
}
void Referable::MarkGone() {
    Table().At(slot).Gone = true;
}

}  // namespace Platform
