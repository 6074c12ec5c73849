/*
 * Checks that the clothing catalogue, the character models and the shop's products agree, that a
 * clothing id with the wrong number of parts is refused, and that a change of clothes touches just
 * the body parts it names. Tests that use the manager call Start() first, and Play() as well where
 * they need a current user. The first test loads the packages through a task chain and has to wait
 * for it before it may make any model.
 */
#include "game/characters/CharacterPackages.h"
#include "game/characters/CharacterVisuals.h"
#include "game/characters/ClothingTasks.h"
#include "platform/scene/Object.h"
#include "support/PlayedGame.h"

using namespace Game::Home;

class CharacterPackagesTest : public PlayedGame {};

// The list, the models and the catalogue fit together.
TEST_F(CharacterPackagesTest, EveryCharacterWearsWhatTheListNames) {
    Start();
    const CharacterPackages& packages = *manager->CharacterPackages;
    ASSERT_GT(packages.ClothingItems.Size(), 20u);
    // An id without a package goes in among the real ones: the chain must still finish, and making
    // that character must give null.
    std::vector<std::string> ids = {"nobody"};
    for (const auto& [id, package] : packages.Packages) ids.push_back(id);
    const auto chain = packages.LoadCharacters(ids);
    bool loaded = false;
    chain->Execute([&] { loaded = true; });
    ASSERT_TRUE(FramesUntil([&] { return loaded; }));
    EXPECT_EQ(packages.InstantiateCharacter("nobody"), nullptr);
    std::map<std::string, CharacterVisuals*> models;
    for (const auto& [id, item] : packages.ClothingItems) {
        EXPECT_TRUE(manager->CommerceManager->GetProductByID(id)) << id;
        EXPECT_EQ(ClothingItem::FromID(id).ID(), id);
        CharacterVisuals*& model = models[item.CharacterID];
        if (!model) {
            Platform::Object* object = packages.InstantiateCharacter(item.CharacterID);
            ASSERT_TRUE(object) << item.CharacterID;
            model = object->GetBelow<CharacterVisuals>();
            ASSERT_TRUE(model) << item.CharacterID;
        }
        EXPECT_NO_THROW(model->SetBodyPart(item.BodyPartID, item.PartName)) << id;
    }
}

TEST_F(CharacterPackagesTest, AnItemOfClothingHasThreeParts) {
    // These have zero, one and three separators, where a whole id such as "A#hair#C" has exactly
    // two.
    for (const char* id : {"", "Avatar_Male#hair", "Avatar_Male#hair#HairA#B"})
        EXPECT_THROW(ClothingItem::FromID(id), std::exception) << id;
}

TEST_F(CharacterPackagesTest, OnlyNamedBodyPartsChange) {
    Start();
    Play();
    const std::string before = manager->User->Clothes.Clothes["head"]->ClothingItemID;
    std::make_shared<UpdateClothesTask>(manager->User, UpdateClothesTask::Items{{"hair", {"HairC", {1, 0, 0, 1}}}}, false)->Execute();
    EXPECT_EQ(manager->User->Clothes.Clothes["hair"]->ClothingItemID, "HairC");
    EXPECT_EQ(manager->User->Clothes.Clothes["head"]->ClothingItemID, before);
}
