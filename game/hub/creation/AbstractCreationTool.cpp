#include "game/hub/creation/AbstractCreationTool.h"

#include <algorithm>
#include <cmath>

#include "engine/framework/utils/MathUtils.h"
#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/layout/LayoutGroupExtensions.h"
#include "engine/ui/tween/Animations.h"
#include "game/hub/creation/PrayerCreationToolController.h"
#include "platform/screen/ScrollView.h"

using Engine::MathUtils::AngleWrap;
using Engine::NodeUtils::GetNamed;
using Platform::Vector2;
using Platform::Vector3;

namespace Game {
namespace {

const Engine::AssetID CATEGORY_ITEM = "Prefabs/UI/HUB/CategoryItem", SELECTION_ITEM = "Prefabs/UI/HUB/SelectionItem",
                      COLOUR_ITEM = "Prefabs/UI/HUB/ColourItem";
const Engine::SpriteAssetID SWATCH("Textures/UI/HUB/Paint/DefaultBrush");
constexpr Platform::Color INK = {0.26f, 0.19f, 0.17f, 1};

float Largest(Vector3 scale) {
    return std::max({std::abs(scale.x), std::abs(scale.y), std::abs(scale.z)});
}

}  // namespace

PrayerCreationToolController& AbstractCreationTool::Editor() const {
    return dynamic_cast<PrayerCreationToolController&>(*Parent);
}

std::shared_ptr<Engine::TaskChain> AbstractCreationTool::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({CATEGORY_ITEM, SELECTION_ITEM, COLOUR_ITEM, SWATCH}));
    chain->AddFunctionCallTask([this] { FindElements(); });
    return chain;
}

void AbstractCreationTool::FindElements() {
    SetRootElement(Editor().RootTransform.Get());
    Platform::Object& root = RootTransform->Owner();
    categoryPanel = &GetNamed(root, "CategoryPanel");
    categoryContainer = GetNamed(*categoryPanel, "Items").Get<Platform::LayoutGroup>();
    itemsContainer = GetNamed(GetNamed(root, "ItemsPanel"), "Items").Get<Platform::GridGroup>();
    categoryButton = GetNamed(root, "CategoryButton").Get<Platform::Button>();
    categoryButtonImage = GetNamed(categoryButton->Owner(), "Image").Get<Platform::Image>();
}

std::shared_ptr<Engine::TaskChain> AbstractCreationTool::GetActivationTasks(Engine::Data activationData) {
    Layer = activationData.As<CreationToolArgs>().ExistingLayer;
    layerReactivated = Layer != nullptr;
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask(
        [this] { AddButtonListener(categoryButton.Get(), Platform::Bind<&AbstractCreationTool::ToggleCategoryPanel>(this)); });
    return chain;
}

void AbstractCreationTool::Deactivate() {
    if (!IsActive) return;
    ClearPanels();
    activeTouches.clear();
    if (Layer && !Layer->LayerModified) Editor().DestroyLayer(Layer);
    AbstractCanvasController::Deactivate();
}

// As wide as what is on it.
void AbstractCreationTool::ToggleCategoryPanel() {
    constexpr float RIM = 40;  // both sides
    Platform::RectTransform& panel = *categoryPanel->Rect();
    const float room = RootTransform->Size().x + panel.AnchoredPosition().x;
    panel.SetSize({std::min(categoryContainer->Preferred(0) + RIM, room), panel.Size().y});
    categoryPanel->SetActive(!categoryPanel->Active());
}

void AbstractCreationTool::ClearPanels() {
    AbortAnimations();
    for (const auto& category : std::exchange(categories, {}))
        if (category->ObjTransform) category->ObjTransform->Destroy();
    for (const auto& item : std::exchange(selectionItems, {}))
        if (item->ObjTransform) item->ObjTransform->Destroy();
    currentCategory = nullptr;
    categoryPanel->SetActive(false);
    ShowItemsFromTop();
}

// --- The two lists ---

void AbstractCreationTool::ShowItemsFromTop() {
    auto& list = *itemsContainer->Owner().GetAbove<Platform::ScrollView>();
    list.Velocity = {0, 0};
    list.SetPosition(1, 1);
}

AbstractCreationTool::Category AbstractCreationTool::AddCategory(std::shared_ptr<Platform::Sprite> icon, std::function<void()> onChosen) {
    auto category = std::make_shared<CreationToolSubCategory>();
    Platform::Object& element = InstantiateObject(CATEGORY_ITEM);
    category->SpriteImg = icon;
    category->ObjTransform = &element;
    category->BackgroundImage = GetNamed(element, "Background").Get<Platform::Image>();
    category->BackgroundDropShadow = category->BackgroundImage->Owner().Get<Platform::Shadow>();
    GetNamed(element, "Image").Get<Platform::Image>()->Sprite = std::move(icon);
    Engine::LayoutGroupExtensions::AddChildElement(*categoryContainer, element, ITEM_SHAPE, false);
    GetNamed(element, "Button").Get<Platform::Button>()->Clicked += Platform::Bind(this, [this, weak = std::weak_ptr(category), onChosen] {
        if (const Category chosen = weak.lock()) SelectCategory(chosen);
        if (onChosen) onChosen();
    });
    categories.push_back(category);
    return category;
}

void AbstractCreationTool::AddSelectionItem(const Category& category, AddSelectionItemArgs args) {
    auto item = std::make_shared<SelectionItem>();
    Platform::Object& element = InstantiateObject(args.IsColour ? COLOUR_ITEM : SELECTION_ITEM);
    item->ObjTransform = &element;
    item->HasBackground = args.HasBackground;
    item->OverrideBackgroundColor = args.BackgroundColor.has_value();
    item->BackgroundImage = GetNamed(element, "Background").Get<Platform::Image>();
    item->BackgroundDropShadow = item->BackgroundImage->Owner().Get<Platform::Shadow>();
    item->Image = GetNamed(element, "Image").Get<Platform::Image>();

    item->BackgroundDropShadow->SetEnabled(args.HasBackground);
    item->BackgroundImage->color = args.BackgroundColor.value_or(BACKGROUND_COLOUR);
    if (!args.HasBackground) {
        item->BackgroundImage->Sprite = nullptr;
        item->BackgroundImage->color = {1, 1, 1, 0};
    }
    item->Image->Sprite = args.Image;
    item->Image->color = args.ImageColor;
    const float half = std::clamp(args.ImageScale * 0.5f, 0.0f, 0.5f);
    item->Image->Owner().Rect()->SetAnchors({0.5f - half, 0.5f - half}, {0.5f + half, 0.5f + half});
    auto& label = *GetNamed(element, "Label").Get<Platform::Text>();
    label.text = args.Text;
    if (!args.BackgroundColor) label.color = INK;
    label.Owner().SetActive(!args.Text.empty() && args.IsAvailable);

    auto& button = *element.GetBelow<Platform::Button>();
    if (args.IsAvailable) {
        button.Clicked += Platform::Bind(this, [this, weak = std::weak_ptr(item), choose = std::move(args.SelectionCallback)] {
            const auto chosen = weak.lock();
            if (!chosen) return;
            HighlightItem(chosen);
            if (choose) choose();
        });
    } else {
        button.Owner().SetActive(false);
        item->Image->color.A = 0.5f;
        GetNamed(element, "LockImage").SetActive(true);
    }
    element.SetParent(&itemsContainer->Owner(), Platform::KeepPose::Local);
    selectionItems.push_back(item);
    category->items.push_back(item);
}

void AbstractCreationTool::AddColour(const Category& category, Platform::Color colour, std::function<void()> onChosen) {
    AddSelectionItemArgs item;
    item.Image = GetLoadedObject<Platform::Sprite>(SWATCH);
    item.ImageColor = colour;
    item.HasBackground = item.IsColour = true;
    item.SelectionCallback = std::move(onChosen);
    AddSelectionItem(category, std::move(item));
    category->Columns = 2;
}

void AbstractCreationTool::SelectCategory(const Category& category) {
    currentCategory = category;
    for (const auto& item : selectionItems) item->ObjTransform->SetActive(false);
    for (const auto& item : category->items) {
        item->ObjTransform->SetActive(true);
        Animate(item->Figure(), false, true);  // another brush may have another colour since
    }
    ArrangeItems(category->Columns);
    categoryPanel->SetActive(false);
    categoryButtonImage->Sprite = category->SpriteImg;
    categoryButtonImage->color = Platform::Color();
    HighlightCategory(category);
    if (!category->items.empty()) HighlightItem(category->LastSelectedItem ? category->LastSelectedItem : category->items.front());
}

// Several columns are of squares.
void AbstractCreationTool::ArrangeItems(int columns) {
    const float room = itemsContainer->Owner().Rect()->Size().x - static_cast<float>(itemsContainer->padding.Both(0));
    const float width = (room - itemsContainer->spacing.x * static_cast<float>(columns - 1)) / static_cast<float>(columns);
    itemsContainer->columns = columns;
    itemsContainer->cellSize = {width, columns == 1 ? width * ITEM_SHAPE : width};
}

void AbstractCreationTool::HighlightCategory(const Category& selected) {
    for (const Category& category : categories) {
        category->BackgroundDropShadow->SetEnabled(category != selected);
        category->BackgroundImage->color = category == selected ? SELECTED_COLOUR : BACKGROUND_COLOUR;
    }
}

void AbstractCreationTool::HighlightItem(const std::shared_ptr<SelectionItem>& item) {
    const auto last = currentCategory->LastSelectedItem;
    if (last) Animate(last->Figure(), false);
    for (const auto& other : selectionItems) {
        if (!other->HasBackground) continue;
        other->BackgroundDropShadow->SetEnabled(other != item);
        if (!other->OverrideBackgroundColor) other->BackgroundImage->color = other == item ? SELECTED_COLOUR : BACKGROUND_COLOUR;
    }
    Animate(item->Figure(), true, !last);
    currentCategory->LastSelectedItem = item;
}

void AbstractCreationTool::Animate(Platform::Object& figure, bool on, bool instantly) {
    const Vector3 small = {1, 1, 1}, large = Vector3(ITEM_SCALE_SIZE);
    AbortAnimationsOnElement(figure);
    figure.Transform.SetLocalScale(on ? large : small);
    if (instantly) return;
    const auto ease = on ? Engine::EasingFunction(Engine::Ease::BoingTo) : Engine::EasingFunction();
    RegisterAnimation(std::make_shared<Engine::ScaleAnimation>(&figure, on ? ITEM_ANIM_ON_TIME : ITEM_ANIM_OFF_TIME, on ? small : large,
                                                               on ? large : small, ease))
        ->Play();
}

// --- One finger moves the layer, two pinch and turn it ---

void AbstractCreationTool::ProcessInput(Engine::InputState& input) {
    AbstractCanvasController::ProcessInput(input);
    if (MovesLayer()) ProcessMoveableLayerInput(input);
}

void AbstractCreationTool::ProcessMoveableLayerInput(const Engine::InputState& input) {
    using State = Engine::GameTouchState;
    if (!Layer || !Layer->LayerObject) return;
    for (int i = 0; i < input.GameTouches.Count(); ++i) {
        const Engine::GameTouch& touch = input.GameTouches[i];
        if (touch.TouchState == State::Began) {
            TouchBegan(touch);
            continue;
        }
        const auto known = std::ranges::find(activeTouches, touch.FingerID, &std::pair<int, Vector2>::first);
        if (known == activeTouches.end()) continue;
        if (!touch.IsDown()) {
            activeTouches.erase(known);
            continue;
        }
        if (activeTouches.size() == 1)
            Drag(touch.TouchPosition - known->second);
        else if (known == activeTouches.begin())
            Pinch(touch.TouchPosition, activeTouches[1].second);
        known->second = touch.TouchPosition;
    }
}

void AbstractCreationTool::TouchBegan(const Engine::GameTouch& touch) {
    if (touch.Handled || activeTouches.size() > 1) return;
    if (!Engine::NodeUtils::ContainsPoint(*Editor().UICanvasTransform(), touch.TouchPosition)) return;
    activeTouches.emplace_back(touch.FingerID, touch.TouchPosition);
    if (activeTouches.size() < 2) return;
    const Vector2 between = activeTouches[1].second - activeTouches[0].second;
    defaultScaleDistance = glm::length(between);
    initialPinchDir = defaultScaleDistance > 0 ? between / defaultScaleDistance : Vector2(0);
    defaultObjectScale = Layer->LayerObject->Transform.LocalScale();
    basePinchAngle = Layer->LayerObject->Transform.LocalEuler().z;
}

// Width and height of what the canvas shows at the layer's distance.
Vector2 AbstractCreationTool::ViewAtLayer() const {
    const Platform::Camera& camera = *Editor().Creator().CanvasCamera;
    return Engine::NodeUtils::CalculateViewableDims(
        camera, std::abs(Layer->LayerObject->Transform.Position().z - camera.Owner().Transform.Position().z));
}

void AbstractCreationTool::Drag(Vector2 way) {
    Platform::Transform& place = Layer->LayerObject->Transform;
    place.SetPosition(place.Position() + Vector3(ViewAtLayer() * way / Editor().UICanvasTransform()->WorldRect().Size(), 0));
}

void AbstractCreationTool::Pinch(Vector2 first, Vector2 second) {
    const Vector2 between = second - first;
    const float distance = glm::length(between);
    if (distance == 0 || defaultScaleDistance == 0) return;
    Platform::Transform& place = Layer->LayerObject->Transform;
    Resize(defaultObjectScale, distance / defaultScaleDistance);

    const Vector2 within =
        glm::clamp(Engine::NodeUtils::FractionWithin(*Editor().UICanvasTransform(), (first + second) * 0.5f), Vector2(0), Vector2(1));
    const Vector3 camera = Editor().Creator().CanvasCamera->Owner().Transform.Position(), position = place.Position();
    const Vector3 target = {Vector2(camera) + (within - 0.5f) * ViewAtLayer(), position.z};
    place.SetPosition(glm::mix(position, target, 0.2f));

    const Vector2 direction = between / distance;
    const float turned =
        glm::degrees(std::atan2(initialPinchDir.x * direction.y - initialPinchDir.y * direction.x, glm::dot(initialPinchDir, direction)));
    place.SetLocalEuler({0, 0, AngleWrap(basePinchAngle + turned)});
}

void AbstractCreationTool::Resize(Vector3 from, float factor) {
    const float largest = Largest(from);
    if (largest == 0) return;
    Layer->LayerObject->Transform.SetLocalScale(from * std::max(std::min(factor, MaxLayerScale() / largest), MinLayerScale() / largest));
}

void AbstractCreationTool::ProcessWheel(float notches) {
    constexpr float GROWTH = 1.1f, TURN = 10;  // a notch; degrees
    if (!MovesLayer() || !Layer || !Layer->LayerObject) return;
    Platform::Transform& place = Layer->LayerObject->Transform;
    if (Platform::Input::Get().Held("Shift"))
        place.SetLocalEuler({0, 0, AngleWrap(place.LocalEuler().z + TURN * notches)});
    else
        Resize(place.LocalScale(), std::pow(GROWTH, notches));
}

}  // namespace Game
