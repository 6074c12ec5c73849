/*
 * Puts spoken lines on screen as bubbles under one canvas of their own. The canvas is looked up by
 * name at each call and made with the first line, so no pointer into the scene is kept here.
 */
#include "game/level/telling/NPCManager.h"

#include "game/level/telling/SpeechBubble.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Canvas.h"

using namespace Platform;

namespace Game {
namespace {

constexpr const char* CANVAS = "NPC Canvas";

Object& MakeCanvas() {
    constexpr int BELOW_OTHER_SCREENS = -10;
    Object& canvas = Object::MakeElement(CANVAS);
    canvas.Add<Canvas>().sortingOrder = BELOW_OTHER_SCREENS;
    return canvas;
}

std::vector<SpeechBubble*> Bubbles() {
    const Object* canvas = Scenes::Get().Find(CANVAS);
    // Before the first line there is no canvas: the list is empty, and RemoveBubbles and Clear do
    // nothing.
    return canvas ? canvas->GetAllBelow<SpeechBubble>() : std::vector<SpeechBubble*>();
}

}  // namespace

void NPCManager::CreateBubble(const std::string& text, Object& speechWorldPoint, float duration) {
    for (SpeechBubble* bubble : Bubbles())
        if (!bubble->IsAnimating()) RemoveBubble(*bubble);
    Object* known = Scenes::Get().Find(CANVAS);
    Object& canvas = known ? *known : MakeCanvas();
    Template::InstantiateFrom(BUBBLE_FILEPATH, &canvas).Get<SpeechBubble>()->Say(text, speechWorldPoint, duration);
}

void NPCManager::RemoveBubble(SpeechBubble& bubble) {
    // Only marks it; the bubble fades in its own steps and then destroys its object.
    bubble.Leave();
}
void NPCManager::RemoveBubbles() {
    for (SpeechBubble* bubble : Bubbles()) RemoveBubble(*bubble);
}

void NPCManager::Clear() {
    for (SpeechBubble* bubble : Bubbles()) bubble->Owner().Destroy();
}

}  // namespace Game
