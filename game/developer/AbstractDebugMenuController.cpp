/*
 * Builds a debug menu out of lines that are cloned from three templates in the elements: a plain
 * one, one with an input field and one with a toggle value. A derived menu calls the Add methods
 * while it sets itself up; each clones a line, fills in its texts and binds the click handler to
 * this controller. The commands at the end are shared by the derived menus and work directly on
 * the game manager's user, profile and inventory.
 */
#include "game/developer/AbstractDebugMenuController.h"

#include "engine/services/commerce/CommerceManager.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID DebugMenuCanvas = "Prefabs/UI/Canvas/DebugMenuCanvas";
}

namespace Game {

REGISTER_COMPONENT(DebugMenuButtonElements)
REGISTER_COMPONENT(DebugMenuElements)

AbstractDebugMenuController::AbstractDebugMenuController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DebugMenuCanvas), gameManager(AsGameManager(gameManager)) {}

// Closes the menu and no more. A derived menu that overrides this must call it or bind the exit
// button itself.
void AbstractDebugMenuController::ActivateUI() {
    AddButtonListener(elements->exitButton, [this] { Deactivate(); });
}

// --- Lines ---

DebugMenuButtonElements& AbstractDebugMenuController::InstantiateButton(const DebugMenuButtonElements& buttonTemplate,
                                                                        const std::string& name) {
    Platform::Object& line = InstantiateObject(buttonTemplate.Owner(), &elements->listContainer->Owner());
    line.Name = name;
    // A clone takes over the active state of its template, so it is switched on here in case the
    // template is kept hidden.
    line.SetActive(true);
    auto& button = *line.Get<DebugMenuButtonElements>();
    button.buttonText->text = name;
    return button;
}

void AbstractDebugMenuController::AddButton(const std::string& name, std::function<void()> clickHandler, const std::string& description) {
    auto& line = InstantiateButton(*elements->plainButton, name);
    line.description->text = description;
    line.button->Clicked += Platform::Bind(this, std::move(clickHandler));
}

void AbstractDebugMenuController::AddInputFieldButton(const std::string& name, std::function<void(const std::string&)> clickHandler,
                                                      const std::string& defaultInput, const std::string& description) {
    auto& line = InstantiateButton(*elements->inputFieldButton, name);
    line.description->text = description;
    line.inputField->SetValue(defaultInput);
    // The field is read at the click, so the handler gets what has been typed by then and not
    // defaultInput. The line is captured by reference: it belongs to the clone, not to this call.
    line.button->Clicked +=
        Platform::Bind(this, [&line, clickHandler = std::move(clickHandler)] { clickHandler(line.inputField->Value()); });
}

void AbstractDebugMenuController::AddToggleButton(const std::string& name, std::function<std::string()> clickHandler,
                                                  const std::string& defaultValue) {
    auto& line = InstantiateButton(*elements->toggleButton, name);
    line.toggleValue->text = defaultValue;
    // The handler does its work and returns the text to show, so the value on the line changes
    // only after a click.
    line.button->Clicked +=
        Platform::Bind(this, [&line, clickHandler = std::move(clickHandler)] { line.toggleValue->text = clickHandler(); });
}

// --- What both menus can do ---

void AbstractDebugMenuController::HandleClearCacheClicked() {
    gameManager.UserList->RemoveKnownUserData(gameManager.User->ID());
    gameManager.UserList->Save();
}

void AbstractDebugMenuController::HandleClearOneTimeEventsClicked() {
    // Assigning an empty value forgets all one-time events together; Save then writes the profile.
    gameManager.Profile().OneTimeEventData = {};
    gameManager.Save();
}

void AbstractDebugMenuController::HandleAddFirebugsClicked() {
    constexpr int FIREBUGS = 500;
    // Runs the same task as real income, so the 500 go through the wallet and are also reported to
    // the web service.
    std::make_shared<ReceiveFirebugsTransactionTask>("Debug", FIREBUGS)->Execute();
}

void AbstractDebugMenuController::GiveContent(const std::function<bool(const std::string& id)>& isGiven) {
    // The filter is asked last, only about items that have a product and are not yet owned, so a
    // filter that logs its choice logs what is really added. An empty function has to be tested
    // first, since calling it would throw.
    for (const auto& [id, item] : gameManager.GameDefinitions->VornContent)
        if (gameManager.CommerceManager->GetProductByID(id) && !gameManager.User->Inventory.GetItemByID(id) && (!isGiven || isGiven(id)))
            gameManager.InventoryManager->AddItems(id);
}

}  // namespace Game
