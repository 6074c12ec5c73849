#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/animation/ClipSet.h"
#include "platform/core/Json.h"
#include "platform/core/StableHash.h"

namespace Platform {

struct ResourceFile;

// The number that stands for a name of a state or parameter; never 0.
constexpr int AnimatorHash(std::string_view name) {
    const std::uint32_t hash = StableHash(name);
    return hash == 0 ? 1 : static_cast<int>(hash);
}

// What an animator can do: its states, and what leads from one to the next. An ".animator" file with the clips of the ".clips" file or
// model of the same name; docs/animation-files.md explains the format.
class AnimatorGraph : public Resource {
public:
    // Throws std::runtime_error with all faults: unknown names, and states that can't be left.
    AnimatorGraph(const Json& file, std::shared_ptr<ClipSet> clips);
    static std::shared_ptr<AnimatorGraph> FromFile(const ResourceFile& file);

    struct Parameter {
        std::string Name;
        int Hash = 0;
        bool Trigger = false;
        float Start = 0;
    };
    struct Condition {
        enum class Is { Set, Clear, Above, Below, AtLeast, AtMost, Equal, Other };
        int Parameter = 0;
        Is What = Is::Set;
        float Value = 0;
        bool Holds(float value) const;
    };
    struct Transition {
        int To = 0;
        std::vector<Condition> When;
        float After = 0;     // seconds in the state
        float Fade = 0.06f;  // seconds, 0 for a cut; code that looks once per step must see a fade
    };
    struct Place {
        std::shared_ptr<const AnimationClip> Clip;
        float At = 0;  // of the blend's parameter
    };
    struct State {
        std::string Name;
        int Hash = 0;
        int Layer = 0;
        std::vector<Place> Clips;  // by place; one unless it blends
        int Blend = -1;            // parameter
        bool Loop = false;
        float Speed = 1;
        std::vector<Transition> Ways;  // in the order in which they are tried

        float Length() const { return Clips.empty() ? 1 : Clips.front().Clip->Length; }
    };
    struct Layer {
        std::string Name;
        float Weight = 1;
        int First = -1;  // state
    };

    std::vector<Parameter> Parameters;
    std::vector<Layer> Layers;
    std::vector<State> States;
    std::shared_ptr<ClipSet> Clips;

    std::shared_ptr<Resource> Part(std::string_view name) override { return Clips ? Clips->Find(name) : nullptr; }
    int FindParameter(int hash) const;  // -1 when there is none
    int FindState(int hash) const;
};

}  // namespace Platform
