#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/animation/AnimationClip.h"
#include "platform/core/Json.h"

namespace Platform {

struct ResourceFile;

// Clips that belong together, by name, and the nodes that they move: a ".clips" file, or the animations of a model with the ".clips" file
// beside it. docs/animation-files.md explains the format. "Props/Gate:gate_close" is one clip.
class ClipSet : public Resource {
public:
    static std::shared_ptr<ClipSet> FromFile(const ResourceFile& file);

    enum class Value { Position, Rotation, Scale, Opacity, Active };
    // One value of one node that any of the clips moves.
    struct Slot {
        std::string Node;  // found by name below the object that plays; empty: that object
        Value What;
        bool operator==(const Slot&) const = default;
    };

    const std::vector<Slot>& Slots() const { return slots; }
    // None when there is no such clip.
    std::shared_ptr<AnimationClip> Find(std::string_view name) const;
    std::vector<std::string> Names() const;
    std::shared_ptr<Resource> Part(std::string_view name) override { return Find(name); }

    AnimationClip& Add(std::string name, float length);
    int SlotOf(const std::string& node, Value what);
    // Adds what a ".clips" file says; clips of the same name are there already, or lengthless. Throws std::runtime_error with all faults.
    void Read(const Json& file);

private:
    std::vector<Slot> slots;
    std::map<std::string, std::shared_ptr<AnimationClip>, std::less<>> clips;
};

}  // namespace Platform
