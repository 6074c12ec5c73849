// The bag of a level, with the real tools.
#include "game/data/inventory/InventoryManager.h"
#include "game/inventory/InventoryItemView.h"
#include "game/level/screens/PlayerInventoryCanvasController.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "support/PlayedGame.h"

using Items = Game::ContentDefines::PlayerInventoryItemTypes;
namespace Hands = Platform::Hands;

// Plays a level with the real bag and its bar, and checks that the bar shows what the bag holds.
// SetUp starts the game and finds a slingshot before the bar is activated, so each test begins
// with one tool in it. The tests change the bag directly or tap the bar by object name, let frames
// pass, and then read the slots with Shown.
class InventoryBar : public PlayedGame {
protected:
    void SetUp() override {
        Start();
        Play();
        bag = manager->InventoryManager.get();
        bar = &manager->CurrentGameState->CreateController<Game::PlayerInventoryCanvasController>();
        Find(Items::SlingShot);
        bar->GetInitialiseAndActivateTasks()->Execute();
        Frames(30);
        ASSERT_TRUE(bar->IsActive);
    }
    void Find(Items item) {
        // The bag takes product IDs, so the type goes by its name to the definition that has the
        // ID.
        bag->AddItems(manager->InventoryProductDefinitionManager->GetItemDefinitionByType(Game::ContentDefines::NameOf(item))->ID);
    }
    void Open() { Tap("arrowButton"); }
    void Tap(const std::string& name) {
        Hands::Tap(name);
        Frames(30);
    }
    // What is shown, as "kind" or "kind ×number"; the marked one in brackets.
    std::vector<std::string> Shown() const {
        std::vector<std::string> shown;
        for (const auto* slot : Platform::Scenes::Get().FindAll<Game::InventoryItemSlot>()) {
            // A slot without a view has nothing to show and is passed over, so the list has no
            // gaps.
            if (!slot->InventoryItemView) continue;
            std::string name = Game::ContentDefines::NameOf(slot->InventoryItemView->IconType);
            if (slot->HoldsConsumable) name += " x" + slot->InventoryItemView->countText->text;
            shown.push_back(slot->selectionIndicator->Active() ? "[" + name + "]" : name);
        }
        return shown;
    }
    using Strings = std::vector<std::string>;

    Platform::Ref<Game::InventoryManager> bag;
    Platform::Ref<Game::PlayerInventoryCanvasController> bar;
};

TEST_F(InventoryBar, ShowsWhatIsFoundAndUsedUp) {
    Find(Items::AnimalFeed);
    Find(Items::Lantern);
    Find(Items::AnimalFeed);
    EXPECT_EQ(Shown(), (Strings{"SlingShot", "Lantern", "AnimalFeed x2"}));
    // Feed was found twice: the first use leaves x1, the second takes the entry away, and the two
    // tools stay.
    for (const char* left : {"AnimalFeed x1", ""}) {
        bag->ActivateItem(Items::AnimalFeed);
        bag->UseCurrentlyActiveItem();
        Frames(1);
        EXPECT_EQ(Shown(), *left ? (Strings{"SlingShot", "Lantern", left}) : (Strings{"SlingShot", "Lantern"}));
    }
}

TEST_F(InventoryBar, ATapTakesAToolAndPutsItBack) {
    Open();
    Tap("iconButton");
    EXPECT_TRUE(bag->ItemActivated(Items::SlingShot));
    EXPECT_EQ(Shown(), Strings{"[SlingShot]"});
    EXPECT_GT(Hands::Find("selectedAbilityContainer")->Get<Platform::OpacityGroup>()->alpha, 0.9f);
    Open();
    Tap("iconButton");
    EXPECT_FALSE(bag->ItemActivated(Items::SlingShot));
    EXPECT_EQ(Shown(), Strings{"SlingShot"});
    EXPECT_LT(Hands::Find("selectedAbilityContainer")->Get<Platform::OpacityGroup>()->alpha, 0.1f);
}

TEST_F(InventoryBar, ClosesBeforeTheCameraOpens) {
    Open();
    // Starts at 1, so a handler that never runs can't pass for a closed bar.
    float alpha = 1;
    // Reads the opacity at the moment the event is raised; after the frames of the tap, a late
    // closing would look the same.
    bar->OnCameraClicked += Platform::Bind(bar.Get(), [&] { alpha = Hands::Find("content")->Get<Platform::OpacityGroup>()->alpha; });
    Tap("cameraButton");
    EXPECT_EQ(alpha, 0);
    // Tapped without the helper, whose 30 frames would give the bar time to finish opening; here
    // it gets 3.
    Hands::Tap("arrowButton");
    Frames(3);
    Hands::Tap("cameraButton");
    Frames(30);
    EXPECT_EQ(Hands::Find("content")->Get<Platform::OpacityGroup>()->alpha, 0) << "in the middle of opening, too";
}
