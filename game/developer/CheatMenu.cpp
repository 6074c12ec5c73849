/*
 * Opens a small menu of cheats to those who press a row of buttons in the right order. The
 * elements component follows the presses and raises an event once the sequence is complete; the
 * accessor controller answers it by switching to CheatMenuState, whose controller fills the menu
 * with lines. Leaving the menu leads to the map.
 */
#include "game/developer/CheatMenu.h"

#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/map/OlvaneMapState.h"
#include "platform/core/Log.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_GAME_STATE(CheatMenuState)
REGISTER_COMPONENT(CheatMenuAccessorCanvasElements)

// --- CheatMenuCanvasController ---

void CheatMenuCanvasController::SetupUI() {
    constexpr int EXPERIENCE = 500;
    // The elements are shared with the larger debug menu; this one has no use for the release
    // button and hides it.
    elements->releaseInfoButton->Owner().SetActive(false);
    AddButton("Clear Cache", [this] { HandleClearCacheClicked(); });
    AddButton("Add firebugs", [this] { HandleAddFirebugsClicked(); });
    AddButton("Generate New Quests", [this] {
        // Only empties the quests of each district; no new ones are made here.
        for (const auto& [id, district] : gameManager.Profile().DistrictData.Districts) {
            district->MainQuest.clear();
            district->SideQuests.clear();
        }
    });
    AddButton("Stretch Mind", [this] { gameManager.Profile().RankData.AddXP(EXPERIENCE); });
    AddButton(
        "Give me everything TEST",
        [this] {
            GiveContent([this](const std::string& id) {
                const auto* tool = gameManager.InventoryProductDefinitionManager->GetItemDefinitionById(id);
                // Content that is no tool is given, a tool only if it is not temporary and has a
                // price of 0. A tool that costs 50 is left out.
                const bool given = !tool || (!tool->TemporaryInventoryItem && tool->Price == 0);
                if (given) Platform::Log::Information("Given: " + id);
                return given;
            });
        },
        "Gives all content");
}

void CheatMenuCanvasController::ActivateUI() {
    // Binds the exit button anew instead of calling the base, as leaving must also switch to the
    // map.
    AddButtonListener(elements->exitButton, [this] {
        Deactivate();
        gameManager.SetNextState<OlvaneMapState>();
    });
}

// --- The way there ---

void CheatMenuAccessorCanvasElements::OnStart() {
    for (std::size_t i = 0; i < buttons.size(); ++i)
        buttons[i]->Clicked += Platform::Bind(this, [this, index = static_cast<int>(i)] { PressedButton(index); });
}

void CheatMenuAccessorCanvasElements::PressedButton(int index) {
    // With three buttons, presses 0, 1, 2 lead to 1, 2, 3, and 3 raises the event. A wrong press
    // goes back to 0 and does not count as a start, even on the first button. After the event no
    // index matches, so the next press resets it too.
    currentIndex = index == currentIndex ? currentIndex + 1 : 0;
    if (currentIndex == static_cast<int>(buttons.size())) OnCheatSequenceActivated.Raise();
}

void CheatMenuAccessorCanvasController::SetupUI() {
    elements->OnCheatSequenceActivated += Platform::Bind<&CheatMenuAccessorCanvasController::OpenMenu>(this);
}

void CheatMenuAccessorCanvasController::OpenMenu() {
    // Unsubscribes first, so that a second run through the sequence can't ask for the state again.
    elements->OnCheatSequenceActivated -= Platform::Bind<&CheatMenuAccessorCanvasController::OpenMenu>(this);
    gameManager.SetNextState<CheatMenuState>();
}

}  // namespace Game
