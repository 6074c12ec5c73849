// The card of a playable story.
#include "game/unopened/VuvContentSelectorItem.h"
#include "support/PlayedGame.h"

using namespace Game;
using Platform::Object;

class StoryCard : public PlayedGame {
protected:
    // Builds the card from loose objects instead of a canvas. Every reference the two calls under
    // test use has to be set here.
    StoryCard() {
        Start();
        card.Button = &Object::Make("button").Add<Platform::Button>();
        card.background = &Object::Make("background").Add<Platform::Image>();
        card.newIcon = &Object::Make("new");
        card.starContainer = &Object::Make("stars");
        card.unreleasedContainer = &Object::Make("unreleased");
        card.requiredRank = &Object::Make("rank").Add<Engine::LocalisedText>();
        card.dateReleased = &Object::Make("date").Add<Engine::LocalisedText>();
        card.dateReleased->SetLocalisedTextID("interface.QUIZ.SELECTOR.QUIZ");
        for (int i = 0; i < 3; ++i) card.stars.push_back(&Object::Make("star").Add<Platform::Image>());
        // Two separate sprites, so comparing the pointers tells a star that is on from one that is
        // off.
        card.starOn = std::make_shared<Platform::Sprite>();
        card.starOff = std::make_shared<Platform::Sprite>();
    }
    // Made after the base's constructor but before the body above, and so before Start().
    VuvContentSelectorItem& card = Object::Make("card").Add<VuvContentSelectorItem>();
};

TEST_F(StoryCard, ShowsItsStarsUntilItIsAStoryThatIsStillToCome) {
    card.SetStars({true, false, true});
    EXPECT_EQ(card.stars[0]->Sprite, card.starOn);
    EXPECT_EQ(card.stars[1]->Sprite, card.starOff);
    EXPECT_EQ(card.stars[2]->Sprite, card.starOn);

    card.SetUnreleased(Platform::DateTime(2031, 4, 7, 18));
    // The day has no leading zero, the month has two digits. Only this part is looked for, because
    // the words around it come from the localised text.
    EXPECT_NE(card.dateReleased->text.find("7/04/2031"), std::string::npos) << card.dateReleased->text;
    EXPECT_FALSE(card.Button->interactable);
    // Once the story is still to come, new stars are ignored. The middle star shows it: it was off
    // before, and this call would have lit it.
    card.SetStars({true, true, true});
    EXPECT_FALSE(card.starContainer->Active());
    EXPECT_EQ(card.stars[1]->Sprite, card.starOff);
}
