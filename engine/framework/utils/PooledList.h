#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace Engine {

// A list of objects in use, with a store of returned ones behind it, so that what comes and goes every frame is not allocated anew. An
// object is handed out as it was left: whoever takes it resets it.
template <class T>
class PooledList {
public:
    explicit PooledList(std::function<std::unique_ptr<T>()> instanciationFunction = [] { return std::make_unique<T>(); })
        : instanciationFunction(std::move(instanciationFunction)) {}

    int Count() const { return static_cast<int>(activeList.size()); }
    T& operator[](int i) const { return *activeList.at(i); }

    T& CreateObj() {
        if (freeList.empty()) {
            owned.push_back(instanciationFunction());
            freeList.push_back(owned.back().get());
        }
        activeList.push_back(freeList.back());
        freeList.pop_back();
        return *activeList.back();
    }

    void DestroyObj(T& object) {
        freeList.push_back(&object);
        const auto found = std::find(activeList.begin(), activeList.end(), &object);
        if (found != activeList.end()) activeList.erase(found);
    }

    void Clear(const std::function<void(T&)>& destroyFunction = {}) {
        const std::vector<T*> active = std::exchange(activeList, {});
        freeList.insert(freeList.end(), active.begin(), active.end());
        if (destroyFunction)
            for (T* object : active) destroyFunction(*object);
    }

    // Do not change the list while walking it.
    auto begin() const { return activeList.begin(); }
    auto end() const { return activeList.end(); }

private:
    std::function<std::unique_ptr<T>()> instanciationFunction;
    std::vector<std::unique_ptr<T>> owned;
    std::vector<T*> freeList, activeList;
};

}  // namespace Engine
