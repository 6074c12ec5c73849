#include "engine/ui/pages/UpdateClientCanvasController.h"

#include "engine/services/config/Properties.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/devices/Browser.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(UpdateClientCanvasElements)

std::shared_ptr<TaskChain> UpdateClientCanvasController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({DialogCanvases::UpdateClientCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void UpdateClientCanvasController::SetupUI() {
    const auto& elements = *InstantiateRootElement(DialogCanvases::UpdateClientCanvas).Get<UpdateClientCanvasElements>();
    elements.CloseButton->Clicked += Platform::Bind<&UpdateClientCanvasController::Close>(this);
    elements.UpdateButton->Clicked += Platform::Bind<&UpdateClientCanvasController::HandleUpdateClicked>(this);
}

std::shared_ptr<TaskChain> UpdateClientCanvasController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    chain->OnResult +=
        Platform::Bind(this, [this] { CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, 0, 1).Play(); });
    return chain;
}

void UpdateClientCanvasController::Close() {
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, 1, 0).Play(Platform::Bind(this, [this] {
        BubbleEventUp(EXIT_UPDATE_WARNING);
        Deactivate();
    }));
}

void UpdateClientCanvasController::HandleUpdateClicked() {
    Platform::Browser::Get().Open(Properties::Get().StoreUrl);
}

}  // namespace Engine
