#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/Object.h"

namespace Platform {
class Camera;
class RectTransform;
class RenderTexture;
class Texture;
}  // namespace Platform

// Searches and measures on scene objects. Searches go depth first, parents before children, hidden objects included.
namespace Engine::NodeUtils {

// The first object of this name, `node` itself included.
Platform::Object* SearchChildren(Platform::Object* node, std::string_view name);
// The same for what a scene must have: without it this throws.
Platform::Object& GetNamed(Platform::Object& node, std::string_view name);

// The T on the first object of this name, `parent` itself included. None when that object lacks it, whatever comes later.
template <class T>
T* GetComponentNamed(Platform::Object& parent, std::string_view name) {
    Platform::Object* node = SearchChildren(&parent, name);
    return node ? node->Get<T>() : nullptr;
}

// The first T below the object, not on it.
template <class T>
T* GetFirstInChildren(const Platform::Object& parent) {
    for (const Platform::Object* child : parent.Children())
        if (T* found = child->GetBelow<T>()) return found;
    return nullptr;
}

// The first T of each object below, not of the object itself.
template <class T>
std::vector<T*> GetAllComponentsInChildren(const Platform::Object& parent) {
    std::vector<T*> all;
    for (const Platform::Object* child : parent.Children()) {
        if (T* found = child->Get<T>()) all.push_back(found);
        const std::vector<T*> below = GetAllComponentsInChildren<T>(*child);
        all.insert(all.end(), below.begin(), below.end());
    }
    return all;
}

// From a component on, what its own object carries comes first: every T of it, and the first of each object below.
template <class T>
T* GetFirstInChildren(const Platform::Component& parent) {
    return parent.Owner().GetBelow<T>();
}
template <class T>
std::vector<T*> GetAllComponentsInChildren(const Platform::Component& parent) {
    std::vector<T*> all;
    for (Platform::Component* own : parent.Owner().Components())
        if (T* found = Platform::As<T>(own)) all.push_back(found);
    const std::vector<T*> below = GetAllComponentsInChildren<T>(parent.Owner());
    all.insert(all.end(), below.begin(), below.end());
    return all;
}

void DestroyChildren(Platform::Object& node);

// Width and height of a camera's view in world units; `distance` counts for perspective only.
Platform::Vector2 CalculateViewableDims(const Platform::Camera& camera, float distance = 0);

// The element's own rectangle, unscaled, round its pivot's place in the world. The upper and right edges are outside.
bool ContainsPoint(const Platform::RectTransform& element, Platform::Vector2 point);
// 0 to 1 inside, beyond outside.
Platform::Vector2 FractionWithin(const Platform::RectTransform& element, Platform::Vector2 point);
// The same for an element in the world and the point of the screen that the camera shows it at. Beside its plane nothing is inside.
bool ContainsPoint(const Platform::RectTransform& element, Platform::Vector2 screenPoint, const Platform::Camera& camera);
Platform::Vector2 FractionWithin(const Platform::RectTransform& element, Platform::Vector2 screenPoint, const Platform::Camera& camera);

// A screen element's place; anything else is a fault of the caller.
Platform::RectTransform& ToRectTransform(const Platform::Object& node);

std::shared_ptr<Platform::Texture> ToTexture2D(const Platform::RenderTexture& texture);

}  // namespace Engine::NodeUtils
