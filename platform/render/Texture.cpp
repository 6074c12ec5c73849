#include "platform/render/Texture.h"

#include <nlohmann/json.hpp>
#include <stdexcept>

#include "platform/core/Json.h"
#include "platform/render/Graphics.h"

namespace Platform {

Texture::Texture(int width, int height) : Texture(Pixels{width, height, std::vector<std::uint8_t>(std::size_t{4} * width * height)}) {}

Texture::Texture(Pixels source) : width(source.Width), height(source.Height), pixels(std::move(source)) {
    if (width < 1 || height < 1 || pixels.Bytes.size() != pixels.Row() * height)
        throw std::invalid_argument("A texture needs a size, and all parts of every pixel.");
}

const Pixels& Texture::Held() const {
    if (pixels.Bytes.empty() && Source) pixels = Source();
    return pixels;
}

void Texture::SetPixels(int x, int y, const Pixels& part) {
    Held();
    if (part.Parts != pixels.Parts) throw std::invalid_argument("These pixels are of another kind than the texture's.");
    Source = {};
    const int left = std::max(x, 0), right = std::min(x + part.Width, width);
    for (int row = std::max(y, 0); row < std::min(y + part.Height, height) && left < right; ++row) {
        const auto from = part.Bytes.begin() + (std::ptrdiff_t{row - y} * part.Width + left - x) * part.Parts;
        std::copy(from, from + (right - left) * part.Parts, pixels.Bytes.begin() + (std::ptrdiff_t{row} * width + left) * part.Parts);
    }
    changedFrom = changedTo > changedFrom ? std::min(changedFrom, std::max(y, 0)) : std::max(y, 0);
    changedTo = std::max(changedTo, std::min(y + part.Height, height));
    ++version;
}

// --- Sprites ---

namespace {

Vector4 ReadFour(const Json& value) {
    const auto four = value.get<std::array<float, 4>>();
    return {four[0], four[1], four[2], four[3]};
}

}  // namespace

void Texture::ReadSheet(std::string_view text) {
    const Json sheet = ParseJson(text, "its .sheet");
    try {
        for (const auto& [name, area] : sheet.at("sprites").items()) {
            const Vector4 place = ReadFour(area);
            const Rect rect{{place.x, place.y}, {place.x + place.z, place.y + place.w}};
            if (rect.Min.x < 0 || rect.Min.y < 0 || rect.Max.x > static_cast<float>(width) || rect.Max.y > static_cast<float>(height))
                throw std::runtime_error("sprite " + name + " lies outside of the picture");
            places.push_back({name, rect, {}, {}});
        }
        if (const auto borders = sheet.find("borders"); borders != sheet.end())
            for (const auto& [name, border] : borders->items()) {
                const auto place =
                    std::find_if(places.begin(), places.end(), [&, &name = name](const Place& one) { return one.Name == name; });
                if (place == places.end()) throw std::runtime_error("there is a border for " + name + ", but no such sprite");
                place->Border = ReadFour(border);
            }
    } catch (const Json::exception& fault) {
        throw std::runtime_error(std::string("its .sheet: ") + fault.what());
    }
}

std::vector<Texture::Place>& Texture::Places() {
    if (places.empty()) places.push_back({std::string(Name()), {{0, 0}, {width, height}}, {}, {}});
    return places;
}

std::vector<std::string> Texture::SpriteNames() const {
    std::vector<std::string> names;
    for (const Place& place : const_cast<Texture*>(this)->Places()) names.push_back(place.Name);
    return names;
}

std::shared_ptr<Sprite> Texture::GetSprite(std::string_view name) {
    for (Place& place : Places()) {
        if (place.Name != name) continue;
        auto sprite = place.Made.lock();
        if (!sprite) {
            place.Made = sprite = std::make_shared<Sprite>();
            sprite->Path = Path.empty() ? "" : Path + ":" + place.Name;
            sprite->SpriteName = place.Name;
            sprite->Texture = shared_from_this();
            sprite->Area = place.Area;
            sprite->Border = place.Border;
        }
        return sprite;
    }
    return nullptr;
}

// --- Render textures ---

RenderTexture::RenderTexture(int width, int height, bool depth) : Texture(width, height, NoPixels()), depth(depth) {
    if (width < 1 || height < 1) throw std::invalid_argument("A render texture needs a size.");
}

void RenderTexture::Clear(const Color& color) {
    Graphics::Get().Clear(this, &color);
}

Pixels RenderTexture::ReadPixels() const {
    if (auto read = Graphics::Get().Read(*this)) return std::move(*read);
    Pixels plain{width, height, std::vector<std::uint8_t>(std::size_t{4} * width * height)};
    const float parts[] = {cleared.R, cleared.G, cleared.B, cleared.A};
    for (std::size_t i = 0; i < plain.Bytes.size(); ++i)
        plain.Bytes[i] = static_cast<std::uint8_t>(std::clamp(parts[i % 4], 0.0f, 1.0f) * 255 + 0.5f);
    return plain;
}

}  // namespace Platform
