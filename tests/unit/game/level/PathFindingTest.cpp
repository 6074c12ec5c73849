/*
 * Checks which moves the planner finds on small grids drawn as text. Draw turns the rows into
 * tiles and then fills the map from them, and Plan or a direct call to PathFinding asks for a way
 * from a cell. Some tests use the game's own move lists, others a PathData made on the spot. Draw
 * only adds tiles, so a test that draws twice has to destroy the old ones in between.
 */
#include "LevelWorld.h"
#include "game/level/grid/PathFinding.h"
#include "platform/scene/Scenes.h"

using namespace Platform;
using namespace Game;

class PathFindingTest : public LevelWorld {
protected:
    using Actions = PlayerController::PlayerActions;

    // Rows of characters as a level has them, the lower left one in cell (0, 0, 0): "=" floor, "#" block, "." a tile that is a gap.
    void Draw(const std::vector<std::string>& rows) {
        for (int column = 0; column < static_cast<int>(rows.size()); ++column) {
            // The last string is the lowest row, and what is called column here is the height. For
            // {" =", "=#"}, height 0 reads "=#" and gives a floor at (0, 0, 0) and a block at (1,
            // 0, 0); height 1 gives a floor at (1, 1, 0).
            const std::string& row = rows[rows.size() - 1 - column];
            for (int i = 0; i < static_cast<int>(row.size()); ++i) {
                if (row[i] == '=') Floor({i, column, 0});
                if (row[i] == '#') Put({i, column, 0}, Types::Block);
                if (row[i] == '.') Put({i, column, 0}, Types::Empty);
            }
        }
        // Comes after the loop, so that the map is filled when all tiles are there.
        map.Init(0);
    }

    // The first plan of all lists, as the planner takes it.
    PlanPointer Plan(Grid from, bool facingRight) {
        const AutoMoveListData& data = PathFinding::AutoMoveList();
        // The order of the lists is the order of preference: a later list is asked only if those
        // before it gave no plan.
        for (const auto* list : {&data.AutoMovePriorityList, &data.HighPriorityList, &data.LowPriorityList}) {
            const auto plans = PathFinding::GetMovePlans(*list, map.CurrentMap(), from, facingRight);
            if (!plans.empty()) return plans.front();
        }
        return {};
    }

    Tilemap map;
};

TEST_F(PathFindingTest, TheGamesTemplatesFitOnBothSides) {
    // From is a cell in the lower row and To one in the upper row, both as seen when going right.
    // An empty Action means that no plan may be found.
    struct {
        const char* What;
        std::vector<std::string> Rows;
        int From;
        std::optional<Actions> Action;
        int To = 0;
    } const cases[] = {
        {"a wall", {" =", "=#"}, 0, Actions::BracedClimb, 1},
        {"a wall beyond a gap", {"  =", "= #"}, 0, Actions::JumpToBraced, 2},
        {"a wall beyond a marked gap", {"  =", "=.#"}, 0, Actions::JumpToBraced, 2},
        {"a floating floor", {" =", "= "}, 0, Actions::FreehangClimb, 1},
        {"a floating floor above another", {" =", "=="}, 0, Actions::FreehangClimb, 1},
        {"a floating floor beyond a gap", {"  =", "=  "}, 0, Actions::JumpToFreehang, 2},
        {"a ceiling in the way", {"==", "=#"}, 0, {}},
        {"a wall too high", {" #", "=#"}, 0, {}},
        {"a wall two gaps away", {"   =", "=  #"}, 0, {}},
        {"even ground", {"  ", "=="}, 0, {}},
    };
    for (const auto& [what, rows, from, action, to] : cases)
        for (const bool right : {true, false}) {
            SCOPED_TRACE(std::string(what) + (right ? ", to the right" : ", to the left"));
            // Going left, the rows are reversed and each cell i becomes last - i. For the wall
            // beyond a gap, last is 2, so the way from 0 to 2 becomes one from 2 to 0.
            const int last = static_cast<int>(rows[0].size()) - 1;
            std::vector<std::string> drawn = rows;
            if (!right)
                for (std::string& row : drawn) std::reverse(row.begin(), row.end());
            Draw(drawn);

            const PlanPointer plan = Plan({right ? from : last - from, 0, 0}, right);
            EXPECT_EQ(bool(plan), action.has_value());
            // Without this check a missing plan would be dereferenced; the expectation above has
            // already reported it.
            if (plan && action) {
                const auto step = plan->PopStep();
                ASSERT_TRUE(step);
                EXPECT_EQ(step->Action, *action);
                EXPECT_EQ(step->Goal->ParentTile->Grid, Grid(right ? to : last - to, 1, 0));
                // The ledge is grabbed on the side the player comes from: by its left edge when
                // going right.
                EXPECT_EQ(step->Goal->WayPointType, right ? Points::GrabLeft : Points::GrabRight);
                EXPECT_TRUE(plan->IsEmpty());
            }
            // The next case is drawn into the same scene, and tiles left over would mix with it.
            for (Object* tile : Scenes::Get().FindAllTagged("Tile")) tile->Destroy();
        }
}

TEST_F(PathFindingTest, MirrorsAPictureRoundTheStartCell) {
    PathData path;  // one cell behind the player, two ahead
    path.TotalRows = 4;
    path.Start = {1, 0, 0};
    // Start is index 1, so this reads: a block behind the player, floor below it, anything one
    // ahead, a gap two ahead.
    path.MapData = {Types::Block, Types::Floor, Types::Any, Types::Empty};
    Draw({"# == #"});
    // Facing right from cell 2, the cell behind is 1, where nothing is drawn, so the block is
    // missing.
    EXPECT_TRUE(PathFinding::GetMovePlans({&path, 1}, map.CurrentMap(), {2, 0, 0}, true).empty());
    for (Object* tile : Scenes::Get().FindAllTagged("Tile")) tile->Destroy();
    Draw({"  =#"});
    // Facing left, behind means cell 3, which holds the block. Cell 1 may be anything, and cell 0
    // has no tile, which passes for Empty.
    EXPECT_EQ(PathFinding::GetMovePlans({&path, 1}, map.CurrentMap(), {2, 0, 0}, false).size(), 1u);
    EXPECT_TRUE(PathFinding::GetMovePlans({&path, 1}, map.CurrentMap(), {2, 0, 0}, true).empty());
}

TEST_F(PathFindingTest, AClickFindsTheWayToALedgeAndNoOther) {
    Draw({"=   =", "#= =#"});
    const auto way = [&](int from, int to) { return PathFinding::GetClickMoveSteps(map.CurrentMap(), {from, 0, 0}, {to, 1, 0}); };
    // One way to the right and one to the left, each to the ledge in the next column.
    for (const auto& [from, to] : {std::pair(3, 4), {1, 0}}) {
        const PlanPointer plan = way(from, to);
        ASSERT_TRUE(plan) << from;
        EXPECT_EQ(plan->PopStep()->Goal->ParentTile->Grid, Grid(to, 1, 0));
    }
    EXPECT_FALSE(way(1, 2)) << "nothing is there";
    // From column 1 the ledge in column 4 is three columns away, while the one that can be reached
    // lies in column 0.
    EXPECT_FALSE(way(1, 4)) << "too far";
}

TEST_F(PathFindingTest, APictureReadsAsItWasDrawn) {
    PathData path;
    path.ImportDataFromArray({{Types::Floor, Types::Empty}, {Types::Block, Types::Floor}, {Types::Any, Types::Ramp}});
    EXPECT_EQ(path.TotalRows, 3);
    EXPECT_EQ(path.TotalColumns, 2);
    // The outer list holds the rows, so At takes the row first and then the place within it.
    EXPECT_EQ(path.At(1, 0), Types::Block);
    EXPECT_EQ(path.At(2, 1), Types::Ramp);
}

TEST_F(PathFindingTest, MovesWithoutAGoalAreLeftOutAndMovesWithoutATileEndThePlan) {
    Floor({0, 0, 0});
    // The first two points differ only in z, by the same amount to either side, so they are
    // equally near to a player coming from cell 0. The third is further off.
    Put({1, 0, 0}, Types::Floor, {{Points::Stand, {-0.5f, -1, 0.1f}}, {Points::Stand, {-0.5f, -1, -0.1f}}, {Points::Stand, {0.5f, -1, 0}}});
    map.Init(0);
    PathData path;
    path.TotalRows = 3;
    path.MapData = {Types::Floor, Types::Floor, Types::Any};
    const auto move = [](int to, Points point, Actions action) {
        PathAnimation made;
        made.EndGrid = {to, 0, 0};
        made.EndWayPointType = point;
        made.Action = action;
        return made;
    };
    // The first move is skipped, as the tile in cell 1 has no EdgeLeft. The second makes the only
    // step. The third leads to cell 2, where no tile is, and ends the plan, so Vault is never
    // reached.
    path.PathAnimations = {move(1, Points::EdgeLeft, Actions::Idle), move(1, Points::Stand, Actions::JumpSmall),
                           move(2, Points::Stand, Actions::Idle), move(1, Points::Stand, Actions::Vault)};
    const auto plans = PathFinding::GetMovePlans({&path, 1}, map.CurrentMap(), {0, 0, 0}, true);
    ASSERT_EQ(plans.size(), 1u);
    const auto step = plans[0]->PopStep();
    ASSERT_TRUE(step);
    EXPECT_EQ(step->Action, Actions::JumpSmall);
    // The z of the goal is what tells the two equal points apart: -0.1 belongs to the one added
    // second.
    EXPECT_EQ(step->Goal->Owner().Transform.LocalPosition().z, -0.1f) << "of two as near the later one";
    EXPECT_TRUE(plans[0]->IsEmpty());
}
