/*
 * Moves one layer through its states and adds up what they do. `current` is the state that plays
 * and `next` the one it fades into, with State -1 when there is no fade. Step advances both,
 * finishes or begins a fade and reports travel and events, while AddTo only reads and may be
 * called many times between two steps. Places count in loops of the clip, not seconds, so the
 * clips of a blend stay in time with each other.
 */
#include "platform/animation/AnimatorLayer.h"

#include <algorithm>

#include "platform/animation/Puppet.h"

namespace Platform {

constexpr float TOLERANCE = 1e-4f;  // sums of steps miss a round number by a little

void AnimatorLayer::Cut(int state) {
    current = {state};
    next = {};
}

void AnimatorLayer::Step(float seconds, float speed, std::vector<float>& parameters, Travel& travel,
                         std::vector<const ClipEvent*>& events) {
    // Both states go on by `speed`, but the fade below runs in plain seconds, so a faster animator
    // doesn't fade faster.
    GoOn(current, seconds * speed, parameters);
    float share = 0;
    if (next.State >= 0) {
        GoOn(next, seconds * speed, parameters);
        // With a fade of 0.2 seconds and steps of 0.02, the first step counts the new state with
        // 0.01 / 0.2 = 0.05.
        share = std::min((faded + seconds / 2) / fadeLength, 1.0f);  // in the middle of the step
        faded += seconds;
    }
    // Kept from before the change of state, so travel and events of this step belong to what
    // played during it. A state entered now adds its first in the next step.
    const Standing before = current, after = next;
    if (next.State >= 0 && faded > fadeLength - TOLERANCE) {
        current = next;
        next = {};
    }
    // While a fade runs no other transition is tried; in the step that ends it, the next may
    // already begin.
    if (next.State < 0) BeginFade(parameters);

    SumUp(before, 1 - share, parameters, travel, events);
    if (after.State >= 0) SumUp(after, share, parameters, travel, events);
}

void AnimatorLayer::GoOn(Standing& standing, float seconds, const std::vector<float>& parameters) const {
    const AnimatorGraph::State& state = graph->States[standing.State];
    standing.OldPlace = standing.Place;
    // Half a second in a clip of 2 seconds adds 0.25. A loop counts on past 1, while any other
    // state halts there.
    standing.Place += seconds * state.Speed / MixOf(standing, parameters).Length;
    if (!state.Loop) standing.Place = std::min(standing.Place, 1.0);
    // Goes on after the place has halted at 1, so an After beyond the clip's end still comes due.
    standing.Seconds += seconds * state.Speed;
}

void AnimatorLayer::BeginFade(std::vector<float>& parameters) {
    for (const AnimatorGraph::Transition& way : graph->States[current.State].Ways) {
        if (current.Seconds < way.After - TOLERANCE) continue;
        if (!std::all_of(way.When.begin(), way.When.end(),
                         [&](const auto& condition) { return condition.Holds(parameters[condition.Parameter]); }))
            continue;
        // Triggers are reset only once the whole transition is taken; one that isn't due yet, or
        // lacks another condition, leaves them set.
        for (const auto& condition : way.When)
            if (graph->Parameters[condition.Parameter].Trigger) parameters[condition.Parameter] = 0;
        if (way.Fade <= 0) return Cut(way.To);
        next = {way.To};
        faded = 0;
        fadeLength = way.Fade;
        return;
    }
}

AnimatorLayer::Mix AnimatorLayer::MixOf(const Standing& standing, const std::vector<float>& parameters) const {
    const AnimatorGraph::State& state = graph->States[standing.State];
    if (state.Clips.empty()) return {};
    const auto& clips = state.Clips;
    if (state.Blend < 0) return {clips[0].Clip.get(), nullptr, 0, clips[0].Clip->Length};

    const float at = parameters[state.Blend];
    // Below the first place or from the last one on, a single clip plays alone. In between,
    // `below` lies at or under the parameter and `above` strictly over it, so the division can't
    // be by 0. With places 1 and 4 and a parameter of 2 the share is 1/3, and lengths of 1.2 and
    // 0.6 mix to 1.0.
    const auto above = std::find_if(clips.begin(), clips.end(), [at](const auto& place) { return place.At > at; });
    if (above == clips.begin()) return {above->Clip.get(), nullptr, 0, above->Clip->Length};
    const auto below = above - 1;
    if (above == clips.end()) return {below->Clip.get(), nullptr, 0, below->Clip->Length};
    const float share = (at - below->At) / (above->At - below->At);
    return {below->Clip.get(), above->Clip.get(), share, below->Clip->Length * (1 - share) + above->Clip->Length * share};
}

// Clips of a blend share one place, so one of another length is stretched; its travel is not: speeds are mixed, not ways.
void AnimatorLayer::SumUp(const Standing& standing, float weight, const std::vector<float>& parameters, Travel& travel,
                          std::vector<const ClipEvent*>& events) const {
    // Events come from the heavier clip of a blend alone, the first one at equal shares, so a
    // footstep that both contain isn't heard twice.
    const Mix mix = MixOf(standing, parameters);
    if (!mix.First) return;
    // A clip that covers 2.4 in 1.2 seconds moves at 2 per second. Played in a loop of 1.0 second,
    // its way is scaled by 1.0 / 1.2 to 2.0, which is the same speed.
    travel.Add(mix.First->TravelBetween(standing.OldPlace, standing.Place), weight * (1 - mix.Share) * mix.Length / mix.First->Length);
    if (mix.Second)
        travel.Add(mix.Second->TravelBetween(standing.OldPlace, standing.Place), weight * mix.Share * mix.Length / mix.Second->Length);
    (mix.Share > 0.5f ? mix.Second : mix.First)->EventsBetween(standing.OldPlace, standing.Place, events);
}

void AnimatorLayer::AddTo(Puppet& puppet, const std::vector<float>& parameters, float fraction) const {
    // The fade's share is that of the last step; `fraction` moves only the places within the
    // clips. Both shares add up to 1 before the layer's own weight is applied in EndLayer.
    const float share = next.State < 0 ? 0 : std::min(faded / fadeLength, 1.0f);
    AddTo(puppet, current, parameters, fraction, 1 - share);
    if (share > 0) AddTo(puppet, next, parameters, fraction, share);
    puppet.EndLayer(Weight);
}

void AnimatorLayer::AddTo(Puppet& puppet, const Standing& standing, const std::vector<float>& parameters, float fraction,
                          float weight) const {
    const Mix mix = MixOf(standing, parameters);
    // 0 gives the place of one step ago and 1 the latest, so what is shown runs up to one step
    // behind.
    const double place = standing.OldPlace + (standing.Place - standing.OldPlace) * fraction;
    if (mix.First && mix.Share < 1) mix.First->AddTo(puppet, place, weight * (1 - mix.Share));
    if (mix.Second && mix.Share > 0) mix.Second->AddTo(puppet, place, weight * mix.Share);
}

}  // namespace Platform
