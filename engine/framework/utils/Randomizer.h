#pragma once

#include <algorithm>
#include <functional>
#include <numeric>
#include <vector>

#include "engine/framework/utils/MathUtils.h"
#include "platform/core/Event.h"

namespace Engine {

// Picks values at random, each as often as its chance says. The ends of the range are half as likely, which favours the first value a
// little; with every chance 0 it is always the first.
template <class T>
class Randomizer {
public:
    virtual ~Randomizer() = default;

    int Count() const { return static_cast<int>(values.size()); }

    void Add(T value, int chance) {
        if (std::find(values.begin(), values.end(), value) != values.end()) return;
        values.push_back(std::move(value));
        chances.push_back(std::max(chance, 0));
    }

    virtual T Randomize() {
        const int target = MathUtils::GetRandInt(std::accumulate(chances.begin(), chances.end(), 0));
        int sum = 0;
        for (std::size_t i = 0; i < values.size(); ++i)
            if ((sum += chances[i]) >= target) return values[i];
        return T{};
    }

    void Remove(const T& value) {
        Remove([&](const T& other) { return other == value; });
    }
    void Remove(const std::function<bool(const T&)>& evaluate) {
        if (!evaluate) return;
        std::vector<bool> matches(values.size());
        for (std::size_t i = 0; i < values.size(); ++i) matches[i] = evaluate(values[i]);
        for (std::size_t i = values.size(); i-- > 0;) {
            if (!matches[i]) continue;
            values.erase(values.begin() + static_cast<long>(i));
            chances.erase(chances.begin() + static_cast<long>(i));
        }
    }

    void ReplaceChance(const T& value, int chance) {
        const auto found = std::find(values.begin(), values.end(), value);
        if (found != values.end()) chances[found - values.begin()] = chance;
    }

    void Clear() {
        values.clear();
        chances.clear();
    }

private:
    std::vector<T> values;
    std::vector<int> chances;
};

// Does one of several things.
class ActionRandomizer : public Randomizer<Platform::Callback<void()>> {
public:
    Platform::Callback<void()> Randomize() override {
        const auto action = Randomizer::Randomize();
        action();
        return action;
    }
};

}  // namespace Engine
