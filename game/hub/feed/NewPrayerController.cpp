#include "game/hub/feed/NewPrayerController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "platform/render/Graphics.h"
#include "platform/screen/Button.h"
#include "platform/screen/OpacityGroup.h"

using Engine::NodeUtils::GetNamed;
using Platform::Edge;

namespace Game {

std::shared_ptr<Engine::TaskChain> NewPrayerController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

void NewPrayerController::ActivateUI() {
    const bool isOnline = Engine::WebConnectivityUtility::Instance().IsOnline;
    if (!isOnline && !Engine::Properties::Get().HasWebService()) {  // there will never be anybody else
        GetNamed(RootTransform->Owner(), "PublicButton").SetActive(false);
        Platform::RectTransform& only = *GetNamed(RootTransform->Owner(), "PrivateButton").Rect();
        only.SetSize(only.Size() + Platform::Vector2(2 * only.AnchoredPosition().x, 0));  // in the place of both
        only.SetAnchoredPosition({0, only.AnchoredPosition().y});
        GetNamed(only.Owner(), "Sign").SetActive(false);  // a padlock would look like a locked door
        GetNamed(only.Owner(), "Pencil").SetActive(true);
        GetNamed(only.Owner(), "Text").Get<Engine::LocalisedText>()->SetLocalisedTextID("interface.ACTION_MENU.STICKER_DESCRIPTION");
    }
    SetupButton("PublicButton", PrayerVisibilityType::Public);
    SetupButton("PrivateButton", PrayerVisibilityType::Private);
    ShowWhetherOnline();
}

void NewPrayerController::SetupButton(const std::string& name, PrayerVisibilityType visibility) {
    Platform::Object& button = GetNamed(RootTransform->Owner(), name);
    const Platform::Vector2 size = button.Rect()->Size();
    const float border = Platform::Graphics::Get().ScreenSize().y * BORDER_SIZE_FRACTION;
    const float paper = 0.75f * size.y - border, icon = size.y - (border + paper);
    GetNamed(button, "Text").Rect()->SetInset(Edge::Left, 2 * border + icon, size.x - (3 * border + icon));
    Platform::RectTransform& sign = *GetNamed(button, "ButtonIcon").Rect();
    sign.SetInset(Edge::Left, border, icon);
    sign.SetInset(Edge::Top, -border, icon);
    Platform::RectTransform& sheet = *GetNamed(button, "Paper").Rect();
    sheet.SetInset(Edge::Left, border, size.x - 2 * border);
    sheet.SetInset(Edge::Bottom, border, paper);
    AddButtonListener(button.Get<Platform::Button>(), [this, visibility] {
        BubbleEventUp(VaZuridIVEScreenController::CREATE_POST, std::make_shared<PrayerCreationToolControllerArgs>(visibility));
    });
}

void NewPrayerController::ToOnline() {
    AbstractMainHUBController::ToOnline();
    ShowWhetherOnline();
}
void NewPrayerController::ToOffline() {
    AbstractMainHUBController::ToOffline();
    ShowWhetherOnline();
}

// What everybody is to see waits for a connection.
void NewPrayerController::ShowWhetherOnline() {
    if (!RootTransform) return;
    Platform::Object& button = GetNamed(RootTransform->Owner(), "PublicButton");
    const bool online = Engine::WebConnectivityUtility::Instance().IsOnline;
    button.Get<Platform::Button>()->interactable = online;
    button.Get<Platform::OpacityGroup>()->alpha = online ? 1 : 0.5f;
}

}  // namespace Game
