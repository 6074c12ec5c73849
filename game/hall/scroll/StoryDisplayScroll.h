/*
 * Lets callers hand over a story and open or close the scroll without dealing with the two
 * components behind it. Listeners for the opening add up, while the closing has room for one
 * callback.
 */
#pragma once

#include <memory>

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class BibleStoryDefinition;
class ScrollUnroller;
class StoryDataDisplay;

// The scroll that shows the open story.
class StoryDisplayScroll : public Platform::Component {
public:
    using Callback = Platform::Callback<void()>;

    Platform::Ref<Game::StoryDataDisplay> storyDataDisplay;
    Platform::Ref<ScrollUnroller> scrollUnroller;

    void SetStoryDefinition(std::shared_ptr<const BibleStoryDefinition> definition);
    void OpenScroll();
    // A second call before the roll-up is complete replaces the earlier callback.
    void CloseScroll(Callback rolledUp);
    void AddUnrollCallback(Callback unrolled);

    void OnCreated() override;

    COMPONENT(StoryDisplayScroll, Platform::Component, storyDataDisplay, scrollUnroller)

private:
    Callback rollUpCallback;
};

}  // namespace Game
