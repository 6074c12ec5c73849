/*
 * Finds the squares that faces take up in a camera's picture, treating each face as a ball around
 * a point. The points come from the head bones of characters and from tagged objects.
 */
#include "game/level/telling/Faces.h"

#include "game/level/player/AbstractCharacterController.h"
#include "platform/animation/Animator.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

std::vector<Rect> FacesOnScreen(const Camera& lens) {
    constexpr float ABOVE_NECK = 0.25f, RADIUS = 0.35f;  // units
    std::vector<Rect> faces;
    const auto add = [&](const Object& head, float size) {
        const Vector3 middle = head.Transform.Position() + Vector3(0, ABOVE_NECK * size, 0);
        // The distance from middle to crown on the screen is half the side of the square: 300 and
        // 320 give a side of 40.
        const Vector3 seen = lens.WorldToScreen(middle), crown = lens.WorldToScreen(middle + Vector3(0, RADIUS * size, 0));
        // What lies behind the camera is left out.
        if (seen.z > 0) faces.push_back({Vector2(seen) - (crown.y - seen.y), Vector2(seen) + (crown.y - seen.y)});
    };
    for (const auto* person : Scenes::Get().FindAll<AbstractCharacterController>())
        if (const Object* head = person->Animator ? person->Animator->Bone("Head") : nullptr) add(*head, 1);
    for (const Object* face : Scenes::Get().FindAllTagged("Face")) add(*face, face->Transform.Scale().y);
    return faces;
}

}  // namespace Game
