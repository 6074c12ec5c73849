#include "game/hub/feed/StoryResponseController.h"

#include "engine/services/web/DownloadTexture2DTask.h"

namespace Game::UICanvasNames {
const Engine::AssetID StoryResponseStandaloneCanvas = "Prefabs/UI/Canvas/StoryResponseCanvas";
const Engine::AssetID StoryResponseFeedCanvas = "Prefabs/UI/HUB/StoryResponseBox";
}  // namespace Game::UICanvasNames

namespace Game {

std::shared_ptr<Engine::TaskChain> StoryResponseController::GetActivationTasks(Engine::Data activationData) {
    if (const auto given = activationData.Shared<StoryResponseControllerArgs>()) args = given;
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    if (!args) return chain;
    if (!creator) {
        chain->Add(CreateLoadAssetsTask({UICanvasNames::StoryResponseStandaloneCanvas, UICanvasNames::StoryResponseFeedCanvas}));
        chain->AddFunctionCallTask([this] { MakeCard(); });
    }
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

void StoryResponseController::MakeCard() {
    if (args->StandaloneVersion)
        InstantiateRootElement(UICanvasNames::StoryResponseStandaloneCanvas);
    else
        SetRootElement(InstantiateObject(UICanvasNames::StoryResponseFeedCanvas, args->Parent.Get()).Rect());
    creator = RootTransform->Owner().GetBelow<StoryResponseCreator>();
    creator->standaloneVersion = args->StandaloneVersion;
    creator->DescriptionText->SetFormatValues({args->Prompt->Description});
    LoadPicture();
}

// Nobody waits for it: a question can be read and answered without one.
void StoryResponseController::LoadPicture() {
    const auto task = std::make_shared<Engine::DownloadTexture2DTask>(args->Prompt->ImageUrl);
    task->OnResult += Platform::Bind(this, [this](const std::shared_ptr<Platform::Texture>& picture) {
        if (!creator) return;
        creator->BackgroundImage->Texture = picture;
        creator->BackgroundImage->color = {1, 1, 1, 1};
    });
    task->Execute();
}

void StoryResponseController::ActivateUI() {
    // Who leaves the page and comes back while the card loads is shown the card twice.
    for (const auto& button : {creator->CloseButton, creator->ResponseButton}) RemoveButtonListener(button.Get());
    AddButtonListener(creator->CloseButton.Get(), [this] {
        IsClosed = true;
        Deactivate();
    });
    AddButtonListener(creator->ResponseButton.Get(), [this] { args->OnResponseSelected(); });
    LogScreenLoaded();
}

}  // namespace Game
