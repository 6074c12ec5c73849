#include "game/hub/AbstractHUBController.h"

#include <algorithm>

#include "engine/framework/tasks/TimeLimitTask.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/SendWaitingCallsTask.h"
#include "engine/services/web/WaitForSessionTask.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/render/Graphics.h"
#include "platform/screen/LayoutElement.h"

namespace Game {

using Engine::TaskChain;
using Engine::WebConnectivityUtility;

std::shared_ptr<TaskChain> AbstractHUBController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] {
        WebConnectivityUtility& web = WebConnectivityUtility::Instance();
        web.ToOnlineHandler += Platform::Bind<&AbstractHUBController::ToOnline>(this);
        web.ToOfflineHandler += Platform::Bind<&AbstractHUBController::ToOffline>(this);
        isOnline = web.IsOnline;
    });
    return chain;
}

std::shared_ptr<TaskChain> AbstractHUBController::CreateHUBWebServiceTaskChain() {
    auto chain = std::make_shared<TaskChain>(this, std::vector<Engine::TaskPointer>{}, true, true);
    chain->TaskName = "HUB Web Service Task Chain";
    const Engine::ITask* raw = chain.get();
    chain->AddFunctionCallTask([this, raw] {
        activeHUBTasks.push_back(raw);
        BubbleEventUp(UPDATE_STARTED);
    });
    chain->Add(std::make_shared<Engine::TimeLimitTask>(std::make_shared<Engine::WaitForSessionTask>(), SESSION_PATIENCE));
    chain->Add(std::make_shared<Engine::TimeLimitTask>(std::make_shared<Engine::SendWaitingCallsTask>(), SESSION_PATIENCE));
    const auto ended = Platform::Bind(this, [this, raw] { OnUpdateEnded(raw); });
    chain->OnResult += ended;
    chain->OnFault += ended;
    chain->OnAbort += ended;
    AddAbortableTask<Engine::Data>(chain);
    return chain;
}

// One that never began has told nothing.
void AbstractHUBController::OnUpdateEnded(const Engine::ITask* chain) {
    if (std::erase(activeHUBTasks, chain)) BubbleEventUp(UPDATE_ENDED);
}

std::shared_ptr<TaskChain> AbstractHUBController::CreateNoContentTextTasks(Platform::Object& parent, const std::string& localisedTextID) {
    DestroyNoContentObject();
    auto chain = std::make_shared<TaskChain>(this);
    chain->Add(CreateLoadAssetsTask({NO_CONTENT_AVAILABLE}));
    chain->AddFunctionCallTask([this, where = Platform::Ref<Platform::Object>(&parent), localisedTextID] {
        DestroyNoContentObject();  // another chain may have been quicker
        if (!where) return;
        noContentAvailableObj = &InstantiateObject(NO_CONTENT_AVAILABLE, where.Get());
        noContentAvailableObj->Transform.SetLocalScale(Platform::Vector3(1));
        noContentAvailableObj->Find("Text")->Get<Engine::LocalisedText>()->SetLocalisedTextID(localisedTextID);
        noContentAvailableObj->Get<Platform::LayoutElement>()->preferredHeight =
            NO_CONTENT_HEIGHT_FRACTION * Platform::Graphics::Get().ScreenSize().y;
    });
    return chain;
}

std::string AbstractHUBController::WhyNothing(const char* textOnline) {
    if (!Engine::Properties::Get().HasWebService()) return "interface.HUB.NO_POSTS";  // there is no later, and nobody else
    return WebConnectivityUtility::Instance().IsOnline ? textOnline : "interface.HUB.NO_INTERNET";
}

void AbstractHUBController::DestroyNoContentObject() {
    if (!noContentAvailableObj) return;
    noContentObjectDestroyed.Raise(noContentAvailableObj->Rect());
    if (noContentAvailableObj) noContentAvailableObj->Destroy();
}

}  // namespace Game
