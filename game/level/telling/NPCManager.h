#pragma once

#include <string>

namespace Platform {
class Object;
}

namespace Game {

// Lets the people of a level speak, one after another: a new line takes the place of those before it. Their bubbles belong to the scene.
namespace NPCManager {

constexpr const char* BUBBLE_FILEPATH = "VUV/UI/SpeechBubble";

void CreateBubble(const std::string& text, Platform::Object& speechWorldPoint, float duration);
void RemoveBubbles();  // they fade away
void Clear();          // at once

}  // namespace NPCManager
}  // namespace Game
