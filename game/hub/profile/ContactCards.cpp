#include "game/hub/profile/ContactCards.h"

#include "platform/render/Graphics.h"
#include "platform/screen/LayoutElement.h"

namespace Game::ContactCards {

static float ScreenHeight() {
    return Platform::Graphics::Get().ScreenSize().y;
}

float RoomIn(const Platform::Object& content) {
    return content.Rect()->Size().x - static_cast<float>(content.Get<Platform::VerticalGroup>()->padding.Both(0));
}

void SetupTitle(Platform::Object& title, const std::string& textID) {
    auto& size = *title.Get<Platform::LayoutElement>();
    size.preferredWidth = RoomIn(*title.Parent());
    size.preferredHeight = ScreenHeight() * TITLE_TEXT_HEIGHT_FRACTION;
    title.GetBelow<Engine::LocalisedText>()->SetLocalisedTextID(textID);
}

Platform::GridGroup& MakeGrid(Platform::Object& content, const std::string& name, float room, float padding, Platform::Vector2 spacing) {
    auto& grid = Platform::Object::MakeElement(name, &content).Add<Platform::GridGroup>();
    grid.Owner().Add<Platform::LayoutElement>().preferredWidth = room;  // also for a single card
    grid.columns = 2;
    grid.cellSize = {(room - 3 * padding) / 2, ScreenHeight() * USER_PROFILE_HEIGHT_FRACTION};
    grid.spacing = spacing;
    grid.padding.left = grid.padding.right = static_cast<int>(padding);
    return grid;
}

Engine::TaskPointer AddCard(ProfileDescriptionController& card, const Platform::GridGroup& grid,
                            const std::shared_ptr<Engine::Contact>& contact) {
    return card.GetInitialiseAndActivateTasks(std::make_shared<ProfileDescriptionControllerInitArgs>(grid.Owner(), grid.cellSize, true),
                                              std::make_shared<ProfileDescriptionControllerActivationArgs>(
                                                  std::make_shared<VaZuridIVEUser>(contact), MyStoryProfileDestination::Default));
}

}  // namespace Game::ContactCards
