#pragma once

#include <boost/describe/enum.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/animation/AnimatorGraph.h"
#include "platform/animation/AnimatorLayer.h"
#include "platform/animation/Puppet.h"
#include "platform/animation/RootMotion.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/RunningList.h"

namespace Platform {

// A state or parameter, by its name or the name's hash. Code that asks in every step keeps the hash.
struct AnimatorName {
    constexpr AnimatorName(int hash) : Hash(hash) {}
    constexpr AnimatorName(std::string_view name) : Hash(AnimatorHash(name)) {}
    constexpr AnimatorName(const char* name) : Hash(AnimatorHash(name)) {}
    AnimatorName(const std::string& name) : Hash(AnimatorHash(name)) {}
    int Hash;
};

struct BoneRole {
    std::string Role;
    Ref<Object> Bone;
    BOOST_DESCRIBE_CLASS(BoneRole, (), (Role, Bone), (), ())
};

// Moves the objects below its own through the states of its graph. docs/animation-files.md tells how; models bring theirs along.
//
// Hidden, it stands still. Shown again, each layer starts at its first state, while parameters and set triggers are kept.
class Animator : public Component {
public:
    enum class Mode { Frame, Step, Unscaled };
    BOOST_DESCRIBE_NESTED_ENUM(Mode, Frame, Step, Unscaled)

    std::shared_ptr<AnimatorGraph> graph;  // for files; code calls SetGraph
    Mode mode = Mode::Frame;
    float speed = 1;  // 0 freezes pose, travel and events
    std::vector<BoneRole> bones;

    void SetGraph(std::shared_ptr<AnimatorGraph> value);

    // --- Parameters: numbers, true and false, triggers. An unknown name does nothing, and reads as 0. ---
    void Set(AnimatorName parameter, float value);
    float Get(AnimatorName parameter) const;
    void SetTrigger(AnimatorName parameter) { Set(parameter, 1); }
    void ResetTrigger(AnimatorName parameter) { Set(parameter, 0); }

    // --- States, as hashes; layer 0 is the first one ---
    void Play(AnimatorName state);  // at once, from its start
    int CurrentState(int layer = 0) const;
    int NextState(int layer = 0) const;  // what it fades into; 0 without a fade
    // Whole loops, and the part of the present one.
    float NormalisedTime(int layer = 0) const;
    float NextNormalisedTime(int layer = 0) const;

    int LayerIndex(std::string_view name) const;  // -1 when there is none
    float LayerWeight(int layer) const;
    void SetLayerWeight(int layer, float weight);

    Object* Bone(std::string_view role) const;  // "Head"; none when the model has none

    void OnCreated() override;
    void OnRunningChanged() override;
    void OnFieldsSet() override;

    COMPONENT(Animator, Component, graph, mode, speed, bones)

private:
    friend class Animations;

    void GoOn(float seconds);  // a frame's time: as many steps as are due
    void Step();
    void Restart();
    void WritePose();

    std::vector<float> parameters;
    std::vector<AnimatorLayer> layers;
    Puppet puppet;
    std::vector<const ClipEvent*> events;
    float owed = 0;  // seconds since the last step, but for Mode::Step
    bool wasHidden = false;
    const RunningList<Animator>::Number number;
};

}  // namespace Platform
