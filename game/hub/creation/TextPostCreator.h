#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "game/hub/creation/AbstractPostCreator.h"
#include "platform/scene/Routine.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/Text.h"

namespace Game {

// A card with a text, as wide as the feed.
class TextPostCreator : public AbstractPostCreator {
public:
    float TextHeightFraction = 0.15f;  // of the screen
    Platform::Ref<Platform::LayoutElement> LayoutElement;
    Platform::Ref<Platform::RectTransform> DialogBox, Content, Paper, ProfilePicBackground;
    Platform::Ref<Platform::Image> ProfilePic;
    Platform::Ref<Platform::Text> ContentText, TitleText;

    void OnStart() override;
    void SetupPost();
    void SetData(const std::string& titleText, const std::string& contentText, std::shared_ptr<Platform::Sprite> profilePic);

    COMPONENT(TextPostCreator, AbstractPostCreator, TextHeightFraction, LayoutElement, DialogBox, Content, Paper, ProfilePicBackground,
              ProfilePic, ContentText, TitleText)

private:
    Platform::Routine LayOut();
};

// Puts such a card below `parent`.
class CreateTextPostTask : public Engine::AbstractTask<Platform::Ref<TextPostCreator>> {
public:
    static constexpr const char* TEXT_POST = "Prefabs/UI/HUB/TextPost";

    CreateTextPostTask(std::string postText, Platform::Object& parent) : postText(std::move(postText)), parent(&parent) {}

protected:
    void RunTask() override;

private:
    std::string postText;
    Platform::Ref<Platform::Object> parent;
};

}  // namespace Game
