#include "game/hub/creation/PaintTool.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/framework/world/SceneHelpers.h"
#include "game/hub/creation/PrayerCreationToolController.h"
#include "platform/scene/SceneFile.h"

using Platform::Vector2;
using Platform::Vector3;

namespace Game {

using PaintToolDescriptors::GetPaintToolDescriptors;

namespace {

Engine::SpriteAssetID Icon(const std::string& name) {
    return Engine::SpriteAssetID("Textures/UI/ui_icons", name);
}

constexpr int COLOURS[][3] = {{0, 0, 0},       {11, 46, 130},   {178, 99, 69},   {102, 62, 37},  {111, 0, 66},    {0, 106, 58},
                              {202, 1, 45},    {204, 217, 5},   {255, 87, 22},   {1, 135, 74},   {175, 166, 149}, {204, 157, 203},
                              {79, 176, 209},  {128, 195, 28},  {211, 227, 56},  {223, 84, 167}, {145, 54, 150},  {108, 189, 69},
                              {10, 5, 69},     {255, 54, 0},    {252, 186, 100}, {247, 67, 112}, {78, 59, 87},    {143, 0, 28},
                              {250, 109, 115}, {200, 123, 105}, {180, 133, 65},  {1, 65, 92},    {253, 252, 206}, {255, 194, 17}};

Platform::Color IntRgbToColor(const int (&rgb)[3]) {
    return {static_cast<float>(rgb[0]) / 255, static_cast<float>(rgb[1]) / 255, static_cast<float>(rgb[2]) / 255, 1};
}

}  // namespace

Engine::SpriteAssetID PaintToolDescriptors::GetBrushSizeSpriteAssetID(const std::string& brushSize, const std::string& brushType) {
    return Icon("ui_" + brushType + "_brush_size_" + brushSize);
}

const std::vector<PaintToolDescriptor>& PaintToolDescriptors::GetPaintToolDescriptors() {
    static const std::vector<PaintToolDescriptor> TOOLS = {{GetBrushSizeSpriteAssetID("m", "circle"), SIZE_M, 1, "circle"},
                                                           {GetBrushSizeSpriteAssetID("xl", "circle"), SIZE_XL, 1, "circle"},
                                                           {GetBrushSizeSpriteAssetID("m", "square"), SIZE_M, 1, "square"},
                                                           {GetBrushSizeSpriteAssetID("xl", "square"), SIZE_XL, 1, "square"},
                                                           {GetBrushSizeSpriteAssetID("m", "para"), SIZE_M, 1, "diamond"},
                                                           {GetBrushSizeSpriteAssetID("xl", "para"), SIZE_XL, 1, "diamond"},
                                                           {Icon("ui_spray"), SIZE_M, 1, nullptr, false, true},
                                                           {Icon("ui_fill"), SIZE_M, 1, nullptr, true},
                                                           {Icon("ui_erase"), SIZE_M, 0, "circle"}};
    return TOOLS;
}

std::shared_ptr<Engine::TaskChain> PaintTool::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCreationTool::GetInitialisationTasks(std::move(initData));
    std::vector<Engine::AssetID> assets = {SCENE};
    for (const PaintToolDescriptor& tool : GetPaintToolDescriptors()) assets.push_back(tool.SpriteID);
    chain->Add(CreateLoadAssetsTask(assets));
    return chain;
}

std::shared_ptr<Engine::TaskChain> PaintTool::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCreationTool::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        Platform::Input::Get().MultiTouch = false;  // a hand that rests on the picture doesn't paint
        SetupUI();
        CreatePaintRenderer();
        SelectTool(0);
    });
    return chain;
}

void PaintTool::Deactivate() {
    if (!IsActive) return;
    Platform::Input::Get().MultiTouch = true;
    if (paintScene) paintScene->SetActive(false);
    validTouchIDs.clear();
    AbstractCreationTool::Deactivate();
}

void PaintTool::Destroy() {
    if (IsGone()) return;
    if (paintScene) paintScene->Destroy();
    AbstractCreationTool::Destroy();
}

void PaintTool::SetupUI() {
    const std::vector<PaintToolDescriptor>& tools = GetPaintToolDescriptors();
    for (std::size_t i = 0; i < tools.size(); ++i) {
        const Category category = AddCategory(GetLoadedObject<Platform::Sprite>(tools[i].SpriteID), [this, i] { SelectTool(i); });
        if (tools[i].Alpha == 0) continue;
        for (const auto& rgb : COLOURS)
            AddColour(category, IntRgbToColor(rgb), [this, colour = IntRgbToColor(rgb)] { ChangeColor(colour); });
    }
}

// --- The scene that is filmed onto the layer ---

void PaintTool::CreatePaintRenderer() {
    MakeScene();
    const auto existing = layerReactivated ? Layer->LayerObject->Get<Platform::MeshRenderer>()->Look.Shared() : nullptr;
    if (!existing)
        MakeLayer();
    else if (const auto painting = std::dynamic_pointer_cast<Platform::RenderTexture>(existing->MainTexture))
        canvasTexture = painting;
    else
        FilmPicture(existing->MainTexture);
    if (canvasTexture) paintCamera->Owner().Get<Engine::TextureRenderCamera>()->SetTexture(canvasTexture);
}

void PaintTool::MakeScene() {
    if (!paintScene) {
        paintScene = &GetLoadedObject<Platform::Template>(SCENE)->Root().Clone();
        solidPaintLine = paintScene->GetBelow<SolidPaintLine>();
        sprayCanPaintLine = paintScene->GetBelow<SprayCanPaintLine>();
        paintCamera = paintScene->GetBelow<Platform::Camera>();
    }
    paintScene->SetActive(true);
    solidPaintLine->Owner().SetActive(false);
    sprayCanPaintLine->Owner().SetActive(false);
}

// The first painting of all is on white paper; others let through what is below them.
void PaintTool::MakeLayer() {
    const bool isFirst = !canvasTexture && Editor().Creator().Layers.empty();
    Layer = Editor().CreateLayer<Game::Layer>();
    if (Layer) MakeCanvas({1, 1, 1, isFirst ? 1.0f : 0.0f});
}

void PaintTool::MakeCanvas(Platform::Color paper) {
    const Vector2 size = Editor().UICanvasTransform()->WorldRect().Size();
    canvasTexture = std::make_shared<Platform::RenderTexture>(static_cast<int>(size.x), static_cast<int>(size.y), false);
    WipeCanvas(paper);
    Layer->ShowPicture(canvasTexture);
}

// A painting that has lain on the device is a plain picture: it is filmed once, and can be painted on again.
void PaintTool::FilmPicture(std::shared_ptr<Platform::Texture> picture) {
    MakeCanvas({1, 1, 1, 0});
    auto& film = *paintCamera->Owner().Get<Engine::TextureRenderCamera>();
    film.SetTexture(canvasTexture);
    film.targetQuad->Get<Platform::MeshRenderer>()->Look.Own().MainTexture = std::move(picture);
    film.targetQuad->SetActive(true);
    paintCamera->Draw();
    film.targetQuad->SetActive(false);
}

void PaintTool::WipeCanvas(Platform::Color colour) {
    if (canvasTexture) canvasTexture->Clear(colour);
}

// --- Brushes ---

AbstractPaintLine& PaintTool::Line() const {
    if (currentTool->SprayCan) return *sprayCanPaintLine;
    return *solidPaintLine;
}

void PaintTool::SelectTool(std::size_t index) {
    currentTool = &GetPaintToolDescriptors()[index];
    solidPaintLine->Owner().SetActive(false);
    sprayCanPaintLine->Owner().SetActive(false);
    if (currentTool->BrushShape) solidPaintLine->SetBrush(currentTool->BrushShape);
    Line().SetScale(currentTool->BrushSize);
    ChangeColor(currentColor);
    SelectCategory(categories[index]);  // now it knows which colour to mark
}

// The colour stays chosen for every brush.
void PaintTool::ChangeColor(Platform::Color colour) {
    currentColor = colour;
    inactiveTimer = INACTIVE_DURATION;  // the last stroke has ended, and keeps its own
    Line().Owner().SetActive(false);
    Line().SetColor(colour.WithAlpha(currentTool->Alpha));
    for (std::size_t i = 0; i < std::size(COLOURS); ++i)
        if (IntRgbToColor(COLOURS[i]) == colour) {
            for (const Category& category : categories)
                if (category->items.size() > i) category->LastSelectedItem = category->items[i];
            break;
        }
}

// --- The finger ---

void PaintTool::ProcessInput(Engine::InputState& input) {
    AbstractCreationTool::ProcessInput(input);
    for (int i = 0; i < input.GameTouches.Count(); ++i) {
        const Engine::GameTouch& touch = input.GameTouches[i];
        const bool begins = touch.TouchState == Engine::GameTouchState::Began && !touch.Handled;
        if (begins) validTouchIDs.insert(touch.FingerID);
        if (!touch.IsDown())
            validTouchIDs.erase(touch.FingerID);
        else if (validTouchIDs.contains(touch.FingerID) && Layer && canvasTexture)
            Paint(touch.TouchPosition, begins);
    }
}

void PaintTool::Paint(Vector2 finger, bool begins) {
    AbstractPaintLine& line = Line();
    const Platform::RectTransform& picture = *Editor().UICanvasTransform();
    const Vector3 camera = paintCamera->Owner().Transform.Position();
    const float distance = std::abs(line.Owner().Transform.Position().z - camera.z);
    const Vector2 view = Engine::NodeUtils::CalculateViewableDims(*paintCamera, distance);
    targetBrushLocation = {Vector2(camera) + view * (Engine::NodeUtils::FractionWithin(picture, finger) - 0.5f), camera.z + distance};

    if (begins) line.Owner().SetActive(false);  // a stroke of its own, however soon it follows the last one
    const bool isBeside = !line.Owner().Active() && !Engine::NodeUtils::ContainsPoint(picture, finger);  // it may still come onto it
    if (begins || isBeside) line.SetPreviousAndCurrentPosition(targetBrushLocation);
    inactiveTimer = isBeside || currentTool->Fill ? INACTIVE_DURATION : 0;
    if (isBeside) return;
    Layer->Change();
    if (currentTool->Fill) WipeCanvas(currentColor);
}

void PaintTool::GameUpdate(float dt) {
    AbstractCreationTool::GameUpdate(dt);
    if (!currentTool || !paintScene) return;
    AbstractPaintLine& line = Line();
    inactiveTimer += dt;
    if (inactiveTimer >= INACTIVE_DURATION) return line.Owner().SetActive(false);
    const Vector3 way = targetBrushLocation - line.CentralPosition();
    if (line.Owner().Active() && glm::dot(way, way) <= 0.001f) return;
    line.SetCurrentPosition(targetBrushLocation);
    line.Owner().SetActive(true);
    if (!currentTool->SprayCan) paintCamera->Draw();  // each stroke: there may be several in a frame
}

}  // namespace Game
