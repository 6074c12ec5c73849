#pragma once

#include <map>
#include <memory>

#include "game/hub/AbstractMainHUBController.h"
#include "game/hub/creation/AbstractCreationTool.h"
#include "game/hub/creation/Draft.h"
#include "game/hub/creation/PrayerCreationToolControllerArgs.h"
#include "game/hub/creation/PrayerCreator.h"
#include "platform/screen/RawImage.h"

namespace Engine {
class LayerCountWarningController;
}

namespace Game {

class PrayerPreviewController;
class QuitPopupController;

// Where a post is made, layer upon layer. A public one is made of stickers and phrases alone; for oneself there are all tools.
class PrayerCreationToolController : public AbstractMainHUBController {
public:
    static constexpr int MAX_LAYER_COUNT = 20;
    static constexpr float BUTTON_ANIM_ON_TIME = 0.4f, BUTTON_ANIM_OFF_TIME = 0.2f;  // seconds
    static constexpr float SCALE_SIZE = 1.3f;                                        // of the chosen tool's picture
    static constexpr float INACTIVE_BUTTON_ALPHA = 0.4f;
    static constexpr float KEEP_INTERVAL = 1;  // seconds; what was made since is lost when the game is killed
    static constexpr Platform::Color ACTIVE_TOOL_COLOUR = {1, 1, 1, 1}, INACTIVE_TOOL_COLOUR = {0.78f, 0.78f, 0.78f, 1};

    PrayerCreationToolController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void GameUpdate(float dt) override;
    // Where the picture doesn't come along: its maker is asked first, when there is something on it.
    void Leave(std::function<void()> go);

    // --- For its tools ---
    PrayerCreator& Creator() const { return *creator; }
    Platform::RectTransform* UICanvasTransform() const { return UICanvasImg->Owner().Rect(); }
    // On top of the others, made by the active tool. None when there are too many; the player is told.
    template <class T>
    std::shared_ptr<T> CreateLayer() {
        return HasRoom() ? creator->CreateLayer<T>(activeTool->ToolType()) : nullptr;
    }
    std::shared_ptr<Layer> ActiveLayer() const { return creator->Layers.empty() ? nullptr : creator->Layers.back(); }  // the top one
    void DestroyLayer(const std::shared_ptr<Layer>& layer) { creator->DestroyLayer(layer); }

protected:
    std::string ScreenElementName() const override { return "PrayerCreationToolCanvas"; }

private:
    using LayerPointer = std::shared_ptr<Layer>;

    void SetupUI();
    void ActivateUI();
    template <class T>
    void AddTool(ToolTypes type);
    void ShowTutorial(Engine::TaskChain& chain);

    void GoOnWithDraft();
    void StartPost();
    void CreateNewPost();
    void ThrowDraftAway();
    bool HasPicture() const;
    void ShowToolButtons();
    void UndoLayerSelected();
    void PostSelected();

    bool Offers(ToolTypes type) const;
    void SelectTool(ToolTypes type);
    void ActivateTool(ToolTypes type, bool reactivate, const LayerPointer& layer);
    void TakeUp(const LayerPointer& layer);
    void DeactivateCurrentTool();
    void HandlePictureToolFail();
    void BringButtonVisualToFront(ToolTypes type);
    void UpdateButtons();
    bool HasRoom();

    std::shared_ptr<PrayerCreationToolControllerArgs> args;
    bool loading = false;  // a tool is opening: others wait
    std::map<ToolTypes, Platform::Ref<AbstractCreationTool>> creationTools;
    std::map<ToolTypes, Platform::Ref<Platform::Button>> toolButtons;
    std::vector<Platform::Ref<Platform::Object>> postButtons;  // rest while there is nothing on the post
    Platform::Ref<AbstractCreationTool> activeTool;
    Platform::Ref<Platform::Button> selectedButton;
    Platform::Ref<PrayerCreator> creator;
    std::unique_ptr<Draft> draft;  // from the beginning of a post until it is sent or thrown away
    float untilKept = 0;           // seconds
    Platform::Ref<QuitPopupController> question;
    std::function<void()> wayOut;                    // while the question is open
    Platform::Ref<PrayerPreviewController> preview;  // while it is open
    Platform::Ref<Engine::LayerCountWarningController> layerCountWarningController;
    Platform::Ref<Platform::RawImage> UICanvasImg;
};

}  // namespace Game
