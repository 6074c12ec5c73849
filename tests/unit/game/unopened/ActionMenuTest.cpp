// What there is to do next.
#include "game/data/definitions/GameDefinitions.h"
#include "game/unopened/ActionFactory.h"
#include "game/unopened/ActionMenuCanvasController.h"
#include "platform/core/Random.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
namespace Hands = Platform::Hands;

namespace {

// Stands in for a real definition: the factory is given nothing but a kind, and the id stays
// empty. The base is initialised before the member, so it copies the parameter before the move
// empties it.
struct Item : AbstractContentItemDefinition {
    explicit Item(std::string type) : AbstractContentItemDefinition(type, ""), type(std::move(type)) {}
    std::string ContentType() const override { return type; }
    std::string type;
};

std::string Types(const ActionFactory::Items& items) {
    std::string types;
    for (const ContentPointer& item : items) types += item->ContentType() + " ";
    return types;
}

}  // namespace

class ActionMenu : public PlayedGame {
protected:
    ActionMenu() {
        Start();
        Play();
    }
};

// Two items of one kind come first in the list, so a factory that simply took the first two would
// give "Vuv Vuv".
TEST_F(ActionMenu, ProposesEachKindBeforeAnyComesAgain) {
    ActionFactory factory;
    const ActionFactory::Items items = {std::make_shared<Item>("Vuv"), std::make_shared<Item>("Vuv"), std::make_shared<Item>("Quiz"),
                                        std::make_shared<Item>("DailyQuestion")};
    factory.AddContent(items);
    EXPECT_EQ(Types(factory.Build(2)), "Vuv Quiz ");
    // Asked for more than there is, it gives what it has. The second Vuv comes only now, next to
    // the first one, and the DailyQuestion is not among them.
    EXPECT_EQ(Types(factory.Build(5)), "Vuv Vuv Quiz ");
    // The same pointers that were added are handed back, which leaves only items[2], the quiz.
    factory.RemoveContent({items[0], items[1], items[3]});
    EXPECT_EQ(Types(factory.Build(3)), "Quiz ");
}

TEST_F(ActionMenu, LeadsToWhatIsChosen) {
    auto& menu = manager->CurrentGameState->CreateController<ActionMenuCanvasController>();
    const ContentPointer quiz = *manager->GameDefinitions->VornContent.Find("jesus_and_the_fishermen_quiz");
    const auto args = std::make_shared<ActionMenuArgs>(ActionMenuArgs::ActionMenuType::Preset, ActionMenuArgs::Items{quiz});
    menu.GetInitialiseAndActivateTasks({}, args)->Execute();
    Frames(150);
    // A single item takes the middle button, and the left one is not to be found.
    EXPECT_FALSE(Hands::Find("leftAction"));
    Hands::Tap("middleAction/button");
    EXPECT_TRUE(FramesUntil([] { return Hands::Find("QuizTypeSelectorCanvas"); }));
    EXPECT_FALSE(Hands::Find("ActionMenuCanvas"));
}
