#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID QuitPopupCanvas = "Prefabs/UI/Canvas/QuitPopupCanvas";
}

namespace Game {

// What the answers do; both are needed.
struct QuitPopupArgs : Engine::Args {
    QuitPopupArgs(std::function<void()> quit, std::function<void()> cancel, std::string titleID = "interface.QUIT.TITLE",
                  std::string descriptionID = "interface.QUIT.DESCRIPTION")
        : Quit(std::move(quit)), Cancel(std::move(cancel)), TitleID(std::move(titleID)), DescriptionID(std::move(descriptionID)) {}
    std::function<void()> Quit, Cancel;
    std::string TitleID, DescriptionID;
};

class QuitPopupElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> quitContainer;
    Platform::Ref<Engine::LocalisedText> title, description;
    Platform::Ref<Platform::Button> quitExitButton, cancel, confirm;
    COMPONENT(QuitPopupElements, Platform::Component, quitContainer, title, description, quitExitButton, cancel, confirm)
};

// "Do you want to stop?", or another question of that kind. Each answer closes the popup; its owner may show it again.
class QuitPopupController : public Engine::Screen<QuitPopupElements, QuitPopupArgs> {
public:
    QuitPopupController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::QuitPopupCanvas) {}

    bool ActiveInHierarchy() const { return elements && elements->quitContainer->Shown(); }

private:
    void ActivateUI() override;
    void CloseThen(const std::function<void()>& action);
};

}  // namespace Game
