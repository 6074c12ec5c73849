#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/definitions/VUVDefinition.h"
#include "game/level/screens/StoryItems.h"
#include "platform/scene/SceneFile.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID VUVSelectorModuleCanvas = "VUV/UI/VUVSelectorModuleCanvas";
}

namespace Game {

struct VuvSelectorModuleCanvasArgs : Engine::Args {
    using Action = Platform::Callback<void()>;
    using ChapterAction = Platform::Callback<void(const VUVChapterDefinition&)>;
    VuvSelectorModuleCanvasArgs(std::vector<const VUVDefinition*> vuvDefinitions, Action onCloseButtonClicked, Action onBackButtonClicked,
                                ChapterAction onChapterClicked)
        : vuvDefinitions(std::move(vuvDefinitions)),
          onCloseButtonClicked(std::move(onCloseButtonClicked)),
          onBackButtonClicked(std::move(onBackButtonClicked)),
          onChapterClicked(std::move(onChapterClicked)) {}
    std::vector<const VUVDefinition*> vuvDefinitions;
    Action onCloseButtonClicked, onBackButtonClicked;
    ChapterAction onChapterClicked;
};

class VuvSelectorModuleCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> title;
    Platform::Ref<Platform::Button> backButton, closeButton;
    Platform::Ref<Platform::HorizontalGroup> pageContainer;
    std::shared_ptr<Platform::Template> chapterItem;
    COMPONENT(VuvSelectorModuleCanvasElements, Platform::Component, title, backButton, closeButton, pageContainer, chapterItem)
};

// The chapters of one story.
class VUVSelectorModuleCanvasController : public Engine::Screen<VuvSelectorModuleCanvasElements, VuvSelectorModuleCanvasArgs> {
public:
    static constexpr float ITEM_ASPECT_RATIO = 0.5498282f;

    VUVSelectorModuleCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::VUVSelectorModuleCanvas) {}

    VuvChapterItemElements& CreateItem(const VUVChapterDefinition& chapterDefinition);
    VuvChapterItemIconElements& CreateIcon(VuvChapterItemElements& itemElements);
    void SetTitle(const std::string& titleText) { elements->title->text = titleText; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void Deactivate() override;

private:
    void ActivateUI() override;
};

}  // namespace Game
