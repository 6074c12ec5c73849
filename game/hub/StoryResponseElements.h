#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/RawImage.h"

namespace Game {

// A card with a question about a story.
class PromptResponseCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> Background;
    Platform::Ref<Engine::LocalisedText> Question;
    Platform::Ref<Platform::Button> RespondButton, CloseButton;
    Platform::Ref<Platform::Text> Title;
    Platform::Ref<Platform::RectTransform> rectTransform;
    COMPONENT(PromptResponseCanvasElements, Platform::Component, Background, Question, RespondButton, CloseButton, Title, rectTransform)
};

// The box that invites to answer a story: on a screen of its own, or among the posts of the community.
class StoryResponseCreator : public Platform::Component {
public:
    static constexpr float WIDTH_TO_HEIGHT_RATIO = 3;  // among posts

    bool standaloneVersion = false;
    Platform::Ref<Platform::RectTransform> DialogBox;
    Platform::Ref<Platform::LayoutElement> BoxLayoutElement;
    Platform::Ref<Platform::RectTransform> Title, Content;
    Platform::Ref<Engine::LocalisedText> DescriptionText;
    Platform::Ref<Platform::Button> ResponseButton, CloseButton;
    Platform::Ref<Platform::RawImage> BackgroundImage;

    void OnStart() override;

    COMPONENT(StoryResponseCreator, Platform::Component, standaloneVersion, DialogBox, BoxLayoutElement, Title, Content, DescriptionText,
              ResponseButton, CloseButton, BackgroundImage)

private:
    Platform::Routine LayOut();
};

}  // namespace Game
