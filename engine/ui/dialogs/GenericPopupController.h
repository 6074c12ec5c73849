#pragma once

#include <functional>

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/core/Maths.h"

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

// A box that is as high as its text needs, with a button for each option. A click hides it; activated again it shows the same.
class GenericPopupController : public AbstractCanvasController {
public:
    GenericPopupController(AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;

private:
    void BuildUI();
    void FitPanel(Platform::Object& root);
    void AddButtons(Platform::Object& options);

    std::shared_ptr<GenericPopupInitArgs> args;
};

}  // namespace Engine
