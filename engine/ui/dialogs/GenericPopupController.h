#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/screen/Text.h"

namespace Engine {

// Texts come translated already.
struct GenericPopupInitArgs : Args {
    struct Option {
        std::string Text;
        Platform::Color Colour;
        std::function<void()> Action;  // may be none
    };
    GenericPopupInitArgs(std::string title, std::string content, std::vector<Option> options)
        : Title(std::move(title)), Content(std::move(content)), Options(std::move(options)) {}
    std::string Title, Content;
    std::vector<Option> Options;
};

class GenericPopupElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> Panel, Options;
    Platform::Ref<Platform::Text> Title, Content;
    COMPONENT(GenericPopupElements, Platform::Component, Panel, Options, Title, Content)
};

// A box that is as high as its text needs, with a button for each option. A click hides it; activated again it shows the same.
class GenericPopupController : public Screen<GenericPopupElements, GenericPopupInitArgs> {
public:
    GenericPopupController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::GenericPopup, {ButtonAssetID}) {}

private:
    static constexpr const char* ButtonAssetID = "Prefabs/UI/HUB/GenericPopupButton";

    void SetupUI() override;
    void FitPanel();
    void AddButtons();
};

}  // namespace Engine
