#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "game/developer/DebugMenuElements.h"

namespace Game {

class GameManager;

// A list of commands for developers and testers. A derived menu adds its lines in SetupUI.
class AbstractDebugMenuController : public Engine::Screen<DebugMenuElements> {
public:
    AbstractDebugMenuController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

protected:
    void ActivateUI() override;

    void AddButton(const std::string& name, std::function<void()> clickHandler, const std::string& description = {});
    void AddInputFieldButton(const std::string& name, std::function<void(const std::string&)> clickHandler, const std::string& defaultInput,
                             const std::string& description = {});
    // Shows what the handler answers to each click.
    void AddToggleButton(const std::string& name, std::function<std::string()> clickHandler, const std::string& defaultValue);

    // --- What both menus can do ---
    void HandleClearCacheClicked();
    void HandleClearOneTimeEventsClicked();
    void HandleAddFirebugsClicked();
    // One of everything that the player has none of. `isGiven` none: all.
    void GiveContent(const std::function<bool(const std::string& id)>& isGiven = {});

    GameManager& gameManager;

private:
    DebugMenuButtonElements& InstantiateButton(const DebugMenuButtonElements& buttonTemplate, const std::string& name);
};

}  // namespace Game
