#pragma once

#include <set>

#include "game/hub/creation/AbstractCreationTool.h"
#include "game/hub/creation/PaintLines.h"
#include "platform/render/Camera.h"

namespace Game {

struct PaintToolDescriptor {
    Engine::SpriteAssetID SpriteID;
    float BrushSize;
    float Alpha;             // 0: takes paint away
    const char* BrushShape;  // none: it has no tip
    bool Fill = false, SprayCan = false;
};

namespace PaintToolDescriptors {
constexpr float SIZE_M = 0.4f, SIZE_XL = 1;
Engine::SpriteAssetID GetBrushSizeSpriteAssetID(const std::string& brushSize, const std::string& brushType);
const std::vector<PaintToolDescriptor>& GetPaintToolDescriptors();  // all brushes, in the order of their buttons
}  // namespace PaintToolDescriptors

// Paints on a layer: the finger's strokes are filmed onto the layer's own picture, over what is on it.
class PaintTool : public AbstractCreationTool {
public:
    static constexpr float INACTIVE_DURATION = 0.1f;  // seconds without a touch end a stroke

    using AbstractCreationTool::AbstractCreationTool;

    ToolTypes ToolType() const override { return ToolTypes::Paint; }
    bool MovesLayer() const override { return false; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void Destroy() override;
    void ProcessInput(Engine::InputState& input) override;
    void GameUpdate(float dt) override;

private:
    void SetupUI();
    void CreatePaintRenderer();
    void MakeScene();
    void MakeLayer();
    void MakeCanvas(Platform::Color paper);
    void FilmPicture(std::shared_ptr<Platform::Texture> picture);
    void SelectTool(std::size_t index);
    void ChangeColor(Platform::Color colour);
    void WipeCanvas(Platform::Color colour);
    void Paint(Platform::Vector2 finger, bool begins);
    AbstractPaintLine& Line() const;

    Platform::Ref<Platform::Object> paintScene;
    Platform::Ref<SolidPaintLine> solidPaintLine;
    Platform::Ref<SprayCanPaintLine> sprayCanPaintLine;
    Platform::Ref<Platform::Camera> paintCamera;
    std::shared_ptr<Platform::RenderTexture> canvasTexture;  // of the layer
    std::set<int> validTouchIDs;                             // fingers that came down on the picture or beside it, not on a control
    Platform::Vector3 targetBrushLocation = {0, 0, 0};
    float inactiveTimer = 0;
    const PaintToolDescriptor* currentTool = nullptr;
    Platform::Color currentColor = {0, 0, 0, 1};
};

}  // namespace Game
