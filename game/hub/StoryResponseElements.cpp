#include "game/hub/StoryResponseElements.h"

#include "platform/scene/RegisterComponent.h"

using Platform::RectTransform;
using Platform::Vector2;

namespace Game {

REGISTER_COMPONENT(PromptResponseCanvasElements)
REGISTER_COMPONENT(StoryResponseCreator)

static void Fill(RectTransform& element, Vector2 from, Vector2 to) {
    element.SetAnchors(from, to);
    element.SetOffsets({0, 0}, {0, 0});
}

void StoryResponseCreator::OnStart() {
    StartRoutine([this] { return LayOut(); });
}

Platform::Routine StoryResponseCreator::LayOut() {
    co_await Platform::EndOfFrame();  // now the box has its size
    const float width = DialogBox->Size().x;
    Title->Owner().SetActive(standaloneVersion);
    DialogBox->Owner().Transform.SetLocalScale({1, 1, 1});
    if (standaloneVersion) {
        Fill(*DialogBox, {0.2f, 0.25f}, {0.8f, 0.75f});
        Content->SetAnchors({0, 0}, {1, 0.875f});
    } else {
        BoxLayoutElement->preferredHeight = width / WIDTH_TO_HEIGHT_RATIO;
        Fill(*DialogBox, {0, 0}, {1, 1});
        Fill(*Content, {0, 0}, {1, 1});
    }
}

}  // namespace Game
