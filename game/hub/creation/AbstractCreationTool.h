#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/hub/creation/Layers.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Shadow.h"

namespace Game {

class PrayerCreationToolController;

struct CreationToolArgs : Engine::Args {
    explicit CreationToolArgs(std::shared_ptr<Layer> existingLayer) : ExistingLayer(std::move(existingLayer)) {}
    std::shared_ptr<Layer> ExistingLayer;  // to go on with; none: a new one
};

// One thing to choose, such as a sticker.
struct SelectionItem {
    Platform::Ref<Platform::Object> ObjTransform;
    bool OverrideBackgroundColor = false, HasBackground = false;
    Platform::Ref<Platform::Image> Image, BackgroundImage;
    Platform::Ref<Platform::Shadow> BackgroundDropShadow;

    Platform::Object& Figure() const { return HasBackground ? BackgroundImage->Owner() : Image->Owner(); }
};

// A group of them, such as a pack of stickers.
struct CreationToolSubCategory {
    std::shared_ptr<Platform::Sprite> SpriteImg;
    Platform::Ref<Platform::Object> ObjTransform;
    Platform::Ref<Platform::Image> BackgroundImage;
    Platform::Ref<Platform::Shadow> BackgroundDropShadow;
    std::vector<std::shared_ptr<SelectionItem>> items;
    std::shared_ptr<SelectionItem> LastSelectedItem;
    int Columns = 1;  // of items
};

struct AddSelectionItemArgs {
    std::shared_ptr<Platform::Sprite> Image;
    Platform::Color ImageColor;
    float ImageScale = 0.95f;  // part of the item that it fills
    bool HasBackground = false;
    std::function<void()> SelectionCallback;
    std::optional<Platform::Color> BackgroundColor;  // none: parchment
    std::string Text;
    bool IsAvailable = true;  // else it is shown with a lock
    bool IsColour = false;    // a spot of paint
};

// Base of the editor's tools. All work on the same screen: a tool that is active fills the two lists at its side, first the categories,
// then what is in them, and holds the layer that the player moves, pinches and turns.
class AbstractCreationTool : public Engine::AbstractCanvasController {
public:
    static constexpr float ITEM_ANIM_ON_TIME = 0.4f, ITEM_ANIM_OFF_TIME = 0.2f;  // seconds
    static constexpr float ITEM_SCALE_SIZE = 1.1f;
    static constexpr float MAX_ITEM_SCALE = 20;                                                                 // of a layer
    static constexpr Platform::Color BACKGROUND_COLOUR = {1, 1, 1, 1}, SELECTED_COLOUR = {1, 0.85f, 0.54f, 1};  // of parchment
    static constexpr float ITEM_SHAPE = 0.75f;

    using Category = std::shared_ptr<CreationToolSubCategory>;

    AbstractCreationTool(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent, false) {}

    virtual ToolTypes ToolType() const = 0;
    virtual bool CreateLayerWhenActivated() const { return true; }
    virtual float MaxLayerScale() const { return MAX_ITEM_SCALE; }
    virtual float MinLayerScale() const { return 0; }
    virtual bool MovesLayer() const { return true; }  // by fingers and wheel

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void ProcessInput(Engine::InputState& input) override;
    // Makes the layer larger or smaller; with Shift it turns.
    void ProcessWheel(float notches);

    std::shared_ptr<Game::Layer> Layer;  // stays after the tool was left: the preview leads back to it

protected:
    static constexpr const char* SCENE = "Prefabs/UI/HUB/PaintCanvasRenderer";  // where paint and photos are filmed

    PrayerCreationToolController& Editor() const;

    // A tap selects it, and tells the tool.
    Category AddCategory(std::shared_ptr<Platform::Sprite> icon, std::function<void()> onChosen = {});
    void AddSelectionItem(const Category& category, AddSelectionItemArgs args);
    void AddColour(const Category& category, Platform::Color colour, std::function<void()> onChosen);
    void SelectCategory(const Category& category);
    void HighlightItem(const std::shared_ptr<SelectionItem>& item);
    void ShowItemsFromTop();

    std::vector<Category> categories;
    bool layerReactivated = false;

private:
    void FindElements();
    void ArrangeItems(int columns);
    void HighlightCategory(const Category& selected);
    void Animate(Platform::Object& figure, bool on, bool instantly = false);
    void ToggleCategoryPanel();
    void ClearPanels();

    // --- Fingers ---
    void ProcessMoveableLayerInput(const Engine::InputState& input);
    void TouchBegan(const Engine::GameTouch& touch);
    void Drag(Platform::Vector2 way);
    void Pinch(Platform::Vector2 first, Platform::Vector2 second);
    void Resize(Platform::Vector3 from, float factor);
    Platform::Vector2 ViewAtLayer() const;

    Platform::Ref<Platform::Object> categoryPanel;
    Platform::Ref<Platform::LayoutGroup> categoryContainer;
    Platform::Ref<Platform::GridGroup> itemsContainer;
    Platform::Ref<Platform::Button> categoryButton;
    Platform::Ref<Platform::Image> categoryButtonImage;
    std::vector<std::shared_ptr<SelectionItem>> selectionItems;
    Category currentCategory;

    std::vector<std::pair<int, Platform::Vector2>> activeTouches;  // two at most, in the order in which they came
    float defaultScaleDistance = 0;
    Platform::Vector3 defaultObjectScale = {1, 1, 1};
    Platform::Vector2 initialPinchDir = {0, 0};
    float basePinchAngle = 0;  // degrees
};

}  // namespace Game
