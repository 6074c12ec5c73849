#include "platform/render/GlObjects.h"

namespace Platform {

namespace {

// By GlKind.
const struct {
    void (*Make)(GLsizei, GLuint*);
    void (*Delete)(GLsizei, const GLuint*);
} FUNCTIONS[] = {{glGenTextures, glDeleteTextures},
                 {glGenBuffers, glDeleteBuffers},
                 {glGenVertexArrays, glDeleteVertexArrays},
                 {glGenFramebuffers, glDeleteFramebuffers},
                 {glGenRenderbuffers, glDeleteRenderbuffers}};

}  // namespace

void GlTrash::Add(GlKind kind, GLuint name) {
    const std::lock_guard lock(mutex);
    if (!closed) names.emplace_back(kind, name);
}

void GlTrash::Empty() {
    const std::lock_guard lock(mutex);
    for (const auto& [kind, name] : std::exchange(names, {})) FUNCTIONS[static_cast<int>(kind)].Delete(1, &name);
}

void GlTrash::Close() {
    const std::lock_guard lock(mutex);
    closed = true;
    names.clear();
}

GlName::GlName(std::shared_ptr<GlTrash> trash, GlKind kind) : trash(std::move(trash)), kind(kind) {
    FUNCTIONS[static_cast<int>(kind)].Make(1, &name);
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
