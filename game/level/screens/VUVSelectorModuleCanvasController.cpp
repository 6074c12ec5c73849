#include "game/level/screens/VUVSelectorModuleCanvasController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "game/ui/UICanvasNames.h"
#include "platform/scene/RegisterComponent.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(VuvSelectorModuleCanvasElements)

std::shared_ptr<TaskChain> VUVSelectorModuleCanvasController::GetInitialisationTasks(Data initData) {
    args = initData.Shared<VuvSelectorModuleCanvasArgs>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    std::vector<AssetID> assets = {UICanvasNames::VUVSelectorModuleCanvas};
    for (const VUVDefinition* story : args->vuvDefinitions)
        for (const VUVDefinition::Chapter& chapter : story->OrderedChapter) assets.push_back(chapter->Thumbnail);
    chain->Add(CreateLoadAssetsTask(std::move(assets)));
    chain->AddFunctionCallTask([this] { SetupUi(); });
    return chain;
}

void VUVSelectorModuleCanvasController::SetupUi() {
    elements = InstantiateRootElement(UICanvasNames::VUVSelectorModuleCanvas).Get<VuvSelectorModuleCanvasElements>();
    // On the buttons themselves: they must work again when the page comes back.
    elements->closeButton->Clicked += args->onCloseButtonClicked;
    elements->backButton->Clicked += args->onBackButtonClicked;
}

void VUVSelectorModuleCanvasController::Deactivate() {
    AbstractCanvasController::Deactivate();
    if (elements) NodeUtils::DestroyChildren(elements->pageContainer->Owner());
}

VuvChapterItemElements& VUVSelectorModuleCanvasController::CreateItem(const VUVChapterDefinition& chapter) {
    Platform::Object& object = InstantiateObject(elements->chapterItem->Root());
    LayoutGroupExtensions::AddChildElement(*elements->pageContainer, object, ITEM_ASPECT_RATIO);
    object.Transform.SetLocalScale(Platform::Vector3(1));
    auto& item = *object.Get<VuvChapterItemElements>();
    item.thumbnail->Sprite = GetLoadedObject<Platform::Sprite>(chapter.Thumbnail);
    item.playButton->Owner().Name = chapter.Id();
    item.playButton->Clicked += Platform::Bind(this, [this, &chapter] { args->onChapterClicked(chapter); });
    return item;
}

VuvChapterItemIconElements& VUVSelectorModuleCanvasController::CreateIcon(VuvChapterItemElements& item) {
    Platform::Object& icon = InstantiateObject(item.iconTemplate->Root());
    LayoutGroupExtensions::AddChildElement(*item.iconsContainer, icon);
    icon.Transform.SetLocalScale(Platform::Vector3(1));
    return *icon.Get<VuvChapterItemIconElements>();
}

}  // namespace Game
