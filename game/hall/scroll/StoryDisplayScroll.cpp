/*
 * Hands the story to the display, and opening and closing to the unroller, which reports back
 * through events. The callback of CloseScroll is kept until the roll-up is complete.
 */
#include "game/hall/scroll/StoryDisplayScroll.h"

#include "game/hall/scroll/ScrollUnroller.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(StoryDisplayScroll)

void StoryDisplayScroll::OnCreated() {
    // The member is emptied before the call, so a callback that closes the scroll again can leave
    // a new one.
    scrollUnroller->OnRollUpComplete += Platform::Bind(this, [this] { std::exchange(rollUpCallback, {})(); });
}

void StoryDisplayScroll::SetStoryDefinition(std::shared_ptr<const BibleStoryDefinition> definition) {
    storyDataDisplay->SetStoryDefinition(std::move(definition));
}

void StoryDisplayScroll::OpenScroll() {
    scrollUnroller->UnrollScroll();
}

void StoryDisplayScroll::CloseScroll(Callback rolledUp) {
    // Stored first, because RollScroll reports at once when there is nothing to roll up.
    rollUpCallback = std::move(rolledUp);
    scrollUnroller->RollScroll();
}

void StoryDisplayScroll::AddUnrollCallback(Callback unrolled) {
    scrollUnroller->OnUnrollComplete += std::move(unrolled);
}

}  // namespace Game
