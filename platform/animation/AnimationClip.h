#pragma once

#include <cstdint>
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

    // The way between keys is straight. Their times are seconds, and rise.
    template <class T>
    struct Key {
        float Time = 0;
        T Value{};
    };
    std::vector<Key<float>> Forward, Up, Turn;  // the travel since the start

    Travel TravelBetween(double from, double to) const;
    // Adds the events that lie after `from`, up to and with `to`; one at the very start comes right after it.
    void EventsBetween(double from, double to, std::vector<const ClipEvent*>& passed) const;

    // Lets the clip move one value of the set's nodes, with one key at least.
    void AddChannel(int slot, bool rotation, const std::vector<Key<Vector4>>& keys);
    // The same where the way is no straight one: `at` gives the value for any second.
    void AddChannel(int slot, bool rotation, const std::function<Vector4(float seconds)>& at);
    void AddTo(Puppet& puppet, double place, float weight) const;

private:
    static double PartOf(double place);

    struct Channel {
        int Slot;
        std::uint32_t Count;  // of its keys
    };
    std::vector<Channel> channels;
    std::vector<Key<Vector4>> poses;  // the keys, channel after channel
};

}  // namespace Platform
