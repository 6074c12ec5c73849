#include "game/players/account/LoginCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/users/SyncUserTask.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/players/AuthorizationState.h"
#include "game/ui/UICanvasNames.h"

namespace Game {
namespace {

using Engine::HttpAnswer;
using Platform::JsonNode;
using UICanvasNames::LoginCanvas;
namespace Events = Engine::AnalyticEvents;

std::string Translated(const char* id) {
    return Engine::Localisation::Get().GetTranslation(id);
}

}  // namespace

std::string LoginCanvasController::ParseLoginError(const JsonNode& node) {
    for (const char* key : {"user", "clientVersion"})
        if (const std::string& text = node["errors"][key].Text(); !text.empty()) return text;
    return Translated("interface.CONNECTION.UNEXPECTED_ERROR");
}

std::string LoginCanvasController::TextOfFault(const Engine::Data& data) {
    if (const auto* node = data.TryAs<JsonNode>()) return ParseLoginError(*node);
    const auto* answer = data.TryAs<HttpAnswer>();
    const auto* text = data.TryAs<std::string>();
    if (!answer && !text) return Translated("interface.CONNECTION.NO_RESPONSE");
    try {
        return ParseLoginError(JsonNode::Parse(answer ? (*answer)->Bytes : *text));
    } catch (const std::exception&) {
        return answer ? Translated("interface.CONNECTION.UNEXPECTED_ERROR") : *text;
    }
}

// --- Life ---

std::shared_ptr<Engine::TaskChain> LoginCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({LoginCanvas}));
    chain->AddFunctionCallTask([this] { elements = InstantiateRootElement(LoginCanvas).Get<LoginCanvasElements>(); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> LoginCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ConnectButtons(); });
    Engine::AnalyticsHelper::AnalyticEvent(Events::LOGIN_SCREEN_OPENED);
    chain->OnResult += Platform::Bind<&LoginCanvasController::FadeIn>(this);
    return chain;
}

void LoginCanvasController::ConnectButtons() {
    AddButtonListener(elements->ForogttenUsernameButton.Get(), Platform::Bind<&LoginCanvasController::HandleForgotten>(this));
    AddButtonListener(elements->BackButton.Get(), Platform::Bind<&LoginCanvasController::HandleBack>(this));
    AddButtonListener(elements->SignInButton.Get(), Platform::Bind<&LoginCanvasController::OnLoginClicked>(this));
    elements->DisplayDetails();
}

void LoginCanvasController::FadeIn() {
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, 0, 1).Play();
}

// Nothing that was typed survives leaving the form, and no way out that has begun: it would close the form when it is next opened.
void LoginCanvasController::Deactivate() {
    AbstractCanvasController::Deactivate();
    AbortAnimations();
    if (elements) elements->ClearUsernameAndPassword();
}

void LoginCanvasController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    if (!elements->loadingBackground->Shown()) return;
    Platform::Transform& spinner = elements->loadingSpinner->Transform;
    spinner.SetLocalRotation(spinner.LocalRotation() *
                             glm::angleAxis(glm::radians(dt * SPINNER_ROTATION_SPEED), Platform::Vector3(0, 0, -1)));
}

// --- Ways out ---

void LoginCanvasController::HandleForgotten() {
    BubbleEventUp(AuthorizationState::MOVE_TO_RECOVERY);
    Deactivate();
}

void LoginCanvasController::HandleBack() {
    RemoveButtonListener(elements->BackButton.Get());  // one way out is enough
    CreateAndRegisterAnimationSequence().Fade(&RootTransform->Owner(), FADE_TIME, 1, 0).Play(Platform::Bind(this, [this] {
        BubbleEventUp(AuthorizationState::MOVE_TO_USER_SELECT);
        Deactivate();
    }));
}

// --- Signing in ---

void LoginCanvasController::OnLoginClicked() {
    if (!Engine::WebConnectivityUtility::Instance().IsOnline) {
        elements->loginErrorText->text = Translated("interface.CONNECTION.NO_CONNECTION");
        return;
    }
    elements->loginErrorText->text.clear();
    elements->SetLoadingActive("interface.LOGIN.SIGNING_IN");
    const auto login = std::make_shared<Engine::SyncUserTask>(elements->Username, elements->Password);
    AddAbortableTask<std::shared_ptr<Engine::User>>(login);
    login->Execute(Platform::Bind<&LoginCanvasController::OnLoggedIn>(this), Platform::Bind<&LoginCanvasController::OnLoginFailed>(this),
                   Platform::Bind(this, [this] { OnLoginFailed({}); }));
}

void LoginCanvasController::OnLoggedIn() {
    Engine::AnalyticsHelper::AnalyticEvent(Events::USER_LOGIN_SUBMITTED, {{Events::USER_LOGIN_SUBMITTED_SUCCESS, "True"}});
    elements->loadingBackground->SetActive(false);
    BubbleEventUp(AuthorizationState::MOVE_TO_USER_SELECT);
}

void LoginCanvasController::OnLoginFailed(const Engine::Data& data) {
    Engine::AnalyticsHelper::AnalyticEvent(Events::USER_LOGIN_SUBMITTED, {{Events::USER_LOGIN_SUBMITTED_SUCCESS, "False"}});
    elements->loginErrorText->text = TextOfFault(data);
    elements->loadingBackground->SetActive(false);
}

}  // namespace Game
