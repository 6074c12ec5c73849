#pragma once

#include <functional>
#include <vector>

#include "engine/framework/game/Screen.h"
#include "game/data/EntryArgs.h"
#include "game/hub/creation/PrayerCreationToolControllerArgs.h"
#include "game/hub/profile/MyStoryProfileControllerArgs.h"
#include "game/hub/tasks/PullTasks.h"

namespace Game {

// The community's canvas: four tabs, the way back to the map, and its pages.
class VaZuridIVECanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> News, Profile, FindUsers, Creations, ExitButton;
    COMPONENT(VaZuridIVECanvasElements, Platform::Component, News, Profile, FindUsers, Creations, ExitButton)
};

// Shows one page at a time. The pages are made once, and keep what they have loaded while others are shown.
class VaZuridIVEScreenController : public Engine::Screen<VaZuridIVECanvasElements, VaZuridIVEArgs> {
public:
    // Upwards, from the pages.
    static constexpr Engine::NamedEvent<std::shared_ptr<MyStoryProfileControllerArgs>> TO_PROFILE{"ToProfile"};
    static constexpr Engine::NamedEvent<std::shared_ptr<HubPrompt>> TO_STORY_RESPONSE{"ToStoryResponse"};
    static constexpr Engine::NamedEvent<std::shared_ptr<PrayerCreationToolControllerArgs>> CREATE_POST{"CreatePost"};

    VaZuridIVEScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void ToCommunityFeed();
    void ToProfile();  // the player's own
    void ToProfile(std::shared_ptr<MyStoryProfileControllerArgs> data);
    void ToFindUsers();
    void ToCreation();  // first the choice of a kind
    void ToCreation(std::shared_ptr<PrayerCreationToolControllerArgs> data);
    void ToMap();

    bool Loading = false;  // a page is opening: who taps another one now isn't heard

private:
    void SetupUI() override;
    void ActivateUI() override;
    void OpenDestination();
    std::shared_ptr<MyStoryProfileControllerArgs> OwnProfile(bool forceRefresh, MyStoryProfileDestination destination) const;

    void Leave(std::function<void()> go);
    void TriggerStateSwitch(const std::function<void()>& switchFunc);
    template <class T>
    void SwitchSubState(const Platform::Ref<Platform::Button>& tab, Engine::Data data = {});
    void SwitchSubState(AbstractCanvasController& next, Engine::Data data);
    void SubstateLoaded();
    void UpdateHUBTabs(const Platform::Ref<Platform::Button>& tab);

    std::vector<AbstractCanvasController*> subControllers;  // its children
    Platform::Ref<AbstractCanvasController> activeSubController;
    Platform::Ref<Platform::Button> previousSelectedButton;
};

}  // namespace Game
