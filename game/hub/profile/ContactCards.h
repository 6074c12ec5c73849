#pragma once

#include "game/hub/profile/ProfileDescriptionController.h"
#include "platform/screen/LayoutGroup.h"

// What the lists of players are put together from.
namespace Game::ContactCards {

inline constexpr const char* TITLE_BAR = "Prefabs/UI/HUB/TitleBar";
inline constexpr float TITLE_TEXT_HEIGHT_FRACTION = 0.075f;  // of the screen, as the next
inline constexpr float USER_PROFILE_HEIGHT_FRACTION = 0.15f;

// The width inside the padding of a scroll view's content.
float RoomIn(const Platform::Object& content);
// Lays out a title that was copied from TITLE_BAR into the content.
void SetupTitle(Platform::Object& title, const std::string& textID);
// Two columns of cards, at the end of the content.
Platform::GridGroup& MakeGrid(Platform::Object& content, const std::string& name, float room, float padding, Platform::Vector2 spacing);

// Makes a small card in the grid. Its owner executes the task.
Engine::TaskPointer AddCard(ProfileDescriptionController& card, const Platform::GridGroup& grid,
                            const std::shared_ptr<Engine::Contact>& contact);

}  // namespace Game::ContactCards
