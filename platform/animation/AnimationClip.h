#pragma once

#include <functional>
#include <string>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/resources/Resource.h"

namespace Platform {

class Puppet;

// A way along something's own axes.
struct Travel {
    float Forward = 0, Up = 0;  // units
    float Turn = 0;             // degrees, to the right

    void Add(const Travel& other, float factor) {
        Forward += other.Forward * factor;
        Up += other.Up * factor;
        Turn += other.Turn * factor;
    }
};

// What a clip calls on its way: an operation of the object that plays it.
struct ClipEvent {
    float Time = 0;  // seconds
    std::string Operation, Text;
};

// One movement: how it bends the nodes, how far it travels, and what it calls. Made by a ClipSet.
//
// A place in a clip is a number whose whole part counts the loops; the rest is the part of the length.
class AnimationClip : public Resource {
public:
    AnimationClip(std::string name, float length) : ClipName(std::move(name)), Length(length) {}

    const std::string ClipName;
    const float Length;  // seconds
    bool Loop = false;   // for clip players; the states of an animator say it themselves
    std::vector<ClipEvent> Events;

    struct Key {
        float Time = 0, Value = 0;
    };
    std::vector<Key> Forward, Up, Turn;  // the travel since the start, linear between the keys

    Travel TravelBetween(double from, double to) const;
    // Adds the events that lie after `from`, up to and with `to`; one at the very start comes right after it.
    void EventsBetween(double from, double to, std::vector<const ClipEvent*>& passed) const;

    // Lets the clip move one value of the set's nodes; `at` gives it for any second.
    void AddChannel(int slot, bool rotation, const std::function<Vector4(float seconds)>& at);
    void AddTo(Puppet& puppet, double place, float weight) const;
    bool Moves(int slot) const;

private:
    static constexpr int RATE = 60;  // stored values a second

    std::size_t Frames() const { return static_cast<std::size_t>(std::ceil(Length * RATE)) + 1; }
    static double PartOf(double place);

    std::vector<int> slots;       // of the channels
    std::vector<Vector4> values;  // channel after channel, evenly spread over the length
};

}  // namespace Platform
