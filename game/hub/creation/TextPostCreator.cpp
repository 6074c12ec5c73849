#include "game/hub/creation/TextPostCreator.h"

#include "engine/services/assets/LoadAssetsTask.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

namespace Game {

REGISTER_COMPONENT(TextPostCreator)

void TextPostCreator::OnStart() {
    StartRoutine([this] { return LayOut(); });
}

Platform::Routine TextPostCreator::LayOut() {
    co_await Platform::EndOfFrame();  // now the card has its width
    SetupPost();
}

void TextPostCreator::SetupPost() {
    const float screen = Platform::Graphics::Get().ScreenSize().y, width = Owner().Rect()->Size().x;
    const float padding = BORDER_PADDING_FRACTION * screen, text = TextHeightFraction * screen,
                picture = PROFILE_PIC_SIZE_FRACTION * screen;
    const float height = 2 * padding + DESCRIPTION_HEIGHT_FRACTION * screen + text;
    DialogBox->SetAnchors({0, 0}, {1, 0});
    DialogBox->SetOffsets({0, 0}, {0, height - 0.15f * picture});
    Place(*Content, {0, 0}, {width, 2 * padding + text});
    Place(*Paper, {padding, padding}, {width - padding, padding + text});
    Place(*ProfilePicBackground, {padding, height - picture}, {padding + picture, height});
    LayoutElement->preferredHeight = height;
}

void TextPostCreator::SetData(const std::string& titleText, const std::string& contentText, std::shared_ptr<Platform::Sprite> profilePic) {
    TitleText->text = titleText;
    ContentText->text = contentText;
    ProfilePic->Sprite = std::move(profilePic);
}

void CreateTextPostTask::RunTask() {
    const auto load = std::make_shared<Engine::LoadAssetTask>(TEXT_POST);
    load->Execute(Platform::Bind(this,
                                 [this](const Engine::AssetPointer& asset) {
                                     const auto card = std::dynamic_pointer_cast<Platform::Template>(asset->LoadedObj());
                                     if (!card || !parent) return NotifyFault("Loading Failed", {});
                                     const Platform::Ref<TextPostCreator> post = card->Root().Clone(parent.Get()).Get<TextPostCreator>();
                                     post->ContentText->text = postText;
                                     NotifyResult("", post);
                                 }),
                  Platform::Bind(this, [this](const Engine::Data& fault) { NotifyFault("Loading Failed", fault); }));
}

}  // namespace Game
