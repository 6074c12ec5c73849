#include "game/level/screens/VUVSelectorModuleCanvasController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "platform/scene/RegisterComponent.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(VuvSelectorModuleCanvasElements)

std::shared_ptr<TaskChain> VUVSelectorModuleCanvasController::GetInitialisationTasks(Data initData) {
    for (const VUVDefinition* story : initData.As<VuvSelectorModuleCanvasArgs>().vuvDefinitions)
        for (const VUVDefinition::Chapter& chapter : story->OrderedChapter) furtherAssets.push_back(chapter->Thumbnail);
    return Screen::GetInitialisationTasks(std::move(initData));
}

void VUVSelectorModuleCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, args->onCloseButtonClicked);
    AddButtonListener(elements->backButton, args->onBackButtonClicked);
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
