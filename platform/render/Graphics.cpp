#include "platform/render/Graphics.h"

#include <algorithm>
#include <array>
#include <glm/gtc/matrix_transform.hpp>

#include "platform/render/Camera.h"
#include "platform/render/Frustum.h"
#include "platform/render/GlDevice.h"
#include "platform/render/Stage.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/StepPoses.h"

namespace Platform {
namespace {

constexpr Color BLACK = {0, 0, 0, 1};
// Pixels of the screen's height at most, by quality; the last one has those of the window.
constexpr std::array<int, Graphics::HIGHEST_QUALITY> HEIGHTS = {360, 540, 720};
constexpr int HURRIED_QUALITY = 1;      // when the processor draws while somebody plays
constexpr float OVERLAY_DEPTH = 10000;  // units that turned screen elements may reach to the front and back

// What stands between the last two steps while it lives.
struct BetweenSteps {
    BetweenSteps() { StepPoses::Get().Apply(Loop::Get().StepFraction()); }
    ~BetweenSteps() { StepPoses::Get().Restore(); }
};

bool Shows(const DrawItem& item, const Texture* target) {
    if (!target) return false;
    const auto& named = item.Look->Textures;
    return (item.Picture ? item.Picture : item.Look->MainTexture.get()) == target ||
           std::any_of(named.begin(), named.end(), [&](const auto& texture) { return texture.second.get() == target; });
}

// The order of transparent things: sorting layer, order, then the farthest first. All of one renderer are equally far.
struct Place {
    const DrawItem* Item;
    float Distance;
    bool operator<(const Place& other) const {
        if (Item->SortingLayer != other.Item->SortingLayer) return Item->SortingLayer < other.Item->SortingLayer;
        if (Item->SortingOrder != other.Item->SortingOrder) return Item->SortingOrder < other.Item->SortingOrder;
        return Distance > other.Distance;
    }
};

}  // namespace

Graphics::Graphics(Vector2 screenSize, glm::ivec2 pictureSize, bool live) : screenSize(screenSize), live(live) {
    if (pictureSize.x <= 0) return;
    device = std::make_unique<GlDevice>(live);
    if (device->IsHurried()) quality = HURRIED_QUALITY;
    SetPictureSize(pictureSize);
}

Graphics::~Graphics() = default;

void Graphics::AddOverlay(std::function<void(std::vector<DrawItem>&)> collect) {
    overlays.push_back(std::move(collect));
}

// --- A frame ---

void Graphics::DrawFrame() {
    if (Resting) return;
    Clear(nullptr, &BLACK);
    drawingFrame = true;
    for (Camera* camera : Camera::AllEnabled())
        if (camera->Running()) camera->Draw();
    drawingFrame = false;
    if (TargetOf(nullptr)) {
        std::vector<DrawItem> items;
        for (const auto& collect : overlays) collect(items);
        Clear(nullptr, nullptr);
        Draw(items, Matrix4(1), glm::ortho(0.0f, screenSize.x, 0.0f, screenSize.y, -OVERLAY_DEPTH, OVERLAY_DEPTH), nullptr);
    }
    if (device && !live) device->Finish();
}

void Graphics::DrawCamera(const Camera& camera) {
    if (camera.clear != Camera::Clearing::Nothing)
        Clear(camera.Target.get(), camera.clear == Camera::Clearing::Depth ? nullptr : &camera.background);
    RenderTexture* const target = TargetOf(camera.Target.get());
    if (!target) return;

    std::optional<BetweenSteps> between;
    if (drawingFrame) between.emplace();
    const bool sky = camera.clear == Camera::Clearing::Sky && Settings.Sky;
    std::vector<DrawItem> items = std::exchange(spare, {});
    items.clear();
    DrawSorted(Collect(camera, sky, items), camera.ViewMatrix(), camera.ProjectionMatrix(), target);
    spare = std::move(items);
}

// Fills `items`, and gives them in their order: solid things, the nearest first, since they hide what needs no drawing then; the sky
// behind them; then transparent ones.
std::vector<const DrawItem*> Graphics::Collect(const Camera& camera, bool sky, std::vector<DrawItem>& items) {
    const Matrix4 view = camera.ViewMatrix();
    const Frustum frustum(camera.ProjectionMatrix() * view);
    const std::uint32_t layers = camera.LayerMask();
    const Object* const stage = Stage::Of(camera.Owner());
    std::vector<std::pair<std::size_t, float>> ends;  // of each renderer's items, with its distance
    Renderer::All().Compact();
    Renderer::All().ForEach([&](Renderer& renderer) {
        const Object& object = renderer.Owner();
        if (!(layers & (1u << object.Layer)) || Stage::Of(object) != stage || !frustum.Touches(renderer.WorldBounds())) return;
        renderer.Collect(camera, items);
        ends.emplace_back(items.size(), (view * Vector4(object.Transform.Position(), 1)).z);
    });
    const std::size_t count = items.size();
    if (sky) {
        static const auto CURTAIN = Mesh::Quad();
        items.emplace_back();
        items.back().Geometry = CURTAIN.get();
        items.back().Look = Settings.Sky.get();
    }

    std::vector<const DrawItem*> sorted;
    std::vector<Place> transparent;
    std::vector<std::pair<float, const DrawItem*>> solid;
    auto renderer = ends.begin();
    for (std::size_t i = 0; i < count; ++i) {
        while (renderer->first <= i) ++renderer;
        if (items[i].IsTransparent())
            transparent.push_back({&items[i], renderer->second});
        else
            solid.emplace_back(renderer->second, &items[i]);
    }
    std::stable_sort(solid.begin(), solid.end(), [](const auto& one, const auto& other) { return one.first < other.first; });
    for (const auto& [distance, item] : solid) sorted.push_back(item);
    if (sky) sorted.push_back(&items.back());
    std::stable_sort(transparent.begin(), transparent.end());
    for (const Place& place : transparent) sorted.push_back(place.Item);
    return sorted;
}

// --- Parts of it ---

RenderTexture* Graphics::TargetOf(RenderTexture* target) {
    if (!device) return nullptr;
    return target ? target : Enabled ? screen.get() : nullptr;
}

void Graphics::Draw(const std::vector<DrawItem>& items, const Matrix4& view, const Matrix4& projection, RenderTexture* target) {
    target = TargetOf(target);
    if (!target) return;
    std::vector<const DrawItem*> all;
    for (const DrawItem& item : items) all.push_back(&item);
    DrawSorted(all, view, projection, target);
}

void Graphics::DrawSorted(const std::vector<const DrawItem*>& items, const Matrix4& view, const Matrix4& projection,
                          RenderTexture* target) {
    std::vector<const DrawItem*> shown;
    std::copy_if(items.begin(), items.end(), std::back_inserter(shown), [&](const DrawItem* item) { return !Shows(*item, target); });
    const bool flat = projection[3][3] != 0 && std::abs(view[2][2]) > 0.9999f;
    list.Build(shown, flat);
    device->Draw(list, {view, projection, &Settings}, *target);
}

void Graphics::Clear(RenderTexture* target, const Color* color) {
    if (target && color) target->cleared = *color;
    target = TargetOf(target);
    if (target) device->Clear(*target, color);
}

// --- Pictures ---

Pixels Graphics::ReadScreen() const {
    return screen ? screen->ReadPixels() : Pixels();
}

std::optional<Pixels> Graphics::Read(const RenderTexture& texture) const {
    if (!device) return std::nullopt;
    return device->Read(texture);
}

void Graphics::SetPictureSize(glm::ivec2 size) {
    screenSize.x = std::round(screenSize.y * static_cast<float>(size.x) / static_cast<float>(size.y));  // the window may have a new shape
    if (!device) return;
    pictureSize = size;
    if (const int height = quality < HIGHEST_QUALITY ? HEIGHTS[quality] : size.y; size.y > height)
        size = {size.x * height / size.y, height};
    size = glm::max(size, glm::ivec2(1));
    if (!screen || screen->Width() != size.x || screen->Height() != size.y) screen = std::make_unique<RenderTexture>(size.x, size.y);
}

void Graphics::SetQuality(int level) {
    quality = std::clamp(level, 0, HIGHEST_QUALITY);
    if (device) SetPictureSize(pictureSize);
}

std::shared_ptr<RenderTexture> Graphics::MakePicture(Vector2 sizeOnScreen) const {
    const float scale = device ? std::min(static_cast<float>(pictureSize.y) / screenSize.y, 1.0f) : 1;
    const glm::ivec2 size = glm::max(glm::ivec2(glm::ceil(sizeOnScreen * scale)), glm::ivec2(1));
    return std::make_shared<RenderTexture>(size.x, size.y);
}

void Graphics::Show(glm::ivec2 windowSize) {
    if (device) device->Show(*screen, windowSize.x, windowSize.y);
}

void Graphics::Leave() {
    device = nullptr;
}

void Graphics::Return() {
    device = std::make_unique<GlDevice>(live);
}

}  // namespace Platform
