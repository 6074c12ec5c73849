#include "game/level/screens/VUVSelectorCanvasController.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "engine/ui/widgets/ScrollRectSnapper.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/RegisterComponent.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(VUVSelectorCanvasElements)

static constexpr float STORY_ASPECT_RATIO = 1.33f;

std::shared_ptr<TaskChain> VUVSelectorCanvasController::GetActivationTasks(Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(std::make_shared<WaitTillEndOfFrameTask>());
    return chain;
}

void VUVSelectorCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { WaysOut::ToOlvane(gameManager); });
}

VuvModuleItemElements& VUVSelectorCanvasController::CreateModule(const VUVDefinition& definition) {
    Platform::Object& item = InstantiateObject(Elements->storyItem->Root());
    LayoutGroupExtensions::AddChildElement(*Elements->pageContainer, item, STORY_ASPECT_RATIO);
    item.Transform.SetLocalScale(Platform::Vector3(1));
    item.Name = definition.ID;
    auto& elements = *item.Get<VuvModuleItemElements>();
    elements.itemScaling->OnCentered = Platform::Bind(this, [this, &definition] { args->onPageChanged(definition); });
    return elements;
}

void VUVSelectorCanvasController::ArrangeModules(int count) {
    auto& pages = *Elements->scrollRect->Owner().Get<ScrollRectSnapper>();
    for (int i = 0; i < count; ++i) pages.places.push_back(VUVItemScaling::CalculateNormalizedHorizontalPosition(i, count));
    pages.SetupSnapPoints();
    CentreModules();
}

void VUVSelectorCanvasController::GlideTo(int module) {
    Elements->scrollRect->Owner().Get<ScrollRectSnapper>()->SetHorizontalPage(module);
}

// The first and the last story can come to the middle, too, each just where VUVItemScaling expects it.
void VUVSelectorCanvasController::CentreModules() {
    Platform::HorizontalGroup& row = *Elements->pageContainer;
    const float width = (row.Owner().Rect()->Size().y - static_cast<float>(row.padding.Both(1))) * STORY_ASPECT_RATIO;
    const float side = (Elements->scrollRect->Owner().Rect()->Size().x - width) / 2;
    if (row.padding.left == static_cast<int>(side)) return;
    auto& pages = *Elements->scrollRect->Owner().Get<ScrollRectSnapper>();
    row.padding.left = static_cast<int>(side);
    row.padding.right = static_cast<int>(side + (width + row.spacing) / static_cast<float>(pages.places.size() + 1));
    pages.SetHorizontalPage(pages.CurrentPage());
}

void VUVSelectorCanvasController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    CentreModules();  // the window may have got another shape
}

VuvModuleStars& VUVSelectorCanvasController::CreateStar(Platform::HorizontalGroup& starsContainer) {
    Platform::Object& group = InstantiateObject(Elements->starGroup->Root(), &starsContainer.Owner());
    group.Transform.SetLocalScale(Platform::Vector3(1));
    return *group.Get<VuvModuleStars>();
}

}  // namespace Game
