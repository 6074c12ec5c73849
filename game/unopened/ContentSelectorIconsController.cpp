/*
 * Runs a bar of four buttons whose taps bubble up as events. The notification tooltip is a child
 * controller: its initialisation and activation are chained behind the screen's own, and the dot
 * on the videos button is set as the last step added to the activation.
 */
#include "game/unopened/ContentSelectorIconsController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/map/spire/NotificationTooltipController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID ContentSelectorIconsCanvas = "Prefabs/UI/Canvas/ContentSelectorIconsCanvas";
}

namespace Game {

REGISTER_COMPONENT(ContentSelectorIconsElements)

ContentSelectorIconsController::ContentSelectorIconsController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ContentSelectorIconsCanvas),
      notificationTooltipController(CreateController<NotificationTooltipController>()) {}

std::shared_ptr<Engine::TaskChain> ContentSelectorIconsController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->Add(notificationTooltipController.GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> ContentSelectorIconsController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    // A delegate, so that RootTransform is read when the chain gets there, not while the chain is
    // being put together.
    chain->AddTaskDelegate([this] { return notificationTooltipController.GetActivationTasks(&RootTransform->Owner()); });
    // Part of each activation, so the dot takes account of a video watched since the last showing.
    chain->AddFunctionCallTask([this] { SetVideoNotification(); });
    return chain;
}

void ContentSelectorIconsController::ActivateUI() {
    AddButtonListener(elements->timelineButton, [this] { BubbleEventUp(TIMELINE_CLICKED_EVENT); });
    AddButtonListener(elements->vuvButton, [this] { BubbleEventUp(BPMS_CLICKED_EVENT); });
    AddButtonListener(elements->quizzesButton, [this] { BubbleEventUp(QUIZZES_CLICKED_EVENT); });
    AddButtonListener(elements->videosButton, [this] { BubbleEventUp(VIDEOS_CLICKED_EVENT); });
}

void ContentSelectorIconsController::SetVideoNotification() {
    const Platform::DateTime watched = AsGameManager(gameManager).Profile().LastVideoWatchedDate;
    // Compares days, not hours: watched at 23:50 and opened at 00:10 the dot shows; watched at
    // 00:10 and opened at 23:50 that same day it doesn't.
    elements->videosButtonNotification->SetEnabled(Platform::DateTime::Now().Midnight() > watched.Midnight());
}

}  // namespace Game
