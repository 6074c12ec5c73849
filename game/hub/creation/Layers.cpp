#include "game/hub/creation/Layers.h"

#include <algorithm>
#include <cmath>

#include "engine/framework/utils/ColorUtils.h"
#include "engine/framework/utils/JsonUtils.h"
#include "engine/framework/utils/MathUtils.h"
#include "platform/core/Numbers.h"
#include "platform/core/Utf8.h"
#include "platform/render/MeshRenderer.h"

namespace JsonUtils = Engine::JsonUtils;
using Platform::JsonNode;

namespace Game {
namespace {

constexpr float FARTHEST = 100;  // units: far outside of any post

float Harmless(float number) {
    return std::isfinite(number) ? std::clamp(number, -FARTHEST, FARTHEST) : 0;
}
Platform::Vector3 Harmless(Platform::Vector3 numbers) {
    return {Harmless(numbers.x), Harmless(numbers.y), Harmless(numbers.z)};
}

}  // namespace

// --- Layer ---

void Layer::ShowPicture(std::shared_ptr<Platform::Texture> picture) const {
    auto& quad = *LayerObject->Get<Platform::MeshRenderer>();
    quad.Look.Own().MainTexture = std::move(picture);
    quad.color.A = 0;  // not tinted
}

std::shared_ptr<Platform::Texture> Layer::Picture() const {
    const auto& quad = *LayerObject->Get<Platform::MeshRenderer>();
    return quad.Look.Shared() ? quad.Look.Shared()->MainTexture : nullptr;
}

void Layer::ToJson(JsonNode& data) const {
    const Platform::Transform& place = LayerObject->Transform;
    data.Set(POSITION, JsonUtils::Vector3(place.LocalPosition()));
    data.Set(ROTATION_Z, Engine::MathUtils::AngleWrap(place.LocalEuler().z));
    data.Set(SCALE, JsonUtils::Vector3(place.LocalScale()));
}

void Layer::FromJson(const JsonNode& data) {
    Platform::Transform& place = LayerObject->Transform;
    place.SetLocalPosition(Harmless(JsonUtils::Vector3(data[POSITION])));
    const float angle = data[ROTATION_Z].Float();
    place.SetLocalEuler({0, 0, std::isfinite(angle) ? Engine::MathUtils::AngleWrap(angle) : 0});
    place.SetLocalScale(Harmless(JsonUtils::Vector3(data[SCALE])));
}

// --- StickerLayer ---

// It isn't tinted: of its shader's colour, alpha is the strength.
StickerLayer::StickerLayer(Platform::Object& object, ToolTypes toolType) : Layer(object, toolType) {
    object.Get<Platform::MeshRenderer>()->color.A = 0;
}

void StickerLayer::SetSticker(const std::string& stickerID, const Platform::Sprite& sprite) {
    StickerID = stickerID;
    auto& quad = *LayerObject->Get<Platform::MeshRenderer>();
    quad.Look.Own().MainTexture = sprite.Texture;
    const Platform::Vector2 sheet = {sprite.Texture->Width(), sprite.Texture->Height()};
    const Platform::Vector2 offset = sprite.Area.Min / sheet, size = sprite.Area.Size() / sheet;
    constexpr Platform::Vector2 CORNERS[] = {{1, 0}, {0, 0}, {1, 1}, {0, 1}};  // as a quad has them
    Platform::Mesh& mesh = quad.Geometry.Own();
    for (int i = 0; i < 4; ++i) mesh.Vertices[i].UV = offset + CORNERS[i] * size;
    mesh.Changed();
}

void StickerLayer::SetupLayerForSticker(const std::string& stickerID, const Platform::Sprite& sprite, float stickerScalar) {
    SetSticker(stickerID, sprite);
    Platform::Vector3 scale = LayerObject->Transform.LocalScale();
    const float ratio = sprite.Area.Size().y / sprite.Area.Size().x;
    if (sprite.Texture->Width() < sprite.Texture->Height()) {
        scale.x = std::min(scale.x * stickerScalar, scale.y / ratio);
        scale.y = scale.x * ratio;
    } else {
        scale.y = std::min(scale.x * ratio, scale.y * stickerScalar);
        scale.x = scale.y / ratio;
    }
    LayerObject->Transform.SetLocalScale(scale);
}

void StickerLayer::ToJson(JsonNode& data) const {
    Layer::ToJson(data);
    data.Set(STICKER_ID, StickerID);
}

void StickerLayer::FromJson(const JsonNode& data) {
    Layer::FromJson(data);
    StickerID = data[STICKER_ID].Text();
}

void StickerLayer::Recreate(const Engine::AssetMap& assets) {
    if (!StickerAssetID) return;
    const auto found = assets.find(*StickerAssetID);
    if (found == assets.end()) return;
    if (const auto sprite = std::dynamic_pointer_cast<Platform::Sprite>(found->second->LoadedObj())) SetSticker(StickerID, *sprite);
}

// --- TextLayer ---

TextLayer::TextLayer(Platform::Object& object, ToolTypes toolType) : Layer(object, toolType), uiText(object.Get<Platform::TextMesh>()) {
    SetColour(Platform::Color());
}

void TextLayer::SetText(std::shared_ptr<Platform::Font> font, const Engine::AssetID& fontID, Platform::Color newColour,
                        const std::string& newText) {
    fontAssetID = fontID;
    colour = newColour;
    text = newText;
    LayerObject->Transform.SetLocalScale({TEXT_SCALE, TEXT_SCALE, 1});
    Show(std::move(font));
}

void TextLayer::Show(std::shared_ptr<Platform::Font> font) {
    uiText->Font = std::move(font);
    uiText->size = FONT_SIZE;
    uiText->alignment = Platform::TextMesh::LineAlignment::Center;
    uiText->anchor = Platform::TextAlignment::MiddleCenter;
    uiText->richText = false;  // it is somebody's own words
    SetColour(colour);
    SetText(text);
}

void TextLayer::SetText(const std::string& newText) {
    text = newText;
    uiText->text = newText;
    LayerModified = !Platform::TrimBlanks(text).empty();
}

void TextLayer::SetColour(Platform::Color newColour) {
    colour = newColour;
    uiText->color = newColour;
}

void TextLayer::ToJson(JsonNode& data) const {
    Layer::ToJson(data);
    data.Set(FONT_NAME, fontAssetID.StringID);
    data.Set(COLOUR, Engine::ColorUtils::ColourToInt(colour));
    data.Set(TEXT, text);
}

void TextLayer::FromJson(const JsonNode& data) {
    Layer::FromJson(data);
    const std::string& font = data[FONT_NAME].Text();
    fontAssetID = font.starts_with("Fonts/") && font.find("..") == std::string::npos ? Engine::AssetID(font) : Engine::AssetID();
    colour = Engine::ColorUtils::IntToColour(data[COLOUR].Int());
    text = Platform::Utf8::First(data[TEXT].Text(), MAX_LETTERS);
}

// Without a font of its own it gets the one for reading.
std::vector<Engine::AssetID> TextLayer::GetRequiredAssets() const {
    if (fontAssetID.StringID.empty()) return {};
    return {fontAssetID};
}

void TextLayer::Recreate(const Engine::AssetMap& assets) {
    const auto found = assets.find(fontAssetID);
    Show(found == assets.end() ? nullptr : std::dynamic_pointer_cast<Platform::Font>(found->second->LoadedObj()));
}

}  // namespace Game
