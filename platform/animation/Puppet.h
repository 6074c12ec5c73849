#pragma once

#include <memory>
#include <vector>

#include "platform/animation/ClipSet.h"
#include "platform/core/Ref.h"

namespace Platform {

class Object;

// Whatever has a picture that can be made transparent as a whole; a clip's "opacity" sets it.
class Fadeable {
public:
    virtual ~Fadeable() = default;
    virtual void SetOpacity(float opacity) = 0;
};

// The objects that a set of clips moves. A pose is made anew each time: clips are added with their weights, layer over layer, then it is
// written.
class Puppet {
public:
    // Finds the nodes and remembers how they stand now: what no clip moves stays like that.
    void Bind(Object& owner, const ClipSet& set);
    bool Bound() const { return !nodes.empty(); }

    void Begin();
    void Add(int slot, const Vector4& value, float weight) {
        Entry& entry = entries[slot];
        entry.Sum += entry.What == ClipSet::Value::Rotation && glm::dot(entry.Sum, value) < 0 ? value * -weight : value * weight;
        entry.Weight += weight;
    }
    // Lays what has been added since the last call over the pose.
    void EndLayer(float weight);
    // The values that were touched since Begin, or all of them.
    void Write(bool all);

private:
    struct Entry {
        ClipSet::Value What;
        int Node;
        Vector4 Rest, Pose = {}, Sum = {};
        float Weight = 0;  // of the sum
        bool Touched = false;
    };
    void Write(Object& node, const Entry& entry);

    std::vector<Entry> entries;  // by slot
    std::vector<Ref<Object>> nodes;
};

}  // namespace Platform
