#pragma once

#include <recastnavigation/DetourCommon.h>
#include <recastnavigation/DetourCrowd.h>
#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshQuery.h>

#include <memory>

#include "platform/core/Maths.h"

// The walking library, for the sources of this folder only.
namespace Platform {

// Who walks on a surface, and where it lies.
struct WalkSettings {
    Vector3 Min, Max;
    float Radius, Height, StepHeight, SlopeLimit;
};

// Everything that can be walked on in a box, and those who walk there.
class WalkSurface {
    struct Free {
        void operator()(dtNavMesh* mesh) const { dtFreeNavMesh(mesh); }
    };
    std::unique_ptr<dtNavMesh, Free> mesh;

    explicit WalkSurface(dtNavMesh* mesh, float radius);

public:
    // None when there is nothing to walk on.
    static std::unique_ptr<WalkSurface> Build(const WalkSettings& settings);

    // The surface lies this far above the real ground, by the fineness of its heights.
    static constexpr float HEIGHT_STEP = 0.02f;

    struct Spot {
        dtPolyRef Polygon = 0;  // 0: there is none
        Vector3 Position = {0, 0, 0};
    };
    Spot NearestTo(Vector3 position, Vector3 reach) const;

    dtCrowd Crowd;  // after the mesh that it walks on
};

}  // namespace Platform
