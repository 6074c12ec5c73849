#pragma once

#include <GLES3/gl3.h>

#include <memory>
#include <mutex>
#include <utility>
#include <vector>

#include "platform/render/CardCopy.h"

namespace Platform {

enum class GlKind { Texture, Buffer, Array, Frame, RenderBuffer };

// What has been let go of, on any thread, waits here until the drawing thread frees it. Lives as long as anything on the card is known.
class GlTrash {
public:
    void Add(GlKind kind, GLuint name);
    void Empty();  // drawing thread
    void Close();  // the context is gone, and with it all that it held

private:
    std::mutex mutex;
    std::vector<std::pair<GlKind, GLuint>> names;
    bool closed = false;
};

// Owns one object on the card.
class GlName {
public:
    GlName() = default;
    GlName(std::shared_ptr<GlTrash> trash, GlKind kind);
    GlName(GlName&& other) noexcept : trash(std::move(other.trash)), kind(other.kind), name(std::exchange(other.name, 0)) {}
    GlName& operator=(GlName&& other) noexcept;
    ~GlName();
    operator GLuint() const { return name; }

private:
    std::shared_ptr<GlTrash> trash;
    GlKind kind = GlKind::Texture;
    GLuint name = 0;
};

struct CardTexture : CardData {
    GlName Texture;
    bool Mipmaps = false;
};

struct CardMesh : CardData {
    GlName Array, Vertices, Skin, Indices;
    bool Closed = false;  // its triangles are never seen from behind
};

// Where cards smooth edges, a target with depth is drawn with several samples a pixel. They make the texture when somebody wants to see it.
struct CardTarget : CardTexture {
    GlName Frame, Depth;
    GlName Samples, SampleColor;
    bool Stale = false;  // the texture is older than the samples

    GLuint DrawFrame() const { return Samples ? Samples : Frame; }
};

}  // namespace Platform
