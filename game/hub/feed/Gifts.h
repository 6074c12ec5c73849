#pragma once

namespace Engine {
class AbstractController;
}

namespace Game::Gifts {

// Shows all firebugs that others have given for the player's posts, over this screen. They are the player's as soon as they are claimed.
void Show(Engine::AbstractController& screen);

}  // namespace Game::Gifts
