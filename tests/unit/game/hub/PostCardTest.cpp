// The card that every post in a feed copies.
#include "game/hub/creation/CachedPrayerCreator.h"
#include "game/hub/creation/CreatePrayerPrefabTask.h"
#include "game/manager/GameConfig.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "support/PlayedGame.h"

using namespace Game;

// Builds the card from its prefab at a width of 500 and checks the sizes that come of it, then
// checks that a started game has such a card and keeps it through a change of scene. The first
// test makes its own card through the creator, while the second only looks for the one that
// starting the game made.
class PostCard : public PlayedGame {
protected:
    static Platform::Rect PlaceOf(const Platform::Component& element) {
        const Platform::RectTransform& rect = *element.Owner().Rect();
        return {rect.OffsetMin(), rect.OffsetMax()};
    }
};

TEST_F(PostCard, IsLaidOutForItsColumn) {
    Start();
    // A ratio of 1 makes the picture square: 500 less 4 x 18.9 leaves 424.4 both ways. The setting
    // is static, so it is put back before the first check.
    const float ratio = std::exchange(GameConfig::VaZuridIVEValues.CreationsAspectRatio, 1.0f);
    Platform::Object& creator =
        Platform::Resources::Get().Load<Platform::Template>(CreatePrayerPrefabTask::PrayerPrefabCreatorPath)->Instantiate();
    auto& frame = *creator.GetBelow<CachedPrayerCreator>();
    frame.CreatePrayerPrefab(500);
    GameConfig::VaZuridIVEValues.CreationsAspectRatio = ratio;

    const PrayerPrefabElements& card = *frame.PrefabPrayer;
    EXPECT_NEAR(card.LayoutElement->preferredHeight, 564.8f, 0.01f);
    EXPECT_EQ(card.DialogBoxImage->Texture->Width(), 500);
    // The texture has whole dots, so 564.8 loses its fraction.
    EXPECT_EQ(card.DialogBoxImage->Texture->Height(), 564);
    const Platform::Rect picture = PlaceOf(*card.PrayerImage);
    EXPECT_NEAR(picture.Size().x, 424.4f, 0.01f);
    EXPECT_NEAR(picture.Size().y, 424.4f, 0.01f);
    EXPECT_NEAR(picture.Min.y, 2 * 18.9f + 54, 0.01f);
}

TEST_F(PostCard, IsReadyAfterTheStartAndSurvivesANewScene) {
    Start();
    // The new scene lists no objects, so the card has to come from before it.
    Write("Scenes/other.scene", R"({"objects": []})");
    Platform::Scenes::Get().Load("other");
    Frames(10);
    Platform::Object* card = Platform::Scenes::Get().Find("PrefabPrayer");
    ASSERT_NE(card, nullptr);
    EXPECT_GT(card->Get<PrayerPrefabElements>()->LayoutElement->preferredHeight, 300);
}
