/*
 * Plays an AnimatorGraph on the objects below its owner. Time is cut into steps of Loop::STEP: a
 * step moves the layers on, hands the first layer's travel to the owner's components and then
 * calls the events that were passed. WritePose comes later and blends between the last two steps,
 * so motion stays smooth when frames and steps don't coincide. Parameter values lie in the order
 * of graph->Parameters and layers in that of graph->Layers, so both must be rebuilt whenever the
 * graph changes.
 */
#include "platform/animation/Animator.h"

#include <algorithm>

#include "platform/animation/Animations.h"
#include "platform/core/Log.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Animator)

void Animator::OnFieldsSet() {
    parameters.clear();
    if (graph)
        for (const auto& parameter : graph->Parameters) parameters.push_back(parameter.Start);
    Restart();
}

void Animator::OnCreated() {
    if (graph) puppet.Bind(Owner(), *graph->Clips);
}

void Animator::SetGraph(std::shared_ptr<AnimatorGraph> value) {
    // The order matters: OnFieldsSet rebuilds parameters and layers from the new graph, as the old
    // layers still point into the former one, and OnCreated binds the puppet to its clips.
    graph = std::move(value);
    OnFieldsSet();
    OnCreated();
}

void Animator::Restart() {
    layers.clear();
    if (graph)
        for (int layer = 0; layer < static_cast<int>(graph->Layers.size()); ++layer) layers.emplace_back(*graph, layer);
    // Lies just under the threshold in GoOn, so a frame of about a hundredth of a millisecond is
    // enough for the first step.
    owed = Loop::STEP - 1e-5f;  // its first picture shows what was asked for as it appeared
}

void Animator::OnRunningChanged() {
    Animations::Get().Animators.Set(*this, number, Running());
    // Only hiding leads to a restart; a component that stopped while its owner was shown goes on
    // where it was. The exchange clears the mark, so one hiding restarts once.
    if (Running() && std::exchange(wasHidden, false)) Restart();
    if (!Running()) wasHidden = !Owner().Shown();
}

// --- Parameters ---

void Animator::Set(AnimatorName name, float value) {
    const int parameter = graph ? graph->FindParameter(name.Hash) : -1;
    if (parameter >= 0) parameters[parameter] = value;
}

float Animator::Get(AnimatorName name) const {
    const int parameter = graph ? graph->FindParameter(name.Hash) : -1;
    return parameter < 0 ? 0 : parameters[parameter];
}

// --- States ---

void Animator::Play(AnimatorName name) {
    const int state = graph ? graph->FindState(name.Hash) : -1;
    if (state < 0) return Log::Warning(Owner().Path() + ": its animator has no such state to play.");
    layers[graph->States[state].Layer].Cut(state);
}

int Animator::CurrentState(int layer) const {
    return layers.empty() ? 0 : graph->States[layers.at(layer).Current()].Hash;
}
// AnimatorHash never yields 0, so 0 can't be mistaken for a state.
int Animator::NextState(int layer) const {
    const int next = layers.empty() ? -1 : layers.at(layer).Next();
    return next < 0 ? 0 : graph->States[next].Hash;
}
float Animator::NormalisedTime(int layer) const {
    return layers.empty() ? 0 : static_cast<float>(layers.at(layer).CurrentPlace());
}
float Animator::NextNormalisedTime(int layer) const {
    return layers.empty() ? 0 : static_cast<float>(layers.at(layer).NextPlace());
}

int Animator::LayerIndex(std::string_view name) const {
    for (int layer = 0; layer < static_cast<int>(layers.size()); ++layer)
        if (graph->Layers[layer].Name == name) return layer;
    return -1;
}
// Needs a graph with such a layer: at() throws std::out_of_range for any other index.
float Animator::LayerWeight(int layer) const {
    return layers.at(layer).Weight;
}
void Animator::SetLayerWeight(int layer, float weight) {
    layers.at(layer).Weight = std::clamp(weight, 0.0f, 1.0f);
}

Object* Animator::Bone(std::string_view role) const {
    const auto found = std::find_if(bones.begin(), bones.end(), [role](const BoneRole& bone) { return bone.Role == role; });
    return found == bones.end() ? nullptr : found->Bone.Get();
}

// --- Time ---

void Animator::GoOn(float seconds) {
    owed += seconds;
    // Running() is asked again before each step, since an event of the step before may have
    // stopped the animator.
    while (owed >= Loop::STEP - 1e-6f && Running()) {
        owed -= Loop::STEP;
        Step();
    }
}

void Animator::Step() {
    if (layers.empty() || speed <= 0) return;
    Travel travel, ignored;
    events.clear();
    // Only the first layer's travel counts, while events come from every layer. The layers share
    // the parameters, so a trigger taken by one is already reset for those after it.
    for (AnimatorLayer& layer : layers) layer.Step(Loop::STEP, speed, parameters, &layer == &layers.front() ? travel : ignored, events);

    const Transform& place = Owner().Transform;
    const Vector3 way = place.Rotation() * Vector3(0, travel.Up, travel.Forward);
    const RootMotion motion{way, place.Position() + way, place.Rotation() * Maths::FromEuler({0, travel.Turn, 0})};
    // The animator doesn't move its owner itself; components get the way and the place it would
    // lead to. They are copied first, so the loop doesn't depend on a list that a handler may
    // change.
    for (Component* component : std::vector(Owner().Components())) component->OnRootMotion(motion);

    // An event may hide or destroy the model, or give it other states.
    const auto keep = graph;
    for (const ClipEvent* event : std::vector(events))
        if (Running()) CallOperation(Owner(), event->Operation, event->Text);
}

void Animator::WritePose() {
    if (layers.empty()) return;
    // At speed 0 Step does nothing but `owed` still runs round, so a fraction taken from it would
    // swing the pose between the last two places; 1 holds it at the last. Otherwise half a step
    // owed gives 0.5, halfway between the two.
    const float fraction = speed <= 0 ? 1 : mode == Mode::Step ? Loop::Get().StepFraction() : std::clamp(owed / Loop::STEP, 0.0f, 1.0f);
    puppet.Begin();
    for (const AnimatorLayer& layer : layers) layer.AddTo(puppet, parameters, fraction);
    puppet.Write(true);
}

}  // namespace Platform
