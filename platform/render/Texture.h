#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "core/Maths.h"
#include "resources/Resource.h"

namespace Platform {

class Texture;

// Pixels in memory: rows from the bottom up, red, green, blue, alpha, not premultiplied.
struct Pixels {
    int Width = 0, Height = 0;
    std::vector<std::uint8_t> Bytes;  // Width * Height * 4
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
class Texture : public Resource {
public:
    enum class Wrapping { Clamp, Repeat };

    Texture(int width, int height);  // transparent
    explicit Texture(Pixels pixels);
    ~Texture() override;

    int Width() const { return width; }
    int Height() const { return height; }
    Wrapping Wrap = Wrapping::Clamp;
    bool Smooth = true;

    // Replaces a part; the texture stays the same object, so everything that shows it follows.
    void SetPixels(int x, int y, const Pixels& part);
    virtual Pixels ReadPixels() const;

    // The sprites of the sheet, in the order of the .sheet file.
    const std::vector<std::string>& SpriteNames() const;
    std::shared_ptr<Sprite> GetSprite(std::string_view name);
    std::shared_ptr<Resource> Part(std::string_view name) override { return GetSprite(name); }

protected:
    friend class Graphics;
    int width, height;
};

// A texture that cameras draw into.
class RenderTexture : public Texture {
public:
    RenderTexture(int width, int height, bool depth = true);
    ~RenderTexture() override;
    void Clear(const Color& color);
    Pixels ReadPixels() const override;
};

}  // namespace Platform
