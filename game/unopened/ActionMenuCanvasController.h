#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/definitions/ContentItemDefinition.h"
#include "game/map/MapElements.h"

namespace Game {

class VUVDefinition;

// From what the menu proposes: these items as they are, some of a collection, or what belongs to a story.
struct ActionMenuArgs : Engine::Args {
    enum class ActionMenuType { Preset, Collection, Vuv };
    using Items = std::vector<ContentPointer>;

    ActionMenuArgs(ActionMenuType type, Items items) : ActionMenu(type), Content(std::move(items)) {}
    explicit ActionMenuArgs(const VUVDefinition& story) : ActionMenu(ActionMenuType::Vuv), VuvDefinition(&story) {}

    ActionMenuType ActionMenu;
    Items Content;
    const Game::VUVDefinition* VuvDefinition = nullptr;
};

// Up to three things to do next: a tap leads there. Without arguments they come from what the player owns.
class ActionMenuCanvasController : public Engine::Screen<ActionMenuCanvasElements> {
public:
    ActionMenuCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    using Items = ActionMenuArgs::Items;

    void ActivateUI() override;
    Items CreateActionsFromArgs() const;
    static Items CreateActionsFromCollection(const Items& collection);
    Items CreateActionsFromInventory() const;
    Items CreateActionsFromVuv(const VUVDefinition& story) const;
    void SetupActions(const Items& actions);
    void SetupAction(ActionElements& element, const ContentPointer& item);
    void DisableButtons();
    void HandleActionSelected(const ContentPointer& item);
    void ReportChoice(const std::string& choice, const std::string& id = {}) const;
    void AnimateActionsIn();

    std::shared_ptr<ActionMenuArgs> menuArgs;
};

}  // namespace Game
