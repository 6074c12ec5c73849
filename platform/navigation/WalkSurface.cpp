/*
 * Makes a mesh to walk on from the fixed solids in a box, by way of Recast, and sets up a Detour
 * crowd on it. Build passes the solids through columns of heights, open space, regions, outlines
 * and polygons; each stage needs the result of the one before. If a stage fails or no polygon is
 * left, there is no surface. Recast's grid counts in cells and height steps, while the settings
 * and Detour use world units.
 */
#include "platform/navigation/WalkSurface.h"

#include <recastnavigation/DetourNavMeshBuilder.h>
#include <recastnavigation/Recast.h>

#include "platform/physics/SolidGeometry.h"

namespace Platform {
namespace {

// An agent beyond this number gets no place in the crowd and stands still.
constexpr int MOST_WALKERS = 128;
constexpr int CORNERS = 6;  // of a polygon, at most

// Recast's objects have to go back through its own functions, not through delete.
template <auto Function>
struct FreeWith {
    void operator()(auto* object) const { Function(object); }
};

// The solids of the box, as columns of heights.
void Draw(rcContext& context, const WalkSettings& settings, float cell, int climb, rcHeightfield& heights) {
    const std::vector<Vector3> corners = FindFixedTriangles(settings.Min, settings.Max);
    const float flat = std::cos(glm::radians(settings.SlopeLimit));
    std::vector<unsigned char> areas;
    // Every three corners make a triangle, which gets one entry in areas.
    for (std::size_t i = 0; i < corners.size(); i += 3) {
        const Vector3 normal = glm::cross(corners[i + 1] - corners[i], corners[i + 2] - corners[i]);
        // Compares the slope without dividing by the length of the normal. At a limit of 45
        // degrees, the upright part must be at least 0.707 of the length. The absolute value makes
        // the winding of the triangle irrelevant.
        areas.push_back(std::abs(normal.y) >= flat * glm::length(normal) ? RC_WALKABLE_AREA : RC_NULL_AREA);
    }
    int width = 0, depth = 0;
    rcCalcGridSize(&settings.Min.x, &settings.Max.x, cell, &width, &depth);
    rcCreateHeightfield(&context, heights, width, depth, &settings.Min.x, &settings.Max.x, cell, WalkSurface::HEIGHT_STEP);
    // Without triangles there is no first corner to point at. The columns stay empty, and Build
    // ends without a surface.
    if (!areas.empty()) rcRasterizeTriangles(&context, &corners[0].x, areas.data(), static_cast<int>(areas.size()), heights, climb);
}

dtNavMesh* MakeMesh(const rcPolyMesh& polygons, const rcPolyMeshDetail& detail, const WalkSettings& settings) {
    // Detour's default filter lets through only polygons with some flag set; with 0 nothing could
    // be found or walked on.
    const std::vector<unsigned short> flags(polygons.npolys, 1);
    dtNavMeshCreateParams from{};
    from.verts = polygons.verts;
    from.vertCount = polygons.nverts;
    from.polys = polygons.polys;
    from.polyAreas = polygons.areas;
    from.polyFlags = flags.data();
    from.polyCount = polygons.npolys;
    from.nvp = polygons.nvp;
    from.detailMeshes = detail.meshes;
    from.detailVerts = detail.verts;
    from.detailVertsCount = detail.nverts;
    from.detailTris = detail.tris;
    from.detailTriCount = detail.ntris;
    from.walkableHeight = settings.Height;
    from.walkableRadius = settings.Radius;
    from.walkableClimb = settings.StepHeight;
    std::copy_n(polygons.bmin, 3, from.bmin);
    std::copy_n(polygons.bmax, 3, from.bmax);
    from.cs = polygons.cs;
    from.ch = polygons.ch;
    from.buildBvTree = true;

    unsigned char* data = nullptr;
    int size = 0;
    if (!dtCreateNavMeshData(&from, &data, &size)) return nullptr;
    dtNavMesh* mesh = dtAllocNavMesh();
    // On success the mesh takes over the data and frees it itself. Only after a failure is it
    // still ours to free.
    if (dtStatusSucceed(mesh->init(data, size, DT_TILE_FREE_DATA))) return mesh;
    dtFree(data);
    dtFreeNavMesh(mesh);
    return nullptr;
}

}  // namespace

std::unique_ptr<WalkSurface> WalkSurface::Build(const WalkSettings& settings) {
    // A radius of 0.3 gives cells of 0.1. The lower limit keeps a tiny radius from making the grid
    // huge.
    const float cell = std::max(settings.Radius / 3, 0.05f);
    // The climb is rounded down, the room and the radius up, so rounding does not let an agent
    // through where the settings forbid it.
    const int climb = static_cast<int>(settings.StepHeight / HEIGHT_STEP);
    const int room = static_cast<int>(std::ceil(settings.Height / HEIGHT_STEP));
    const int radius = static_cast<int>(std::ceil(settings.Radius / cell));

    rcContext context(false);
    const std::unique_ptr<rcHeightfield, FreeWith<rcFreeHeightField>> heights(rcAllocHeightfield());
    Draw(context, settings, cell, climb, *heights);
    // This first filter adds walkable places, on low things such as kerbs. The next two take
    // places away, at ledges and where the room overhead is too low.
    rcFilterLowHangingWalkableObstacles(&context, climb, *heights);
    rcFilterLedgeSpans(&context, room, climb, *heights);
    rcFilterWalkableLowHeightSpans(&context, room, *heights);

    const std::unique_ptr<rcCompactHeightfield, FreeWith<rcFreeCompactHeightfield>> open(rcAllocCompactHeightfield());
    const std::unique_ptr<rcContourSet, FreeWith<rcFreeContourSet>> outlines(rcAllocContourSet());
    const std::unique_ptr<rcPolyMesh, FreeWith<rcFreePolyMesh>> polygons(rcAllocPolyMesh());
    const std::unique_ptr<rcPolyMeshDetail, FreeWith<rcFreePolyMeshDetail>> detail(rcAllocPolyMeshDetail());
    const float sample = cell * 6, sampleError = HEIGHT_STEP;
    // Stops at the first failure, so no stage reads an unfinished result. Eroding by the radius
    // keeps the middle of an agent off the walls. A box with nothing to walk on is no error to
    // Recast, hence the count of polygons.
    const bool built = rcBuildCompactHeightfield(&context, room, climb, *heights, *open) && rcErodeWalkableArea(&context, radius, *open) &&
                       rcBuildDistanceField(&context, *open) && rcBuildRegions(&context, *open, 0, 8, 20) &&
                       rcBuildContours(&context, *open, 1.3f, 0, *outlines) && rcBuildPolyMesh(&context, *outlines, CORNERS, *polygons) &&
                       polygons->npolys > 0 && rcBuildPolyMeshDetail(&context, *polygons, *open, sample, sampleError, *detail);
    // The Detour data is a copy, so the Recast objects may go when this returns.
    dtNavMesh* mesh = built ? MakeMesh(*polygons, *detail, settings) : nullptr;
    return mesh ? std::unique_ptr<WalkSurface>(new WalkSurface(mesh, settings.Radius)) : nullptr;
}

WalkSurface::WalkSurface(dtNavMesh* mesh, float radius) : mesh(mesh) {
    // This is the parameter, not the member of the same name. The crowd keeps the plain pointer,
    // so the mesh has to outlive it.
    Crowd.init(MOST_WALKERS, radius, mesh);
}

WalkSurface::Spot WalkSurface::NearestTo(Vector3 position, Vector3 reach) const {
    Spot spot;
    // The reach goes to each side of the position. If no polygon lies within it, Polygon is 0 and
    // Position means nothing, so callers test Polygon first.
    Crowd.getNavMeshQuery()->findNearestPoly(&position.x, &reach.x, Crowd.getFilter(0), &spot.Polygon, &spot.Position.x);
    return spot;
}

}  // namespace Platform
