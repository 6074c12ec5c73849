/*
 * Declares a bar of content buttons that decides nothing itself: each tap becomes a named event
 * for the controllers above it. It also keeps a reference to a tooltip controller, which it takes
 * through initialisation and activation together with itself.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// A forward declaration is enough here, as only a reference is kept; the .cpp needs the full type
// to create it.
class NotificationTooltipController;

class ContentSelectorIconsElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> timelineButton, vuvButton, quizzesButton, videosButton;
    // Turned on or off by SetVideoNotification, from the profile's LastVideoWatchedDate.
    Platform::Ref<Platform::Image> videosButtonNotification;
    COMPONENT(ContentSelectorIconsElements, Platform::Component, timelineButton, vuvButton, quizzesButton, videosButton,
              videosButtonNotification)
};

// A bar with the kinds of content. A dot says that no film was watched today. Nothing leads there but the developers' menu.
class ContentSelectorIconsController : public Engine::Screen<ContentSelectorIconsElements> {
public:
    static constexpr Engine::NamedEvent TIMELINE_CLICKED_EVENT{"TimelineClicked"};
    static constexpr Engine::NamedEvent BPMS_CLICKED_EVENT{"BpmsClicked"};
    static constexpr Engine::NamedEvent QUIZZES_CLICKED_EVENT{"QuizzesClicked"};
    static constexpr Engine::NamedEvent VIDEOS_CLICKED_EVENT{"VideosClicked"};

    ContentSelectorIconsController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void SetVideoNotification();

    // Bound in the constructor to what CreateController returns, and can't be pointed at another
    // controller later.
    NotificationTooltipController& notificationTooltipController;
};

}  // namespace Game
