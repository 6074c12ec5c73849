#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/definitions/VUVDefinition.h"
#include "game/level/screens/StoryItems.h"
#include "platform/scene/SceneFile.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID VUVSelectorCanvas = "VUV/UI/VUVSelectorCanvas";
}

namespace Game {

struct VuvSelectorCanvasArgs : Engine::Args {
    VuvSelectorCanvasArgs(Platform::Callback<void()> onCloseButtonClicked, Platform::Callback<void(const VUVDefinition&)> onPageSnapped)
        : onCloseButtonClicked(std::move(onCloseButtonClicked)), onPageChanged(std::move(onPageSnapped)) {}
    Platform::Callback<void()> onCloseButtonClicked;
    Platform::Callback<void(const VUVDefinition&)> onPageChanged;  // this story is in the middle now
};

class VUVSelectorCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> title;
    Platform::Ref<Platform::ScrollView> scrollRect;
    std::shared_ptr<Platform::Template> storyItem, starGroup;
    Platform::Ref<Platform::HorizontalGroup> pageContainer;
    Platform::Ref<Platform::Button> CloseButton;
    COMPONENT(VUVSelectorCanvasElements, Platform::Component, title, scrollRect, storyItem, starGroup, pageContainer, CloseButton)
};

// The row of stories.
class VUVSelectorCanvasController : public Engine::Screen<VUVSelectorCanvasElements, VuvSelectorCanvasArgs> {
public:
    VUVSelectorCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::VUVSelectorCanvas) {}

    const Platform::Ref<VUVSelectorCanvasElements>& Elements = elements;

    VuvModuleItemElements& CreateModule(const VUVDefinition& definition);
    void ArrangeModules(int count);
    void GlideTo(int module);
    VuvModuleStars& CreateStar(Platform::HorizontalGroup& starsContainer);
    void SetTitle(const std::string& titleText) { Elements->title->text = titleText; }

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    void ActivateUI() override;
    void CentreModules();
};

}  // namespace Game
