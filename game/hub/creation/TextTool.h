#pragma once

#include "game/hub/creation/AbstractCreationTool.h"
#include "platform/screen/InputField.h"

namespace Game {

// Words of one's own, in a style and a colour. Each time it is chosen there is a new line to type, until the player is done; who is led
// back to a line goes on with it.
class TextTool : public AbstractCreationTool {
public:
    using AbstractCreationTool::AbstractCreationTool;

    ToolTypes ToolType() const override { return ToolTypes::Text; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void GameUpdate(float dt) override;

private:
    void ActivateUI();
    void AddWords();
    void MarkColour();
    void ShowLine(bool shown);
    void AddStyle(Platform::FontStyle style, const Engine::AssetID& icon);
    void ChangeFontStyle(Platform::FontStyle style);
    void ChangeColour(Platform::Color colour);
    std::shared_ptr<TextLayer> Words() const { return std::dynamic_pointer_cast<TextLayer>(Layer); }

    Platform::Ref<Platform::InputField> line;
    Platform::Ref<Platform::Button> done;  // rests while nothing is written
};

}  // namespace Game
