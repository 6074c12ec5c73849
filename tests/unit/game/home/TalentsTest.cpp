// The talents room and the list of talents: a point is spent once, and never lost.
#include "game/data/inventory/InventoryManager.h"
#include "game/home/PlayerHomeState.h"
#include "game/home/talents/AttributeAllocationState.h"
#include "game/home/talents/TalentsRoom.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Pointer.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Vector2;
namespace Hands = Platform::Hands;

class Talents : public PlayedGame {
protected:
    Talents() {
        Start();
        // Points into the profile of the running game, so tests can set the points and see what
        // the rooms make of them.
        data = &Play().AttributeData;
    }

    // False when it doesn't come within ten seconds of the game.
    bool Await(const std::string& element) {
        for (int i = 0; i < 600 && !Hands::Find(element); ++i) Frames(1);
        return Hands::Find(element);
    }
    // Waits for the element first, so taps can follow each other without counting the frames of
    // the movement between them.
    void Tap(const char* element) {
        ASSERT_TRUE(Await(element)) << element;
        Hands::Tap(element);
        Frames(3);
    }
    void GoToBoard() {
        manager->SetNextState<PlayerHomeState>();
        Tap("leftButton");
        Tap("EnterButton");
        ASSERT_TRUE(Await("TalentsRoomCanvas/closeButton"));
        // Any plaque would do: this first tap opens no card but brings the board near.
        TapTalent(AttributeType::Speedy);
        ASSERT_TRUE(Await("resetButton"));
        // PlaceOf() goes through the camera, so the camera has to stand still before a plaque is
        // aimed at.
        Frames(120);
    }
    static AttributeObject& Plaque(AttributeType type) {
        for (AttributeObject* plaque : Platform::Scenes::Get().FindAll<AttributeObject>())
            if (plaque->AttributeType == type) return *plaque;
        throw std::runtime_error("It is not there.");
    }
    static Vector2 PlaceOf(AttributeType type) {
        return Platform::Camera::Main()->WorldToScreen(Plaque(type).Owner().Transform.Position());
    }
    void TapTalent(AttributeType type) {
        Hands::TapAt(PlaceOf(type));
        Frames(3);
    }
    // Also used when nothing can be learned: the same button then leads to the reason, which has
    // to be closed before going on.
    void Learn(AttributeType type) {
        TapTalent(type);
        Tap("attributePurchaseButton");
    }
    static int Stars(AttributeType type) {
        // Counts what is drawn on the plaque, not what the data says, so the tests see whether
        // both agree.
        return static_cast<int>(std::ranges::count_if(Plaque(type).ticks, [](const auto& tick) { return tick->Shown(); }));
    }
    static std::string TextOf(const char* element) { return Hands::Describe(*Hands::Find(element)).Text; }
    // Points not yet spent and points in talents together. Spending and taking back only move
    // points between the two, so the sum must not change.
    int AllPoints() const {
        int all = data->UnspentAttributePoints;
        for (const auto& [type, points] : data->PlayerAttributes) all += points;
        return all;
    }
    // Two fingers go down and up together.
    void TapBoth(Vector2 first, Vector2 second) {
        Platform::Input& input = Platform::Input::Get();
        for (const auto phase : {Platform::Touch::Phase::Began, Platform::Touch::Phase::Ended}) {
            input.FeedTouch(0, phase, first);
            input.FeedTouch(1, phase, second);
            Frames(2);
        }
    }
    // Whatever is tapped in whatever order, no point comes or goes.
    void TapAtRandom(const std::vector<std::string>& elements, const std::function<Vector2()>& elsewhere) {
        Platform::Random& chance = Platform::Random::Get();
        const int all = AllPoints();
        int fewest = all;
        for (int i = 0; i < 400; ++i) {
            // The two places from elsewhere() are always there, so there is something to tap even
            // when no button can be found. A name that is listed twice is chosen twice as often.
            std::vector<Vector2> places = {elsewhere(), elsewhere()};
            for (const std::string& name : elements)
                if (const auto* button = Hands::Find(name)) places.push_back(button->Rect()->WorldRect().Centre());
            const auto any = [&] { return places[chance.Index(static_cast<int>(places.size()))]; };
            // Both fingers may land on the same button or on two that contradict each other, such
            // as buying and closing. These are the cases in which a point could be spent twice.
            TapBoth(any(), any());
            Frames(chance.Index(20));
            // Checked after every tap, so the message names the one that broke the rule. ASSERT
            // leaves this method at the first such case.
            ASSERT_EQ(AllPoints(), all) << "after tap " << i;
            ASSERT_GE(data->UnspentAttributePoints, 0) << "after tap " << i;
            for (const auto& [type, points] : data->PlayerAttributes) ASSERT_LE(points, AttributePointData::MAXIMUM_POINTS_PER_SKILL);
            fewest = std::min(fewest, data->UnspentAttributePoints);
        }
        // If no point was ever spent, the sum would be right without having been tested.
        EXPECT_LT(fewest, all) << "some were spent";
    }

    AttributePointData* data;
};

TEST_F(Talents, PointsBecomeStarsAndComeBack) {
    // Five fill one talent and the sixth goes to another, so both reasons for a refusal can be
    // reached.
    data->UnspentAttributePoints = 6;
    GoToBoard();
    EXPECT_FALSE(Hands::Find("attributeCanvas")) << "the first tap only brings the board near";
    EXPECT_EQ(TextOf("pointsToSpendText"), "Points: 6");
    for (int i = 1; i <= 5; ++i) {
        Learn(AttributeType::QuickClimber);
        EXPECT_EQ(Stars(AttributeType::QuickClimber), i);
    }
    // One point is still left, so only the full talent can be the reason.
    Learn(AttributeType::QuickClimber);
    EXPECT_EQ(TextOf("noPurchaseReasonText"), "You can't get any better at this. Wonderful!");
    Tap("noPointsCloseButton");
    Learn(AttributeType::LuckySave);
    EXPECT_EQ(TextOf("pointsToSpendText"), "Points: 0");
    // The talent is full and the points are gone as well: now the missing points are named first.
    Learn(AttributeType::QuickClimber);
    EXPECT_TRUE(TextOf("noPurchaseReasonText").starts_with("You have no points left."));
    Tap("noPointsCloseButton");

    Tap("resetButton");
    // No keeps everything as it was; only Yes gives back all six points, from both talents.
    Tap("resetPopupNoButton");
    EXPECT_EQ(Stars(AttributeType::LuckySave), 1);
    Tap("resetButton");
    Tap("resetPopupYesButton");
    EXPECT_EQ(Stars(AttributeType::LuckySave) + Stars(AttributeType::QuickClimber), 0);
    EXPECT_EQ(TextOf("pointsToSpendText"), "Points: 6");

    Tap("resetButton");
    // The question is still open when this is tapped. The first tap leads away from the board and
    // has to take the question with it, the second leads out of the room.
    Tap("TalentsRoomCanvas/closeButton");
    EXPECT_FALSE(Hands::Find("resetPopupCanvas")) << "it doesn't stay over the room";
    Tap("TalentsRoomCanvas/closeButton");
    EXPECT_TRUE(Await("PlayerHomeCanvas/closeButton"));
}

TEST_F(Talents, TwoQuickTapsThatCloseACardOpenNoTalentBehindIt) {
    GoToBoard();
    // The slow case comes first and shows that a talent really lies behind the cross. Without
    // that, the quick case would pass even if there were nothing to hit.
    for (const bool quick : {false, true}) {
        TapTalent(AttributeType::Speedy);
        const Vector2 cross = Hands::Find("attributeCloseButton")->Rect()->WorldRect().Centre();
        Tap("attributeCloseButton");
        ASSERT_FALSE(Hands::Find("attributeCanvas"));
        // Makes the next touch count as a tap of its own and not as the second of two quick ones.
        if (!quick) Platform::Pointer::Get().ForgetTap();
        for (const auto phase : {Platform::Touch::Phase::Began, Platform::Touch::Phase::Ended}) {
            // Another finger, at the place where the cross was before the card closed.
            Platform::Input::Get().FeedTouch(1, phase, cross);
            Frames(2);
        }
        EXPECT_EQ(Hands::Find("attributeCanvas") == nullptr, quick);
        // The slow tap has opened a card, which must be gone before the next round begins.
        if (!quick) Tap("attributeCloseButton");
    }
}

TEST_F(Talents, NoOrderOfTapsSpendsAPointTwiceOrLosesOne) {
    // More than one talent can take, so chance can spread them and reach full talents too.
    data->UnspentAttributePoints = 12;
    GoToBoard();
    // Buying is listed twice to happen more often, as the reset buttons keep taking the points
    // back.
    TapAtRandom({"attributePurchaseButton", "attributePurchaseButton", "attributeCloseButton", "noPointsCloseButton", "resetButton",
                 "resetPopupYesButton", "resetPopupNoButton"},
                [] { return PlaceOf(static_cast<AttributeType>(Platform::Random::Get().Index(10))); });
}

TEST_F(Talents, TheListSpendsEachPointOnce) {
    data->UnspentAttributePoints = 12;
    manager->SetNextState<AttributeAllocationState>();
    ASSERT_TRUE(Await("amountUnspentPoints"));
    // The list has no names for its rows here, so the touches fall at random on an area 500 wide
    // and 800 high where they lie.
    TapAtRandom({"resetPoints"},
                [] { return Vector2(1000 + Platform::Random::Get().Index(500), 80 + Platform::Random::Get().Index(800)); });
    Tap("AttributeDistributionCanvas/closeButton");
    EXPECT_TRUE(Await("OlvaneHudCanvas"));
}

TEST_F(Talents, OnlyOwnedToolsArePainted) {
    manager->InventoryManager->AddItems("Lantern");
    manager->SetNextState<PlayerHomeState>();
    ASSERT_TRUE(Await("PlayerHomeCanvas"));
    const auto tools = Platform::Scenes::Get().FindAll<TalentObject>();
    EXPECT_EQ(tools.size(), 9u);
    for (const TalentObject* tool : tools) {
        // Each tool shows either itself or its placeholder, never both. With one item owned, eight
        // of the nine must show the placeholder.
        const bool owned = tool->EnhancementType == ContentDefines::PlayerInventoryItemTypes::Lantern;
        EXPECT_EQ(tool->talentObject->Shown(), owned);
        EXPECT_EQ(tool->placeholderObject->Shown(), !owned);
    }
}
