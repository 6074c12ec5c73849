/*
 * Collects texts and lines for one frame and shows them through scene objects that are kept in
 * pools. Screen texts are first stored as plain data and get their labels in Draw, while world
 * texts and lines take their objects at once. Update empties the lists and hides the objects, so
 * it has to run before the frame's additions and Draw after them. Sizes in the world are worked
 * out from the main camera at the moment of adding.
 */
#include "engine/framework/debug/DebugManager.h"

#include "platform/effects/LineRenderer.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Text.h"
#include "platform/text/TextMesh.h"

namespace Engine {

using namespace Platform;

REGISTER_COMPONENT(DebugContainer)

namespace {

constexpr float LETTERS = 30;  // size of the letters in the world; their objects scale them
constexpr int ABOVE_ALL = 1000;
constexpr Vector2 LABEL_SIZE = {400, 500};

float DistanceFromCamera(Vector3 point) {
    return glm::distance(Camera::Main()->Owner().Transform.Position(), point);
}

}  // namespace

DebugManager& DebugManager::Get() {
    static DebugManager manager;
    return manager;
}

void DebugManager::Initialise() {
    debugStates.fill(true);
    // May find none: texts and lines then have no parent, and texts keep the font they have.
    debugContainer = Scenes::Get().FindFirst<DebugContainer>();
}

void DebugManager::Update(float) {
    debugText2D.Clear();
    textboxTextY = TEXTBOX_TEXT_Y;
    for (Pool* pool : {&debugText3D, &debugLines, &debugLabels})
        pool->Clear([](Ref<Object>& object) {
            // The reference is empty when the object went away with its scene. Hiding instead of
            // destroying lets Take use the object again.
            if (object) object->SetActive(false);
        });
}

// What a change of scenes has taken along is made anew.
template <class T>
T& DebugManager::Take(Pool& pool, const char* name, Object* parent) {
    // The slot may be new, hold a hidden object from an earlier frame, or have lost its object;
    // the last case is handled like a new slot.
    Ref<Object>& object = pool.CreateObj();
    if (!object) {
        object = &Object::Make(name, parent);
        object->Add<T>();
    }
    object->SetActive(true);
    return *object->Get<T>();
}

// --- On the screen ---

void DebugManager::AddLogText(const std::string& text) {
    // Positions count from the bottom, log lines from the top: on a screen 1080 high the first
    // line is at 1060, the next at 1047.
    AddText2D(text, {TEXTBOX_TEXT_X, Graphics::Get().ScreenSize().y - textboxTextY, 0});
    textboxTextY += TEXTBOX_TEXT_OFFSET;
}

void DebugManager::AddText2D(const std::string& text, Vector3 position) {
    debugText2D.CreateObj().Setup2D(text, position);
}

void DebugManager::Draw() {
    if (debugText2D.Count() == 0) return;
    // Made only once there is a text to show, and again if a change of scenes has taken it.
    if (!canvas) {
        canvas = &Object::Make("DebugCanvas");
        canvas->Add<Canvas>().sortingOrder = ABOVE_ALL;
    }
    for (const DebugText2D* shown : debugText2D) shown->Draw(Take<Text>(debugLabels, "DebugLabel", canvas.Get()));
}

void DebugText2D::Setup2D(const std::string& shownText, Vector3 screenPosition) {
    text = shownText;
    position = screenPosition;
}

void DebugText2D::Setup3D(const std::string& shownText, Vector3 worldPosition, const Camera& camera) {
    Setup2D(shownText, camera.WorldToScreen(worldPosition));
}

void DebugText2D::Draw(Text& label) const {
    label.text = text;
    // The same number as the step between log lines, so the lines follow each other closely.
    label.fontSize = DebugManager::TEXTBOX_TEXT_OFFSET;
    label.alignment = TextAlignment::UpperLeft;
    RectTransform& rect = *label.Owner().Rect();
    rect.SetAnchors({0, 0}, {0, 0});
    // The position is the upper left corner of the label: {10, 1060} gives a box from {10, 560} to
    // {410, 1060}.
    rect.SetOffsets(Vector2(position) - Vector2(0, LABEL_SIZE.y), Vector2(position) + Vector2(LABEL_SIZE.x, 0));
}

// --- In the world ---

float DebugManager::CalcScaleAtDist(float dist) {
    const Camera& camera = *Camera::Main();
    // The view's height at that distance, divided by the screen's height in pixels. With a field
    // of view of 90 degrees, a distance of 540 and 1080 pixels, it is 2 * 540 * 1 / 1080 = 1.
    return 2 * dist * std::tan(glm::radians(camera.fieldOfView) / 2) / camera.PixelSize().y;
}

void DebugManager::AddText3D(const std::string& text, Vector3 position, float scale, Color colour) {
    // Must come first, since the distance and the scale below read the main camera unchecked.
    if (!Camera::Main()) return;
    auto& mesh = Take<TextMesh>(debugText3D, "DebugText", debugContainer ? &debugContainer->Owner() : nullptr);
    mesh.text = text;
    mesh.color = colour;
    mesh.size = LETTERS;
    mesh.characterSize = CalcScaleAtDist(DistanceFromCamera(position)) * 3 * scale;
    if (debugContainer) mesh.Font = debugContainer->debugFont;
    mesh.Owner().Transform.SetPosition(position);
    // Turned like the camera, so that the text is not seen at a slant.
    mesh.Owner().Transform.SetRotation(Camera::Main()->Owner().Transform.Rotation());
}

void DebugManager::AddLine3D(Vector3 start, Vector3 end, float scale, Color colour) {
    if (!Camera::Main()) return;
    auto& line = Take<LineRenderer>(debugLines, "DebugLineRenderer", debugContainer ? &debugContainer->Owner() : nullptr);
    line.points = {start, end};
    line.color = colour;
    // Each end has its own distance, so a line that leads away from the camera keeps its width on
    // the screen.
    line.startWidth = CalcScaleAtDist(DistanceFromCamera(start)) * scale;
    line.endWidth = CalcScaleAtDist(DistanceFromCamera(end)) * scale;
}

}  // namespace Engine
