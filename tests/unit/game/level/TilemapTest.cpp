/*
 * Checks how places in the world become cells, and which tile a cell gives. Tiles are put first
 * and then read by Init, which takes fixed ones into the map of their layer and draws them to the
 * middle of their cell. Moving tiles are looked up where they are at the moment and come before
 * fixed ones.
 */
#include "LevelWorld.h"

using namespace Platform;
using namespace Game;

TEST(GridTest, BordersBelongToTheCellWithTheEvenNumber) {
    // Cells are 2 wide. Sideways their middle is at twice their number, upwards one higher, so x 1
    // lies between 0 and 1 and goes to 0, while x 3 goes to 2.
    EXPECT_EQ(Grid(Vector3(1, 2, -1)), Grid(0, 0, 0));
    EXPECT_EQ(Grid(Vector3(3, 4, 1.01f)), Grid(2, 2, 1));
    EXPECT_EQ(Grid(Vector3(-3.01f, -0.01f, 0)), Grid(-2, -1, 0));
    EXPECT_EQ(Grid(2, 3, 1).GetPosition(), Vector3(4, 7, 2));
    EXPECT_EQ(Grid(Grid(-7, 5, -2).GetPosition()), Grid(-7, 5, -2));
    EXPECT_EQ(Grid(3, -1, 0).ToString(), "[3,-1,0]");
}

class TilemapTest : public LevelWorld {
protected:
    Tilemap map;
};

TEST_F(TilemapTest, KnowsTheFixedTilesOfEachLayer) {
    Tile& first = Put({-2, 0, 0});
    Tile& second = Put({3, 2, 0}, Types::Block);
    Tile& behind = Put({0, 0, 2});
    Put({1, 0, 0}, Types::Any);
    // Less than half a cell in each direction, so the tile still belongs to the same one.
    first.Owner().Transform.SetPosition(first.Owner().Transform.Position() + Vector3(0.7f, -0.4f, 0.3f));  // put by hand
    map.Init(0);

    EXPECT_EQ(map.GetTile({-2, 0, 0}), &first);
    EXPECT_EQ(first.Owner().Transform.Position(), Vector3(-4, 1, 0)) << "it has its place in the cell's middle";
    EXPECT_EQ(map.GetTile({3, 2, 0}), &second);
    EXPECT_EQ(map.GetTile({0, 0, 2}), &behind);
    for (const Grid gap : {Grid(1, 0, 0), Grid(0, 0, 0), Grid(4, 2, 0), Grid(-3, 0, 0), Grid(-2, -1, 0), Grid(-2, 0, 1)})
        EXPECT_EQ(map.GetTile(gap), nullptr) << gap.ToString();

    EXPECT_EQ(map.CurrentMap().LayerId, 0);
    // Asking for a layer without a map leaves the current one in use.
    map.ActivateMap(1);  // has no map
    EXPECT_EQ(map.CurrentMap().LayerId, 0);
    map.ActivateMap(2);
    EXPECT_EQ(map.CurrentMap().LayerId, 2);
    EXPECT_TRUE(map.CurrentMap().IsActivated);
}

TEST_F(TilemapTest, TheLaterOfTwoTilesInACellCounts) {
    Put({0, 0, 0});
    Tile& later = Put({0, 0, 0}, Types::Block);
    map.Init(0);
    EXPECT_EQ(map.GetTile({0, 0, 0}), &later);
}

TEST_F(TilemapTest, MovingTilesTakeTheirCellAlongAndHideWhatStandsThere) {
    Tile& fixed = Put({1, 0, 0});
    auto& moving = Put<DynamicTile>({0, 1, 0});
    auto& alone = Put<DynamicTile>({5, 5, 4});
    map.Init(0);
    EXPECT_EQ(map.GetTile({0, 1, 0}), &moving);
    EXPECT_EQ(map.GetTile({5, 5, 4}), &alone) << "on a layer without fixed tiles";

    // Halved, 1.6 gives 0.8 and so column 1, where the fixed tile stands. It is hidden but not
    // lost, and comes back once the moving one is destroyed.
    moving.Owner().Transform.SetPosition({1.6f, 0.9f, 0});
    Frames(1);
    EXPECT_EQ(map.GetTile({0, 1, 0}), nullptr);
    EXPECT_EQ(map.GetTile({1, 0, 0}), &moving);
    EXPECT_EQ(moving.Owner().Transform.Position(), Vector3(1.6f, 0.9f, 0)) << "it isn't drawn to the cell's middle";

    moving.Owner().Destroy();
    Frames(1);
    EXPECT_EQ(map.GetTile({1, 0, 0}), &fixed);
}

TEST_F(TilemapTest, APlayerMayStartWhereOnlyMovingTilesAre) {
    auto& moving = Put<DynamicTile>({0, 0, 0});
    map.Init(0);
    EXPECT_EQ(map.CurrentMap().GetTile(0, 0), &moving);
}
