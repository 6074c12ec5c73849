#include "engine/ui/dialogs/LayerCountWarningController.h"

#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(LayerCountWarningElements)

std::shared_ptr<TaskChain> LayerCountWarningController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({DialogCanvases::LayerCountWarningCanvas}));
    chain->AddFunctionCallTask([this] { InstantiateRootElement(DialogCanvases::LayerCountWarningCanvas); });
    return chain;
}

std::shared_ptr<TaskChain> LayerCountWarningController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        AddButtonListener(RootTransform->Owner().Get<LayerCountWarningElements>()->CloseButton.Get(),
                          Platform::Bind<&LayerCountWarningController::Deactivate>(this));
    });
    return chain;
}

}  // namespace Engine
