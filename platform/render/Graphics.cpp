#include "render/Graphics.h"

#include "render/Camera.h"

namespace Platform {

Graphics::Graphics(Vector2 screenSize) : screenSize(screenSize) {}
Graphics::~Graphics() = default;

void Graphics::AddOverlay(std::function<void(std::vector<DrawItem>&)> collect) { overlays.push_back(std::move(collect)); }

void Graphics::Draw(const std::vector<DrawItem>&, const Matrix4&, const Matrix4&, RenderTexture*) {}
void Graphics::Clear(RenderTexture*, const Color*) {}
void Graphics::DrawCamera(const Camera&) {}

void Graphics::DrawFrame() {
    for (Camera* camera : Camera::AllEnabled())
        if (camera->Running()) camera->Draw();
}

Pixels Graphics::ReadScreen() const { return {}; }
std::optional<Pixels> Graphics::Read(const RenderTexture&) const { return std::nullopt; }

}  // namespace Platform
