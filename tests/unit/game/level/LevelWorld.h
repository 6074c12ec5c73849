/*
 * Builds levels in memory one tile at a time, so that tests can work on a grid without a level
 * file. The constructor names the asset folders before it calls Runtime, and Put then makes a tile
 * object with its way points hung below it. Floor goes through Put with a fixed set of five
 * points.
 */
#pragma once

#include "game/level/grid/DynamicTile.h"
#include "game/level/grid/Tilemap.h"
#include "platform/physics/SphereCollider.h"
#include "platform/scene/Object.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

// A tiny world with the game's own content, where tiles are put by cell.
class LevelWorld : public TinyWorld {
protected:
    using Types = Game::TileData::TileTypes;
    using Points = Game::WayPoint::WayPointTypes;

    LevelWorld() {
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        settings.Assets.emplace_back(TestsFolder() + "/practice");
        Runtime();
    }

    template <class TileKind = Game::Tile>
    TileKind& Put(Game::Grid cell, Types type = Types::Floor, std::initializer_list<std::pair<Points, Platform::Vector3>> points = {}) {
        Platform::Object& object = Platform::Object::Make("Tile");
        // The object stays inactive until the tile has its type and its points, so that nothing
        // which waits for activation meets it half built.
        object.SetActive(false);
        object.Tag = "Tile";
        object.Transform.SetPosition(cell.GetPosition());
        auto& tile = object.Add<TileKind>();
        tile.TileType = type;
        Platform::Object& container = Platform::Object::Make("WayPoints", &object);
        container.Tag = "WayPoint";
        for (const auto& [pointType, position] : points) {
            Platform::Object& point = Platform::Object::Make("Point", &container);
            // Positions count from the middle of the tile: Stand at (0, -1, 0) lies one unit below
            // it.
            point.Transform.SetLocalPosition(position);
            point.Add<Game::WayPoint>().WayPointType = pointType;
            auto& trigger = Platform::Object::Make("Trigger", &point).Add<Platform::SphereCollider>();
            trigger.IsTrigger = true;
            trigger.Radius = 0.25f;
        }
        object.SetActive(true);
        return tile;
    }
    // With the points of a real floor.
    Game::Tile& Floor(Game::Grid cell) {
        return Put(cell, Types::Floor,
                   {{Points::Stand, {0, -1, 0}},
                    {Points::EdgeLeft, {-1, -1, 0}},
                    {Points::EdgeRight, {1, -1, 0}},
                    {Points::GrabLeft, {-0.98f, -1.08f, 0}},
                    {Points::GrabRight, {0.98f, -1.08f, 0}}});
    }
};
