#include "game/hub/creation/PrayerCreationToolController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "engine/services/devices/PlatformCamera.h"
#include "engine/ui/dialogs/DisplayMessageController.h"
#include "engine/ui/dialogs/LayerCountWarningController.h"
#include "engine/ui/tween/Animations.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/hub/creation/HUBPostCreationTutorialCanvasController.h"
#include "game/hub/creation/PaintTool.h"
#include "game/hub/creation/PictureTool.h"
#include "game/hub/creation/PrayerPreviewController.h"
#include "game/hub/creation/StickersTool.h"
#include "game/hub/creation/TextTool.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "game/ui/QuitPopupController.h"
#include "platform/screen/AspectRatio.h"
#include "platform/screen/PointerDispatcher.h"

using Engine::NodeUtils::GetNamed;

namespace Game {

// --- In and out ---

std::shared_ptr<Engine::TaskChain> PrayerCreationToolController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractMainHUBController::GetInitialisationTasks(std::move(initData));
    creator = &CreateController<PrayerCreator>();
    layerCountWarningController = &CreateController<Engine::LayerCountWarningController>();
    chain->AddFunctionCallTask([this] { SetupUI(); });
    AddTool<StickersTool>(ToolTypes::Stickers);
    AddTool<PaintTool>(ToolTypes::Paint);
    AddTool<TextTool>(ToolTypes::Text);
    AddTool<PictureTool>(ToolTypes::Picture);
    dynamic_cast<PictureTool&>(*creationTools[ToolTypes::Picture]).OnCameraFail +=
        Platform::Bind<&PrayerCreationToolController::HandlePictureToolFail>(this);
    for (const auto& [type, tool] : creationTools) chain->AddTaskDelegate([tool = tool] { return tool->GetInitialisationTasks(); });
    chain->Add(creator->GetInitialisationTasks());
    chain->Add(layerCountWarningController->GetInitialisationTasks());
    question = &CreateController<QuitPopupController>();
    const auto leave = [this] {
        ThrowDraftAway();
        std::exchange(wayOut, nullptr)();
    };
    chain->Add(question->GetInitialisationTasks(std::make_shared<QuitPopupArgs>(
        leave, [] {}, "interface.HUB.THROW_AWAY", "interface.HUB.THROW_AWAY_DESCRIPTION")));
    return chain;
}

template <class T>
void PrayerCreationToolController::AddTool(ToolTypes type) {
    creationTools[type] = &CreateController<T>();
}

void PrayerCreationToolController::SetupUI() {
    Platform::Object& root = RootTransform->Owner();
    for (const char* name : {"Post", "Undo", "Delete"}) postButtons.emplace_back(&GetNamed(root, name));
    UICanvasImg = GetNamed(root, "ImageCanvas").Get<Platform::RawImage>();
    UICanvasImg->Owner().Parent()->Get<Platform::AspectRatio>()->SetRatio(GameConfig::VaZuridIVEValues.CreationsAspectRatio);
    for (const auto& [type, name] : {std::pair(ToolTypes::Stickers, "StickersButton"),
                                     {ToolTypes::Paint, "PaintButton"},
                                     {ToolTypes::Text, "TextButton"},
                                     {ToolTypes::Picture, "PictureButton"}})
        toolButtons[type] = GetNamed(root, name).Get<Platform::Button>();
    UICanvasImg->Owner().Get<Platform::PointerDispatcher>()->Add(Platform::PointerEvent::Kind::Scroll,
                                                                 Platform::Bind(this, [this](const Platform::PointerEvent& event) {
                                                                     if (activeTool && activeTool->IsActive)
                                                                         activeTool->ProcessWheel(event.Movement.y);
                                                                 }));
}

// What the picture answers stands above it.
static void ShowQuestion(Platform::Object& editor, const std::string& question) {
    constexpr float ABOVE_PICTURE = 24, WITH_QUESTION = 128;
    Platform::Object& words = GetNamed(editor, "Question");
    words.SetActive(!question.empty());
    words.Get<Platform::Text>()->text = question;
    Platform::RectTransform& picture = *GetNamed(editor, "Picture").Rect();
    picture.SetOffsets(picture.OffsetMin(), {picture.OffsetMax().x, question.empty() ? -ABOVE_PICTURE : -WITH_QUESTION});
}

std::shared_ptr<Engine::TaskChain> PrayerCreationToolController::GetActivationTasks(Engine::Data activationData) {
    args = activationData.Shared<PrayerCreationToolControllerArgs>();
    if (!args) throw std::bad_cast();
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        ShowQuestion(RootTransform->Owner(), args->InspirationID);
        RootTransform->Owner().SetActive(true);  // it is measured now
    });
    chain->AddTaskDelegate(
        [this] { return creator->GetActivationTasks(std::make_shared<PrayerCreatorArgs>(UICanvasTransform()->WorldRect().Size().x)); });
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    ShowTutorial(*chain);
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    return chain;
}

void PrayerCreationToolController::ShowTutorial(Engine::TaskChain& chain) {
    bool& told = AsGameManager(gameManager).Profile().TutorialData.MyHubPostCreationTutorialComplete;
    if (told) return;
    auto& tutorial = CreateController<HUBPostCreationTutorialCanvasController>();
    tutorial.Deactivated += Platform::Bind(this, [&told] { told = true; });
    chain.Add(tutorial.GetInitialiseAndActivateTasks());
}

void PrayerCreationToolController::ActivateUI() {
    AsGameManager(gameManager).CheckWebcamPermission({}, false);  // who has said no is asked again
    UICanvasImg->Texture = creator->CanvasRT();
    for (const auto& [type, button] : toolButtons)
        AddButtonListener(button.Get(), Platform::Bind(this, [this, type = type] { SelectTool(type); }));
    Platform::Object& root = RootTransform->Owner();
    AddButtonListener(root, "UndoLayerButton", Platform::Bind<&PrayerCreationToolController::UndoLayerSelected>(this));
    AddButtonListener(root, "DeleteButton", Platform::Bind(this, [this] { Leave([this] { CreateNewPost(); }); }));
    AddButtonListener(root, "PostButton", Platform::Bind<&PrayerCreationToolController::PostSelected>(this));
    ShowToolButtons();
    draft = std::make_unique<Draft>(gameManager.User->Descriptor, args->VisibilityType);
    draft->PutOn(*creator) ? GoOnWithDraft() : StartPost();
}

void PrayerCreationToolController::GoOnWithDraft() {
    const auto takeUp = Platform::Bind(this, [this] {
        if (const LayerPointer layer = ActiveLayer()) TakeUp(layer);
    });
    const auto load = std::make_shared<Engine::LoadAssetsTask>(creator->GetRequiredAssets());
    load->OnResult += Platform::Bind(this, [this](const Engine::AssetMap& assets) { creator->LoadLayers(assets); });
    load->Execute(Engine::ITask::Done(takeUp), takeUp);
}

void PrayerCreationToolController::Deactivate() {
    if (!IsActive) return;
    draft.reset();
    DeactivateCurrentTool();
    if (creator->IsActive) creator->Deactivate();
    AbstractMainHUBController::Deactivate();
}

// --- The post ---

void PrayerCreationToolController::StartPost() {
    SelectTool(Offers(ToolTypes::Paint) ? ToolTypes::Paint : ToolTypes::Stickers);
    UpdateButtons();
}

void PrayerCreationToolController::CreateNewPost() {
    DeactivateCurrentTool();
    creator->DestroyLayers();
    ThrowDraftAway();
    draft = std::make_unique<Draft>(gameManager.User->Descriptor, args->VisibilityType);
    ShowToolButtons();
    StartPost();
}

void PrayerCreationToolController::ThrowDraftAway() {
    if (const auto old = std::exchange(draft, nullptr)) old->ThrowAway();
}

void PrayerCreationToolController::Leave(std::function<void()> go) {
    if (!HasPicture()) return go();
    wayOut = std::move(go);
    question->Activate();
}

void PrayerCreationToolController::ShowToolButtons() {
    for (const auto& [type, button] : toolButtons) button->Owner().SetActive(Offers(type));
}

bool PrayerCreationToolController::Offers(ToolTypes type) const {
    if (type == ToolTypes::Stickers) return true;
    if (args->VisibilityType != PrayerVisibilityType::Private) return false;
    const Engine::PlatformCamera& camera = AsGameManager(gameManager).PlatformCamera->Camera;
    return type != ToolTypes::Picture || (camera.CheckWebcamPermissionFast() && camera.CurrentCameraIsValid());
}

// Layers that nothing is on go together with the one below them.
void PrayerCreationToolController::UndoLayerSelected() {
    while (const LayerPointer top = ActiveLayer()) {
        DestroyLayer(top);
        if (top->LayerModified) break;
    }
    if (const LayerPointer layer = ActiveLayer()) return TakeUp(layer);
    CreateNewPost();
}

void PrayerCreationToolController::PostSelected() {
    if (preview || !draft) return;  // it is on its way
    GameManager& game = AsGameManager(gameManager);
    if (args->AddXPReward) game.QuestManager->CompleteCurrentQuest(args->QuestID);
    const auto post = std::make_shared<PrayerDef>();
    post->SetVisibility(args->VisibilityType);
    post->SetInspirationID(args->InspirationID);
    post->SetPropmtID(args->PromptID);
    post->SetCreator(game.User->ID(), game.User->DisplayName(), game.User->ProfilePictureID);
    Platform::JsonNode layers = Platform::JsonNode::Array();
    if (args->VisibilityType == PrayerVisibilityType::Public) creator->SerialiseLayers(layers);
    post->SetPrayerImageData("", layers, creator->CanvasRT());
    if (const auto before = std::exchange(draft->Previewed, post)) {
        post->Text = before->Text;
        post->Audio.AudioClip = before->Audio.AudioClip;
    }

    const LayerPointer layer = activeTool ? activeTool->Layer : nullptr;
    const ToolTypes tool = activeTool ? activeTool->ToolType() : ToolTypes::Stickers;
    if (activeTool) activeTool->Deactivate();
    preview = &CreateController<PrayerPreviewController>();
    preview->OnCancel += Platform::Bind(this, [this, tool, layer] {
        const auto& layers = creator->Layers;
        ActivateTool(tool, true, std::ranges::find(layers, layer) == layers.end() ? nullptr : layer);
    });
    preview->OnPosted += Platform::Bind<&PrayerCreationToolController::ThrowDraftAway>(this);
    preview->GetInitialiseAndActivateTasks({}, post)->Execute();
}

bool PrayerCreationToolController::HasRoom() {
    if (creator->Layers.size() < MAX_LAYER_COUNT) return true;
    layerCountWarningController->Activate();
    return false;
}

// --- Tools ---

void PrayerCreationToolController::SelectTool(ToolTypes type) {
    if (loading) return;
    ActivateTool(type, false, nullptr);
    BringButtonVisualToFront(type);
}

void PrayerCreationToolController::ActivateTool(ToolTypes type, bool reactivate, const LayerPointer& layer) {
    const Platform::Ref<AbstractCreationTool> next = creationTools.at(type);
    if (loading || (activeTool == next && !reactivate)) return;
    if (activeTool && activeTool->IsActive) activeTool->Deactivate();
    activeTool = next;
    loading = true;
    const auto done = Platform::Bind(this, [this] { loading = false; });  // also when it could not open
    next->GetActivationTasks(std::make_shared<CreationToolArgs>(layer))->Execute(done, done, done);
}

void PrayerCreationToolController::TakeUp(const LayerPointer& layer) {
    ActivateTool(layer->ToolType, true, layer);
    BringButtonVisualToFront(layer->ToolType);
}

// The photo's layer goes with its tool, since nothing is on it.
void PrayerCreationToolController::HandlePictureToolFail() {
    SelectTool(ToolTypes::Paint);
    const auto text = [](const char* id) { return Engine::LocalisationLookupQuery("WebcamDisallowedMessage", id); };
    CreateController<Engine::DisplayMessageController>()
        .GetInitialiseAndActivateTasks(
            std::make_shared<Engine::DisplayMessageArgs>(text("TopMessage"), text("BottomMessage"), text("ButtonLabel")))
        ->Execute();
}

void PrayerCreationToolController::DeactivateCurrentTool() {
    if (activeTool && activeTool->IsActive) activeTool->Deactivate();
    activeTool = nullptr;
}

void PrayerCreationToolController::BringButtonVisualToFront(ToolTypes type) {
    const auto picture = [](const Platform::Ref<Platform::Button>& button) { return &GetNamed(button->Owner(), "Image"); };
    const auto scale = [this](Platform::Object* what, float from, float to, float seconds, Engine::EasingFunction ease) {
        AbortAnimationsOnElement(*what);
        RegisterAnimation(
            std::make_shared<Engine::ScaleAnimation>(what, seconds, Platform::Vector3(from), Platform::Vector3(to), std::move(ease)))
            ->Play();
    };
    const auto chosen = toolButtons.at(type), before = std::exchange(selectedButton, chosen);
    if (before) scale(picture(before), SCALE_SIZE, 1, BUTTON_ANIM_OFF_TIME, {});
    for (const auto& [other, button] : toolButtons)
        picture(button)->Get<Platform::Image>()->color = button == chosen ? ACTIVE_TOOL_COLOUR : INACTIVE_TOOL_COLOUR;
    scale(picture(chosen), 1, SCALE_SIZE, before ? BUTTON_ANIM_ON_TIME : 0, Engine::Ease::BoingTo);
}

void PrayerCreationToolController::GameUpdate(float dt) {
    AbstractMainHUBController::GameUpdate(dt);
    UpdateButtons();
    if ((untilKept -= dt) > 0) return;
    untilKept = KEEP_INTERVAL;
    if (draft && HasPicture()) draft->Keep(*creator);
}

bool PrayerCreationToolController::HasPicture() const {
    return !creator->Layers.empty() && creator->Layers.front()->LayerModified;
}

void PrayerCreationToolController::UpdateButtons() {
    const auto enable = [](Platform::Object& element, bool on) {
        auto& group = *element.Get<Platform::OpacityGroup>();
        group.alpha = on ? 1 : INACTIVE_BUTTON_ALPHA;
        group.interactable = on;
    };
    for (const auto& group : postButtons) enable(*group, HasPicture());
    for (const auto& [type, button] : toolButtons) enable(button->Owner(), creator->Layers.size() < MAX_LAYER_COUNT);
}

}  // namespace Game
