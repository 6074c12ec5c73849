/*
 * Writes and reads a record by walking the table that its type returns from Table(): Getters fill
 * the JSON object, and each known key of an object that is read goes to its Setter. What no Setter
 * changes keeps its value. A fault either ends the reading or, under a Lenience, costs only the
 * property at hand.
 */
#include "engine/services/persistence/BasePersistable.h"

#include <algorithm>

#include "engine/services/persistence/PersistedTable.h"
#include "platform/core/Log.h"

using Platform::JsonNode;

namespace Engine {
namespace {

constexpr const char* VERSION_KEY = "Version";

}  // namespace

const PersistedPropertyInfo* PersistedTable::Find(const std::string& key) const {
    const auto place = PlacesByKey.find(key);
    return place == PlacesByKey.end() ? nullptr : &Properties[place->second];
}

void PersistedTable::Add(PersistedPropertyInfo info) {
    // Both keys point to the place that the property is about to take, so this must come before
    // push_back. Equal current and former keys count as taken too.
    for (const std::string& key : {info.PersistedName, info.FormerlyPersistedName})
        if (!key.empty() && !PlacesByKey.emplace(key, Properties.size()).second)
            throw std::logic_error(RecordType + " has two properties with the key " + key);
    Properties.push_back(std::move(info));
}

const PersistedTable& BasePersistable::StaticTable() {
    static const PersistedTable NONE;
    return NONE;
}

void BasePersistable::LeaveOut(const std::string& fault) {
    // Only the innermost Lenience is marked; an outer one doesn't learn of it.
    if (innermost) innermost->HasLeftOut = true;
    if (!fault.empty()) Platform::Log::Error(fault);
}

JsonNode BasePersistable::ToJson(JsonNode node) const {
    const PersistedTable& table = Table();
    if (!node) node = JsonNode::Object();
    if (!table.Version.empty()) node.Set(VERSION_KEY, table.Version);
    for (const PersistedPropertyInfo& info : table.Properties)
        if (JsonNode value = info.Getter(*this)) node.Set(info.PersistedName, std::move(value));
    return node;
}

void BasePersistable::FromJson(const JsonNode& node) {
    const PersistedTable& table = Table();
    // A record of another version is skipped whole and nothing is thrown, even without a Lenience.
    if (!table.Version.empty() && node[VERSION_KEY].Text() != table.Version) return LeaveOut();

    std::vector<const PersistedPropertyInfo*> readByCurrentKey;
    for (const auto& [key, value] : node.Members()) {
        const PersistedPropertyInfo* info = table.Find(key);
        // Once the current key has been read, a former one that comes later is skipped. A current
        // key that failed isn't noted, so the former may still fill the property.
        if (!info || std::find(readByCurrentKey.begin(), readByCurrentKey.end(), info) != readByCurrentKey.end()) continue;
        try {
            if (!info->Setter(*this, value, *info))
                LeaveOut();
            else if (key == info->PersistedName)
                readByCurrentKey.push_back(info);
        } catch (const BasePersistableException& fault) {
            if (!IsLenient()) throw;
            LeaveOut(fault.what());
        } catch (const std::exception& fault) {
            const std::string message = "Error Deserialising property [" + info->PropertyName + "]";
            if (!IsLenient()) throw BasePersistableException(message, table.RecordType);
            LeaveOut(table.RecordType + ": " + message + ": " + fault.what());
        }
    }
}

}  // namespace Engine
