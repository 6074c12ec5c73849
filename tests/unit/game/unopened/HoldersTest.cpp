// Holders of controls that no canvas has yet.
#include "game/unopened/QuestCostIndicatorElements.h"
#include "game/unopened/VaZuridIVEProfileElements.h"
#include "support/TinyWorld.h"

using namespace Game;
using Platform::Object;

using UnopenedHolders = TinyWorld;

TEST_F(UnopenedHolders, AnIndicatorTellsWhatThePlayerCanAfford) {
    Runtime();
    auto& holder = Object::MakeElement("Cost", nullptr).Add<QuestCostIndicatorElements>();
    // Goes through the addresses of the three pointer fields, so each one is filled with a picture
    // of its own below the holder.
    for (auto* image : {&holder.bgImage, &holder.indicatorIcon, &holder.indicatorIconBG})
        *image = &Object::MakeElement("Picture", &holder.Owner()).Add<Platform::Image>();
    // Only the sprite for what can be afforded is given, so an empty icon stands for the other
    // answer.
    holder.canAffordSprite = std::make_shared<Platform::Sprite>();
    // The order matters: the second round has to take away the sprite that the first one set.
    for (const bool canAfford : {true, false}) {
        holder.UpdateIndicator(canAfford);
        EXPECT_EQ(holder.indicatorIcon->Sprite != nullptr, canAfford);
    }
}

TEST_F(UnopenedHolders, ATabShowsItsCountAndWhetherItLeadsOn) {
    Runtime();
    auto& tab = Object::MakeElement("Tab", nullptr).Add<VaZuridIVEProfileTabElements>();
    // The texts are set by hand, as there is no canvas here to do it, and they must be there
    // before SetInteractable colours them.
    tab.value = &Object::MakeElement("Value", &tab.Owner()).Add<Engine::LocalisedText>();
    tab.title = &Object::MakeElement("Title", &tab.Owner()).Add<Engine::LocalisedText>();
    // Each direction is checked on one text only: the value when it is switched on, the title when
    // it is switched off.
    tab.SetInteractable(true);
    EXPECT_EQ(tab.value->color, VaZuridIVEProfileTabElements::enabledColor);
    tab.SetInteractable(false);
    EXPECT_EQ(tab.title->color, VaZuridIVEProfileTabElements::disabledColor);
}
