#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/services/assets/Asset.h"
#include "platform/core/JsonNode.h"
#include "platform/scene/Object.h"
#include "platform/text/TextMesh.h"

namespace Game {

// The tools of the editor; each layer remembers the one that made it, and undoing leads back to that.
enum class ToolTypes { Stickers = 0, Paint = 1, Text = 2, Picture = 3, Count = 4 };

// One layer of a post: a thing that stands before those below it. A plain one is a painting or a photo.
class Layer {
public:
    static constexpr const char *POSITION = "position", *ROTATION_Z = "rotationY", *SCALE = "scale";  // keys that others read

    Layer(Platform::Object& object, ToolTypes toolType) : LayerObject(&object), ToolType(toolType) {}
    virtual ~Layer() = default;

    Platform::Ref<Platform::Object> LayerObject;
    const ToolTypes ToolType;
    bool LayerModified = false;  // there is something on it; others go when their tool is left
    std::string KeptPicture;     // of a painting or photo: its file in the draft; none while it has changed since

    void Change() {
        LayerModified = true;
        KeptPicture.clear();
    }

    void SetActive(bool active) const { LayerObject->SetActive(active); }
    // Of a painting or photo.
    void ShowPicture(std::shared_ptr<Platform::Texture> picture) const;
    std::shared_ptr<Platform::Texture> Picture() const;

    // As others receive it. What comes from there may be anything: numbers that are none, or far too large, read as something harmless.
    virtual const char* LayerType() const { return "Layer"; }
    virtual void ToJson(Platform::JsonNode& data) const;
    virtual void FromJson(const Platform::JsonNode& data);

    // What Recreate needs of it after FromJson.
    virtual std::vector<Engine::AssetID> GetRequiredAssets() const { return {}; }
    virtual void Recreate(const Engine::AssetMap&) {}
};

// A sticker.
class StickerLayer : public Layer {
public:
    static constexpr const char* STICKER_ID = "stickerID";

    StickerLayer(Platform::Object& object, ToolTypes toolType);

    std::string StickerID;
    std::shared_ptr<const Engine::SpriteAssetID> StickerAssetID;  // set by whoever reads a layer, from the catalogue

    void SetSticker(const std::string& stickerID, const Platform::Sprite& sprite);
    // Also makes it as large as its pack says, in its own shape.
    void SetupLayerForSticker(const std::string& stickerID, const Platform::Sprite& sprite, float stickerScalar);

    const char* LayerType() const override { return "StickerLayer"; }
    void ToJson(Platform::JsonNode& data) const override;
    void FromJson(const Platform::JsonNode& data) override;
    void Recreate(const Engine::AssetMap& assets) override;
};

// Words: a phrase, or what the player has written.
class TextLayer : public Layer {
public:
    static constexpr const char *FONT_NAME = "font_name", *COLOUR = "colour", *TEXT = "text";
    static constexpr float FONT_SIZE = 30, TEXT_SCALE = 0.2f;
    static constexpr std::size_t MAX_LETTERS = 300;  // of somebody else's

    TextLayer(Platform::Object& object, ToolTypes toolType);

    void SetText(std::shared_ptr<Platform::Font> font, const Engine::AssetID& fontAssetID, Platform::Color colour, const std::string& text);
    void SetText(const std::string& newText);
    void SetColour(Platform::Color newColour);
    Platform::Color Colour() const { return colour; }
    void SetStyle(Platform::FontStyle style) { uiText->style = style; }
    Platform::FontStyle Style() const { return uiText->style; }
    const std::string& Text() const { return text; }

    const char* LayerType() const override { return "TextLayer"; }
    void ToJson(Platform::JsonNode& data) const override;
    void FromJson(const Platform::JsonNode& data) override;
    std::vector<Engine::AssetID> GetRequiredAssets() const override;
    void Recreate(const Engine::AssetMap& assets) override;

private:
    void Show(std::shared_ptr<Platform::Font> font);

    Engine::AssetID fontAssetID;
    Platform::Color colour;
    std::string text;
    Platform::Ref<Platform::TextMesh> uiText;
};

}  // namespace Game
