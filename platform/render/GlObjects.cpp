#include "render/GlObjects.h"

namespace Platform {

void GlTrash::Add(GlKind kind, GLuint name) {
    const std::lock_guard lock(mutex);
    if (!closed) names.emplace_back(kind, name);
}

void GlTrash::Empty() {
    const std::lock_guard lock(mutex);
    for (const auto& [kind, name] : std::exchange(names, {})) switch (kind) {
            case GlKind::Texture:
                glDeleteTextures(1, &name);
                break;
            case GlKind::Buffer:
                glDeleteBuffers(1, &name);
                break;
            case GlKind::Array:
                glDeleteVertexArrays(1, &name);
                break;
            case GlKind::Frame:
                glDeleteFramebuffers(1, &name);
                break;
            case GlKind::RenderBuffer:
                glDeleteRenderbuffers(1, &name);
                break;
        }
}

void GlTrash::Close() {
    const std::lock_guard lock(mutex);
    closed = true;
    names.clear();
}

GlName::GlName(std::shared_ptr<GlTrash> trash, GlKind kind) : trash(std::move(trash)), kind(kind) {
    switch (kind) {
        case GlKind::Texture:
            glGenTextures(1, &name);
            break;
        case GlKind::Buffer:
            glGenBuffers(1, &name);
            break;
        case GlKind::Array:
            glGenVertexArrays(1, &name);
            break;
        case GlKind::Frame:
            glGenFramebuffers(1, &name);
            break;
        case GlKind::RenderBuffer:
            glGenRenderbuffers(1, &name);
            break;
    }
}

GlName& GlName::operator=(GlName&& other) noexcept {
    std::swap(trash, other.trash);
    std::swap(kind, other.kind);
    std::swap(name, other.name);
    return *this;
}

GlName::~GlName() {
    if (name) trash->Add(kind, name);
}

}  // namespace Platform
