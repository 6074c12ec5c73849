#pragma once

#include <string>

namespace Platform {
class Object;
}

namespace Game {

class SpeechBubble;

// Lets the people of a level speak, one after another: a new line takes the place of those before it. Their bubbles belong to the scene.
namespace NPCManager {

constexpr const char* BUBBLE_FILEPATH = "VUV/UI/SpeechBubble";

void CreateBubble(const std::string& text, Platform::Object& speechWorldPoint, float duration);
void RemoveBubble(SpeechBubble& bubble);  // it fades away
void RemoveBubbles();
void Clear();  // at once

}  // namespace NPCManager
}  // namespace Game
