#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Maths.h"

namespace Platform {

class Object;

// The eyes and hands of play scripts and tests. They see the elements that are shown on a screen, by name, and touch them through the
// real input. Points are virtual pixels.
namespace Hands {

struct Element {
    Object* Node;
    std::string Kind;  // "Button", "Text" …
    std::string Text;  // of its label; of a control also that of a label below
    Rect Place;        // on the screen
};
Element Describe(Object& node);

// All that are shown, from the lowest canvas to the topmost, parents before children.
std::vector<Element> Shown();

// By the object's name, or several names on the way down: "LoginCanvas/SignInButton". Levels and "(Clone)" may be left out. None when it
// isn't shown; throws std::runtime_error that names them when two are.
Object* Find(std::string_view path);
// The shown label that reads exactly this, or none.
Object* FindText(std::string_view text);

// What would take a tap there, or none.
Object* TopAt(Vector2 point);

// Taps in the middle; the touch arrives in the next two frames. Throws std::runtime_error when it isn't shown, lies outside of the
// screen, or something else would take the tap. Each is a tap of its own, not the second one of a quick pair.
void Tap(std::string_view path);
void Tap(Object& node);
void TapAt(Vector2 point);

}  // namespace Hands
}  // namespace Platform
