#pragma once

#include "game/hub/AbstractMainHUBController.h"
#include "game/hub/feed/PostsFeedController.h"
#include "game/hub/feed/StoryResponseController.h"

namespace Game {

// What everybody has made, with questions and news.
class CommunityFeedController : public AbstractMainHUBController {
public:
    CommunityFeedController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false), feedController(CreateController<PostsFeedController>()) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    std::string ScreenElementName() const override { return "CommunityFeedCanvas"; }

private:
    void ActivateUI();
    void ShowNoContent(const char* textOnline);
    void PutPostsLast();
    void PullCMSContent();
    void PullGifts();
    Engine::TaskPointer CreatePromptCards(const std::vector<std::shared_ptr<HubPrompt>>& prompts);
    Engine::TaskPointer CreateNewsCards(const std::vector<std::string>& news);
    bool HasCardFor(const HubPrompt& prompt) const;

    PostsFeedController& feedController;
    std::vector<Platform::Ref<StoryResponseController>> storyResponseControllers;
    bool pulledCMSContent = false;  // questions and news, once a visit
};

}  // namespace Game
