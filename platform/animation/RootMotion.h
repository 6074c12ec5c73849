#pragma once

#include "platform/core/Maths.h"

namespace Platform {

// What an animation wants its model to do since the last notice; see Component::OnRootMotion. The animator itself moves nothing.
struct RootMotion {
    Vector3 Way;          // in the world, turned as the model stands at this moment
    Vector3 Position;     // where that leads
    Quaternion Rotation;  // the model's, with the animation's turn
};

}  // namespace Platform
