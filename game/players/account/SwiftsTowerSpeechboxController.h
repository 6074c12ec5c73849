#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/players/account/RegistrationScreenElements.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// One box of a conversation between Diviv, at the left or in the middle, and a Vigilor.
class DivivSpeechbox : public Platform::Component {
public:
    Platform::Ref<Platform::Image> diviv, middleDiviv, vigilor;
    Platform::Ref<Platform::Object> divivSpeechbox, divivMiddleSpeechBox, vigilorSpeechbox;
    Platform::Ref<Engine::LocalisedText> divivText, divivMiddleText, vigilorText;

    void Initialise(const DivivSpeechboxOptions& options);

    COMPONENT(DivivSpeechbox, Platform::Component, diviv, middleDiviv, vigilor, divivSpeechbox, divivMiddleSpeechBox, vigilorSpeechbox,
              divivText, divivMiddleText, vigilorText)
};

class DivivTowerSpeechboxElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> NextButton, YesButton, NoButton;
    Platform::Ref<Platform::Object> SpeechboxParent;
    COMPONENT(DivivTowerSpeechboxElements, Platform::Component, NextButton, YesButton, NoButton, SpeechboxParent)
};

// Plays a conversation, box by box.
class SwiftsTowerSpeechboxController : public Engine::AbstractCanvasController {
public:
    SwiftsTowerSpeechboxController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<bool> OnSequenceFinished;  // false: the answer was no

    // modal: the last box is a question, answered with yes or no.
    void InitialiseUI(const std::vector<DivivSpeechboxOptions>& options, bool modal);
    void ShowNextSpeechbox();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    void AskYesOrNo();
    Platform::Object* CurrentBox() const;

    Platform::Ref<DivivTowerSpeechboxElements> elements;
    std::vector<Platform::Ref<DivivSpeechbox>> speechboxes;
    std::size_t currentSpeechbox = 0;
    bool modal = false;
};

}  // namespace Game
