/*
 * Teaches the resource system to turn a ".surface" file, which holds JSON, into a material with
 * its bounce and friction.
 */
#include "platform/physics2d/PhysicsMaterial2D.h"

#include <nlohmann/json.hpp>

#include "platform/core/Json.h"
#include "platform/resources/Resources.h"

namespace Platform {

void PhysicsMaterial2D::AddKind(Resources& resources) {
    resources.AddKind({{".surface"},
                       [](const ResourceFile& file) {
                           const Json values = ParseJson(file.Bytes, file.Path);
                           auto material = std::make_shared<PhysicsMaterial2D>();
                           // Both keys must be there: at() throws for a missing one, so the
                           // defaults of the class don't step in.
                           material->Bounce = values.at("bounce").get<float>();
                           material->Friction = values.at("friction").get<float>();
                           return material;
                       },
                       {}});
}

}  // namespace Platform
