#include "engine/ui/widgets/TextEffects.h"

#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Text.h"

namespace Engine {

REGISTER_COMPONENT(VornTextEffect)
REGISTER_COMPONENT(VORNDropShadow)
REGISTER_COMPONENT(VORNTextMeshOutline)

using Platform::Vector2;

// --- VornTextEffect ---

namespace {

// An outline is a shadow, too: only the type itself counts.
template <class T>
T* GetExactly(const Platform::Object& object) {
    for (Platform::Component* component : object.Components())
        if (&component->Type() == &Platform::ComponentType::Of<T>()) return static_cast<T*>(component);
    return nullptr;
}

template <class T>
void SetPresent(Platform::Object& object, bool present, Vector2 offset) {
    T* effect = GetExactly<T>(object);
    if (present && !effect) object.Add<T>().offset = offset;
    if (!present && effect) effect->Destroy();
}

}  // namespace

void VornTextEffect::OnFrame() {
    auto* label = Owner().Get<Platform::Text>();
    if (!label) return;
    label->color = ColorUtils::IntToColour(static_cast<int>(colour));
    SetPresent<Platform::Shadow>(Owner(), shadow, {1, -2});
    SetPresent<Platform::Outline>(Owner(), shadow, {1, -1});
}

// --- VORNDropShadow ---

void VORNDropShadow::OnCreated() {
    Shadow::OnCreated();
    const Vector2 screen = Platform::Graphics::Get().ScreenSize();
    offset = ScaleConstraintExtensions::GetScaleFactor(SCALE_CONSTRAINT, screen, 1) * Vector2(SHADOW_FRACTION_X, SHADOW_FRACTION_Y);
    color = SHADOW_COLOR;
}

// --- VORNTextMeshOutline ---

void VORNTextMeshOutline::OnStart() {
    textMesh = Owner().Get<Platform::TextMesh>();
    if (!textMesh) return;
    for (int i = 0; i < 8; ++i) copies.push_back(&Platform::Object::Make("outline", &Owner()).Add<Platform::TextMesh>());
}

void VORNTextMeshOutline::OnLate() {
    static constexpr Vector2 WAYS[] = {{0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}};
    const Platform::Camera* camera = Platform::Camera::Main();
    if (!camera || !textMesh) return;
    const Vector2 screen = Platform::Graphics::Get().ScreenSize();
    const bool isDouble = resolutionDependant && std::max(screen.x, screen.y) > static_cast<float>(doubleResolution);
    const Platform::Vector3 place = camera->WorldToScreen(Owner().Transform.Position());
    for (std::size_t i = 0; i < copies.size(); ++i) {
        Platform::TextMesh& copy = *copies[i];
        Platform::ComponentType::Of<Platform::TextMesh>().CopyFields(copy, *textMesh);
        copy.color = outlineColor.WithAlpha(textMesh->color.A * textMesh->color.A);
        copy.Owner().Transform.SetPosition(
            camera->ScreenToWorld(place + Platform::Vector3(WAYS[i] * pixelSize * (isDouble ? 2.0f : 1.0f), 0)));
    }
}

}  // namespace Engine
