/*
 * A lookup table kept as two parallel lists, where a key and its value share an index. Lookups in
 * either direction scan from the front, while ToDictionary copies the pairs into a hash map that
 * no longer follows later changes to the lists.
 */
#pragma once

#include <algorithm>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

namespace Engine {

// A table that scene files can fill: two lists side by side. Of a key given twice the first counts.
template <class TKey, class TValue>
struct SerializableDictionary {
    std::vector<TKey> keys;
    std::vector<TValue> values;

    const TValue& operator[](const TKey& key) const {
        const auto found = std::find(keys.begin(), keys.end(), key);
        if (found == keys.end()) throw std::out_of_range("key not found " + Text(key));
        // With fewer values than keys, at() throws for the keys left over.
        return values.at(found - keys.begin());
    }
    const TKey& GetFirstKeyOf(const TValue& value) const {
        const auto found = std::find(values.begin(), values.end(), value);
        if (found == values.end()) throw std::runtime_error("The given value does not exist in the dictionary");
        return keys.at(found - values.begin());
    }
    std::unordered_map<TKey, TValue> ToDictionary() const {
        std::unordered_map<TKey, TValue> all;
        // emplace leaves an existing key alone: keys {a, a} with values {1, 2} give a = 1, as
        // operator[] does.
        for (std::size_t i = 0; i < keys.size(); ++i) all.emplace(keys[i], values.at(i));
        return all;
    }

private:
    static std::string Text(const std::string& key) { return key; }
    template <class T>
    static std::string Text(const T& key) {
        return std::to_string(key);
    }
};

}  // namespace Engine
