#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/CardCopy.h"
#include "platform/resources/Resource.h"

namespace Platform {

class Texture;

// Pixels in memory: rows from the bottom up, red, green, blue, alpha, not premultiplied. Or alpha alone, as letters have it.
struct Pixels {
    int Width = 0, Height = 0;
    std::vector<std::uint8_t> Bytes;  // Width * Height * Parts
    int Parts = 4;                    // or 1

    std::size_t Row() const { return std::size_t(Width) * Parts; }  // bytes
};

// A part of a picture. A picture's .sheet names its sprites; without one the picture is a single sprite named like the file.
class Sprite : public Resource {
public:
    std::string SpriteName;
    std::shared_ptr<Platform::Texture> Texture;
    Rect Area;                      // in pixels, origin lower left
    Vector4 Border = {0, 0, 0, 0};  // left, bottom, right, top: edges that keep their size when an image is drawn larger
    static constexpr float PIXELS_PER_UNIT = 100;
};

// A picture on the graphics card. Made anywhere, uploaded at its first drawing; without a window it keeps its size and pixels.
class Texture : public Resource, public std::enable_shared_from_this<Texture> {
public:
    enum class Wrapping { Clamp, Repeat };

    Texture(int width, int height);  // transparent
    explicit Texture(Pixels pixels);

    int Width() const { return width; }
    int Height() const { return height; }
    Wrapping Wrap = Wrapping::Clamp;  // a material that scales or moves its texture repeats it in any case
    bool Smooth = true;
    bool Mipmaps = true;  // smaller copies that look good from afar; off for what changes in every frame
    // Not 0: letters, crisp at any size, of pixels that have alpha alone. It is no opacity but the distance to the letter's edge, 0.5 on
    // it, and runs from 0 to 1 over this many texels. Every shader makes it the opacity
    // clamp((alpha - 0.5) * DistanceRange / texelsPerPixel + 0.5, 0, 1).
    float DistanceRange = 0;
    // Decodes the pixels once more. A texture that has it lets go of them when they are on the card.
    std::function<Pixels()> Source;

    // Replaces a part; the texture stays the same object, so everything that shows it follows.
    void SetPixels(int x, int y, const Pixels& part);
    virtual Pixels ReadPixels() const { return Held(); }

    // Throws std::runtime_error when a sprite lies outside of the picture. docs/drawing.md explains the .sheet file.
    void ReadSheet(std::string_view json);
    std::vector<std::string> SpriteNames() const;  // in the order of the .sheet file
    std::shared_ptr<Sprite> GetSprite(std::string_view name);
    std::shared_ptr<Resource> Part(std::string_view name) override { return GetSprite(name); }

protected:
    // For pictures that only the graphics card holds.
    struct NoPixels {};
    Texture(int width, int height, NoPixels) : width(width), height(height) {}

    friend class GlDevice;
    int width, height;
    mutable CardCopy card;

private:
    struct Place {
        std::string Name;
        Rect Area;
        Vector4 Border = {0, 0, 0, 0};
        std::weak_ptr<Sprite> Made;  // the sprite holds the texture, so the texture must not hold the sprite
    };
    std::vector<Place>& Places();
    const Pixels& Held() const;

    mutable Pixels pixels;  // without bytes while only the card has them
    std::uint32_t version = 1;
    mutable int changedFrom = 0, changedTo = 0;  // rows, since they went to the card
    std::vector<Place> places;
};

// A texture that cameras draw into. With depth for solid things, whose edges are smoothed; without it for painting, pixel by pixel.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height, bool depth = true);

    bool HasDepth() const { return depth; }
    void Clear(const Color& color);
    Pixels ReadPixels() const override;  // without a graphics card: the colour it was last cleared to

private:
    friend class GlDevice;
    friend class Graphics;
    bool depth;
    Color cleared = {0, 0, 0, 0};
};

}  // namespace Platform
