#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Engine {

class DisplayMessageElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<LocalisedText> topMessageTextElement, bottomMessageTextElement, buttonLabelTextElement;
    COMPONENT(DisplayMessageElements, Platform::Component, closeButton, topMessageTextElement, bottomMessageTextElement,
              buttonLabelTextElement)
};

// Tells the player something, with one button that closes it.
class DisplayMessageController : public AbstractCanvasController {
public:
    struct Args : Engine::Args {
        Args(LocalisationLookupQuery topMessage, LocalisationLookupQuery bottomMessage, LocalisationLookupQuery buttonMessage)
            : TopMessage(std::move(topMessage)), BottomMessage(std::move(bottomMessage)), ButtonLabel(std::move(buttonMessage)) {}
        LocalisationLookupQuery TopMessage, BottomMessage, ButtonLabel;
    };

    DisplayMessageController(AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> OnClose;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void BuildUI();
    std::shared_ptr<Args> args;
};

class CharacterSpeechboxDisplayElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<LocalisedText> speechboxTextElement;
    Platform::Ref<Platform::Object> npcImageHolder;
    COMPONENT(CharacterSpeechboxDisplayElements, Platform::Component, closeButton, speechboxTextElement, npcImageHolder)
};

// A character says something; one button closes it.
class CharacterDisplayMessageCanvasController : public AbstractCanvasController {
public:
    struct Args : Engine::Args {
        explicit Args(LocalisationLookupQuery messageId) : MessageId(std::move(messageId)) {}
        LocalisationLookupQuery MessageId;
    };

    CharacterDisplayMessageCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> OnClose;

    void ChangeMessage(std::shared_ptr<Args> messageArgs) { args = std::move(messageArgs); }  // shown at the next activation
    void UpdateMessage();

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void BuildUI();
    std::shared_ptr<Args> args;
    Platform::Ref<CharacterSpeechboxDisplayElements> elements;
};

}  // namespace Engine
