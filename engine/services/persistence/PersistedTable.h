#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

struct PersistedPropertyInfo {
    std::string PropertyName;
    std::string PersistedName;
    std::string FormerlyPersistedName;
    SetOperator DictionarySetOperator = SetOperator::Union;

    // None: not written.
    Platform::JsonNode (*Getter)(const BasePersistable& record) = nullptr;
    // False when the value says nothing for this property, which then keeps its own.
    bool (*Setter)(BasePersistable& record, const Platform::JsonNode& value, const PersistedPropertyInfo& info) = nullptr;
};

// The persisted properties of one record type: its own first, then those that it inherits.
struct PersistedTable {
    std::string RecordType;
    std::string Version;
    std::vector<PersistedPropertyInfo> Properties;
    std::unordered_map<std::string, std::size_t> PlacesByKey;  // of current and former keys

    const PersistedPropertyInfo* Find(const std::string& key) const;
    void Add(PersistedPropertyInfo info);  // throws std::logic_error for a key that is taken
};

}  // namespace Engine
