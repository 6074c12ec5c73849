/*
 * Keeps the entries in a linked list that owns the values and holds their order, beside a hash map
 * from each key to its list node. Lookups go through the hash map and iteration through the list,
 * so whatever adds or removes an entry has to change both. List nodes don't move when others come
 * or go, which keeps the stored iterators valid.
 */
#pragma once

#include <list>
#include <unordered_map>
#include <utility>

namespace Platform {

// Values by key, in the order in which they were added. A value keeps its address until it is removed.
template <class TKey, class TValue>
class OrderedMap {
public:
    using Key = TKey;
    using Value = TValue;
    using Entry = std::pair<const Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> entries) {
        for (const auto& [key, value] : entries) Add(key, value);
    }
    OrderedMap(const OrderedMap& other) { *this = other; }
    OrderedMap(OrderedMap&& other) noexcept = default;
    // The entries are added anew because copied iterators would still point into the other map's
    // list. A move can be defaulted: the nodes change owner and their iterators stay valid.
    OrderedMap& operator=(const OrderedMap& other) {
        if (this == &other) return *this;
        Clear();
        for (const auto& [key, value] : other) Add(key, value);
        return *this;
    }
    OrderedMap& operator=(OrderedMap&& other) noexcept = default;

    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }
    std::size_t Size() const { return entries.size(); }
    bool Empty() const { return entries.empty(); }

    bool Contains(const Key& key) const { return places.contains(key); }
    Value* Find(const Key& key) {
        const auto place = places.find(key);
        return place == places.end() ? nullptr : &place->second->second;
    }
    const Value* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }

    // The value of that key; a new one when there is none.
    Value& operator[](const Key& key) {
        if (Value* known = Find(key)) return *known;
        return Append(key, Value());
    }
    // False when the key is known: its value stays.
    bool Add(const Key& key, Value value) {
        if (Contains(key)) return false;
        Append(key, std::move(value));
        return true;
    }
    bool Remove(const Key& key) {
        const auto place = places.find(key);
        if (place == places.end()) return false;
        // The key isn't read after the lookup, so it may be a reference into the very entry that
        // is erased here.
        entries.erase(place->second);
        places.erase(place);
        return true;
    }
    void Clear() {
        places.clear();
        entries.clear();
    }

private:
    // The key must be absent: for a known one the list would gain a second entry, while emplace
    // would leave the old iterator in the hash map.
    Value& Append(const Key& key, Value value) {
        entries.emplace_back(key, std::move(value));
        places.emplace(key, std::prev(entries.end()));
        return entries.back().second;
    }

    std::list<Entry> entries;
    std::unordered_map<Key, typename std::list<Entry>::iterator> places;
};

}  // namespace Platform
