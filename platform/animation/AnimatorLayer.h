#pragma once

#include <vector>

#include "platform/animation/AnimatorGraph.h"

namespace Platform {

class Puppet;

// One layer of an animator on its way through the states.
class AnimatorLayer {
public:
    AnimatorLayer(const AnimatorGraph& graph, int layer) : Weight(graph.Layers[layer].Weight), graph(&graph) {
        Cut(graph.Layers[layer].First);
    }

    float Weight;

    void Cut(int state);  // at its start, without a fade

    // One step, in this order: go on, begin a fade, sum up the travel and the events. Taken triggers are reset in `parameters`.
    void Step(float seconds, float speed, std::vector<float>& parameters, Travel& travel, std::vector<const ClipEvent*>& events);
    // `fraction` lies between the last two steps.
    void AddTo(Puppet& puppet, const std::vector<float>& parameters, float fraction) const;

    int Current() const { return current.State; }
    int Next() const { return next.State; }  // -1 without a fade
    double CurrentPlace() const { return current.Place; }
    double NextPlace() const { return next.Place; }

private:
    // A state that plays, and where.
    struct Standing {
        int State = -1;
        double Place = 0, OldPlace = 0;  // now and one step ago, see AnimationClip
        float Seconds = 0;               // since it was entered
    };
    // What a state plays at the moment: one clip, or two neighbours of its blend.
    struct Mix {
        const AnimationClip* First = nullptr;
        const AnimationClip* Second = nullptr;
        float Share = 0;  // of the second
        float Length = 1;
    };

    Mix MixOf(const Standing& standing, const std::vector<float>& parameters) const;
    void GoOn(Standing& standing, float seconds, const std::vector<float>& parameters) const;
    void BeginFade(std::vector<float>& parameters);
    void SumUp(const Standing& standing, float weight, const std::vector<float>& parameters, Travel& travel,
               std::vector<const ClipEvent*>& events) const;
    void AddTo(Puppet& puppet, const Standing& standing, const std::vector<float>& parameters, float fraction, float weight) const;

    const AnimatorGraph* graph;
    Standing current, next;
    float faded = 0, fadeLength = 0;  // seconds
};

}  // namespace Platform
