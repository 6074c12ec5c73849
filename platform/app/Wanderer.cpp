/*
 * Plays at random through the real input and watches whether anything still changes. Play picks
 * one habit after another; each feeds taps, drags, keys or text and lets frames pass through Wait,
 * which also moves the played time on. After each habit, Notice records new places and compares
 * what can be reached with what could be before. Time is counted in frames and not by a clock, and
 * all chance comes from the shared Random.
 */
#include "platform/app/Wanderer.h"

#include <unistd.h>

#include <fstream>
#include <iomanip>
#include <iostream>
#include <stdexcept>

#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Object.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Pointer.h"

namespace Platform {
namespace {

constexpr float FRAMES = 60;            // a second
constexpr double STUCK = 30 * 60;       // seconds
constexpr double TOLD_EVERY = 10 * 60;  // seconds

Vector2 Anywhere() {
    const Vector2 size = Graphics::Get().ScreenSize();
    return {Random::Get().Range(0, size.x), Random::Get().Range(0, size.y)};
}

// What would be clicked by a tap in its own middle.
std::vector<Hands::Element> Reachable() {
    std::vector<Hands::Element> found;
    for (Hands::Element& element : Hands::Shown()) {
        // Drops elements whose click would be taken by another object.
        if (Pointer::TakerOf(PointerEvent::Kind::Click, element.Node) != element.Node) continue;
        Object* top = Hands::TopAt(element.Place.Centre());
        // What lies on top at the middle must hand its click to this very element, so one that is
        // covered there is left out.
        if (top && Pointer::TakerOf(PointerEvent::Kind::Click, top) == element.Node) found.push_back(std::move(element));
    }
    return found;
}

}  // namespace

void Wanderer::Play(double seconds) {
    // The numbers are upper ends of ranges, in rising order, so the share of a habit is the
    // distance to the one before: a mood of 0.62 taps with both hands, which happens in 4 of 100
    // cases.
    static constexpr std::pair<float, void (Wanderer::*)()> HABITS[] = {
        {0.6f, &Wanderer::TapSomething}, {0.64f, &Wanderer::TapWithBothHands},
        {0.7f, &Wanderer::TapWildly},    {0.8f, &Wanderer::Drag},
        {0.97f, &Wanderer::Run},         {1, &Wanderer::Type}};
    // The time is checked between habits only, so the last one may run past the end.
    for (const double end = played + seconds; played < end;) {
        const float mood = Random::Get().Value();
        for (const auto& [until, habit] : HABITS)
            if (mood <= until) {
                (this->*habit)();
                break;
            }
        Notice();
    }
    Tell();
}

// What was seldom tapped is by far the likeliest; now and then twice, or without waiting for what it does.
void Wanderer::TapSomething() {
    const std::vector<Hands::Element> all = Reachable();
    if (all.empty()) return Wait(0.5f);
    std::vector<float> weights;
    float sum = 0;
    for (const Hands::Element& element : all) {
        // An element never tapped weighs 1, one tapped once 1/4, and one tapped three times 1/16.
        const auto times = static_cast<float>(1 + tapped[element.Node->Path()]);
        sum += weights.emplace_back(1 / (times * times));
    }
    float chosen = Random::Get().Range(0, sum);
    // Walks along the weights until the chosen amount is used up. With weights 1 and 0.25, a
    // choice of 1.1 leaves 0.1 after the first and so takes the second. The bound keeps rounding
    // from leading past the last.
    std::size_t at = 0;
    while (at + 1 < all.size() && (chosen -= weights[at]) > 0) ++at;
    ++tapped[all[at].Node->Path()];
    Hands::TapAt(all[at].Place.Centre());
    // The second tap goes to the remembered place, not to the node, which may be gone after the
    // frames between.
    if (Random::Get().Value() < 0.1f) {
        Wait(0.05f);
        Hands::TapAt(all[at].Place.Centre());
    }
    Wait(Random::Get().Value() < 0.3f ? 0.05f : Random::Get().Range(0.3f, 2.5f));
}

// Up to four fingers go down at once, and leave one after the other or together.
void Wanderer::TapWithBothHands() {
    const std::vector<Hands::Element> all = Reachable();
    if (all.empty()) return Wait(0.5f);
    std::vector<Vector2> places;
    // Two to four, as the upper end is excluded. The same element may be drawn more than once.
    for (int finger = Random::Get().Between(2, 5); finger > 0; --finger)
        places.push_back(all[Random::Get().Index(static_cast<int>(all.size()))].Place.Centre());
    const bool together = Random::Get().Value() < 0.5f;
    // The same numbers and places serve for both phases, so each finger that went down is lifted
    // again. Apart, they follow each other by 0.05 s, which is three frames.
    for (const Touch::Phase phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
        for (int finger = 0; finger < static_cast<int>(places.size()); ++finger) {
            Input::Get().FeedTouch(finger, phase, places[finger]);
            if (!together) Wait(0.05f);
        }
        Wait(0.05f);
    }
    Wait(Random::Get().Range(0.05f, 1));
}

void Wanderer::TapWildly() {
    Hands::TapAt(Anywhere());
    Wait(Random::Get().Range(0.05f, 0.6f));
}

void Wanderer::Drag() {
    const Vector2 from = Anywhere(), to = Anywhere();
    const int steps = Random::Get().Between(3, 40);
    Input::Get().FeedTouch(0, Touch::Phase::Began, from);
    // One move per frame, in equal parts; the last has i equal to steps and so lands on `to`.
    for (int i = 1; i <= steps; ++i) {
        Wait(1 / FRAMES);
        Input::Get().FeedTouch(0, Touch::Phase::Moved, glm::mix(from, to, static_cast<float>(i) / static_cast<float>(steps)));
    }
    Input::Get().FeedTouch(0, Touch::Phase::Ended, to);
    Wait(0.1f);
}

// Mostly to the right, where stories lead; now and then so far that a chapter ends.
void Wanderer::Run() {
    const char* way = Random::Get().Value() < 0.8f ? "Right" : "Left";
    Input::Get().FeedKey(way, true);
    // The way stays held through all jumps. A hundred of them take about 25 to 160 seconds of
    // play.
    for (int jumps = Random::Get().Value() < 0.2f ? 100 : Random::Get().Between(1, 12); jumps > 0; --jumps) {
        Wait(Random::Get().Range(0.2f, 1.2f));
        Input::Get().FeedKey("Space", true);
        Wait(Random::Get().Range(0.05f, 0.4f));
        Input::Get().FeedKey("Space", false);
    }
    Input::Get().FeedKey(way, false);
    Wait(0.1f);
}

void Wanderer::Type() {
    std::string text;
    for (int letters = Random::Get().Between(1, 12); letters > 0; --letters) text += static_cast<char>(Random::Get().Between('a', 'z' + 1));
    Input::Get().FeedText(text);
    Wait(0.2f);
}

void Wanderer::Wait(float seconds) {
    // At least one frame, even for a tiny wait: Play's loop ends only because each habit moves the
    // played time on.
    const int count = std::max(1, static_cast<int>(seconds * FRAMES));
    frames(count);
    const double before = played;
    played += count / FRAMES;
    // Tells once a ten-minute mark is crossed: from 599 to 601 seconds the quotient goes from 0 to
    // 1.
    if (static_cast<int>(before / TOLD_EVERY) != static_cast<int>(played / TOLD_EVERY)) Tell();
}

void Wanderer::Notice() {
    Meet(Scenes::Get().CurrentName());
    for (const Canvas* canvas : Canvas::AllInOrder())
        Meet(canvas->Owner().Name.substr(0, canvas->Owner().Name.find('(')));  // without "(Clone)"
    // The names of the roots and the paths of what can be tapped stand for the state of the game.
    // Mere movement or changed text in it doesn't count as a change.
    std::string now;
    for (const Object* root : Scenes::Get().AllRoots()) now += root->Name + "\n";
    for (const Hands::Element& element : Reachable()) now += element.Node->Path() + "\n";
    // Stores the new state and compares the old one with it in the same step.
    if (std::exchange(seen, now) != now) changed = played;
    if (played - changed > STUCK) throw std::runtime_error("nothing has changed for half an hour, whatever was tapped");
}

int Wanderer::Megabytes() {
    // The second number is the resident memory in pages: 50,000 pages of 4096 bytes give 204.
    // Without such a file, the result is 0.
    std::ifstream file("/proc/self/statm");
    long all = 0, resident = 0;
    file >> all >> resident;
    return static_cast<int>(resident * sysconf(_SC_PAGESIZE) / 1'000'000);
}

// Tells of each place when it is first reached.
void Wanderer::Meet(const std::string& place) {
    if (places.insert(place).second) std::cout << std::setw(6) << static_cast<int>(played / 60) << " minutes: " << place << std::endl;
}

void Wanderer::Tell() const {
    std::cout << std::setw(6) << static_cast<int>(played / 60) << " minutes, " << Megabytes() << " MB, " << places.size() << " places, "
              << tapped.size() << " things tapped" << std::endl;
}

}  // namespace Platform
