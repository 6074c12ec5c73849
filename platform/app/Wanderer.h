#pragma once

#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "platform/core/Maths.h"

namespace Platform {

// A restless child without a plan, who plays through the real input: taps what it has seldom tapped, drags, runs, jumps, types, and goes
// back. It finds its way everywhere, and into every moment.
class Wanderer {
public:
    // `frames` lets the game go on.
    explicit Wanderer(std::function<void(int)> frames) : frames(std::move(frames)) {}

    // Plays for so long. Throws when nothing has changed on the screen for too long, whatever was done.
    void Play(double seconds);

    static int Megabytes();  // that the game holds

private:
    void TapSomething();
    void TapWithBothHands();
    void TapWildly();
    void Drag();
    void Run();
    void Type();
    void Wait(float seconds);
    void Notice();
    void Meet(const std::string& place);
    void Tell() const;

    std::function<void(int)> frames;
    std::map<std::string, int> tapped;  // how often, by the element's path
    std::set<std::string> places;       // scenes and screens
    std::string seen;                   // what could be tapped of late
    double played = 0, changed = 0;     // seconds
};

}  // namespace Platform
