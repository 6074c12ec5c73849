/*
 * Shows notices in a stack that slide to their places and fade by themselves. AddNotification
 * creates a controller, activates it and, when that is done, adds it to the list of the base
 * class. Update renumbers the list in each frame, and every controller then moves towards the
 * place of its index.
 */
#include "game/manager/DebugNotifications.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

namespace Game {

using Engine::GenericPopupInitArgs;
using Platform::Vector2;

namespace {

constexpr float APPROACH = 0.1f;  // of the way that is left, in each frame
// The alpha only comes nearer to 0 and does not reach it, so this counts as gone.
constexpr float FADED = 0.05f;

}  // namespace

// --- PopupNotificationController ---

REGISTER_COMPONENT(PopupNotificationElements)

void PopupNotificationController::SetupUI() {
    panel = elements->popupNotification->Owner().Rect();
    // Both anchors lie in the lower left corner, so the offsets are measured from there.
    panel->SetAnchors({0, 0}, {0, 0});
    elements->text->text = args->Title;
    // Starts invisible; GameLateUpdate fades it in.
    RootTransform->Owner().Get<Platform::OpacityGroup>()->alpha = 0;
}

std::shared_ptr<Engine::TaskChain> PopupNotificationController::GetActivationTasks(Engine::Data activationData) {
    popupIndex = activationData.As<PopupNotificationActivateArgs>().PopupIndex;
    // 1 puts the panel in its place at once, so it does not slide in from elsewhere.
    UpdatePosition(1);
    return Screen::GetActivationTasks();
}

void PopupNotificationController::ActivateUI() {
    AddButtonListener(elements->popupNotification, [this] { OpenDetails(); });
}

void PopupNotificationController::UpdatePosition(float lerpVal) {
    const float screen = Platform::Graphics::Get().ScreenSize().y;
    const Vector2 size = screen * CANVAS_HEIGHT_FRACTION * Vector2(CANVAS_WIDTH_RATIO, 1);
    const float gap = screen * CANVAS_GAP_FRACTION;
    // On a screen 1000 high the size is 300 by 100 and the gap 15: index 0 lies at (15, 15), index
    // 1 at (15, 130).
    const Vector2 corner(gap, gap + (size.y + gap) * static_cast<float>(popupIndex));
    panel->SetOffsets(glm::mix(panel->OffsetMin(), corner, lerpVal), glm::mix(panel->OffsetMax(), corner + size, lerpVal));
}

void PopupNotificationController::OpenDetails() {
    // A second tap opens no second popup while the first exists.
    if (details) return;
    details = &CreateController<Engine::GenericPopupController>();
    details->GetInitialiseAndActivateTasks(args)->Execute();
}

void PopupNotificationController::GameLateUpdate(float dt) {
    AbstractCanvasController::GameLateUpdate(dt);
    // While the details are open the time is held at the limit, which still counts as shown; once
    // they close, the notice begins to fade.
    if (details && details->IsActive)
        timer = POPUP_DURATION;
    else
        timer += dt;
    UpdatePosition(APPROACH);
    float& alpha = RootTransform->Owner().Get<Platform::OpacityGroup>()->alpha;
    alpha = Platform::Maths::Lerp(alpha, timer <= POPUP_DURATION ? 1 : 0, APPROACH);
    // From full alpha, 0.9 to the power of 29 is the first below 0.05, so fading takes about 29
    // frames.
    if (timer > POPUP_DURATION && alpha < FADED) Destroy();
}

// --- DebugNotifications ---

DebugNotifications::DebugNotifications(Engine::AbstractGameManager& gameManager) : gameManager(gameManager) {
    gameManager.GameLateUpdate += Platform::Bind<&DebugNotifications::Update>(this);
}

void DebugNotifications::AddNotification(const std::string& title, const std::string& error) {
    const std::vector<GenericPopupInitArgs::Option> options = {{"Okay", {0, 1, 0, 1}, {}}};
    auto& notice = Engine::AbstractController::CreateController<PopupNotificationController>(gameManager, nullptr);
    // The index is the present length of the list, which puts the notice on top; Update corrects
    // it later.
    notice
        .GetInitialiseAndActivateTasks(std::make_shared<GenericPopupInitArgs>(title, error, options),
                                       std::make_shared<PopupNotificationActivateArgs>(static_cast<int>(notifications.size())))
        ->Execute(Platform::Bind(this, [this, &notice] { Engine::DebugNotifications::AddNotification(notice); }));
}

void DebugNotifications::Update(float dt) {
    int index = 0;
    for (const auto& notice : notifications)
        if (notice) dynamic_cast<PopupNotificationController&>(*notice).SetIndex(index++);
    Engine::DebugNotifications::Update(dt);
}

}  // namespace Game
