/*
 * Declares two screens that show a message and a button to close it. Each pairs a component, which
 * holds the references into its canvas, with args, which hold the texts; ActivateUI brings the two
 * together. Whoever opens a screen supplies the args and can listen to OnClose.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Engine {

// ActivateUI dereferences the three texts without asking whether they are set, so the canvas must
// supply them all, even when no top message is shown. A member added here belongs in the COMPONENT
// list, too.
class DisplayMessageElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<LocalisedText> topMessageTextElement, bottomMessageTextElement, buttonLabelTextElement;
    COMPONENT(DisplayMessageElements, Platform::Component, closeButton, topMessageTextElement, bottomMessageTextElement,
              buttonLabelTextElement)
};

// To show a single message, leave the LocalisationId of TopMessage empty and put the text in
// BottomMessage, which then grows into the free room. The other way round, nothing is moved.
struct DisplayMessageArgs : Args {
    DisplayMessageArgs(LocalisationLookupQuery topMessage, LocalisationLookupQuery bottomMessage, LocalisationLookupQuery buttonMessage)
        : TopMessage(std::move(topMessage)), BottomMessage(std::move(bottomMessage)), ButtonLabel(std::move(buttonMessage)) {}
    LocalisationLookupQuery TopMessage, BottomMessage, ButtonLabel;
};

// Tells the player something, with one button that closes it.
class DisplayMessageController : public Screen<DisplayMessageElements, DisplayMessageArgs> {
public:
    using Args = DisplayMessageArgs;

    // Canvas and elements belong together: another canvas here would have to offer the references
    // of DisplayMessageElements.
    DisplayMessageController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::DisplayMessageCanvas) {}

    Platform::Event<> OnClose;

private:
    void ActivateUI() override;
};

// UpdateMessage dereferences speechboxTextElement without a check, so the canvas must supply it.
class CharacterSpeechboxDisplayElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<LocalisedText> speechboxTextElement;
    Platform::Ref<Platform::Object> npcImageHolder;
    COMPONENT(CharacterSpeechboxDisplayElements, Platform::Component, closeButton, speechboxTextElement, npcImageHolder)
};

struct CharacterDisplayMessageArgs : Args {
    explicit CharacterDisplayMessageArgs(LocalisationLookupQuery messageId) : MessageId(std::move(messageId)) {}
    LocalisationLookupQuery MessageId;
};

// A character says something; one button closes it.
class CharacterDisplayMessageCanvasController : public Screen<CharacterSpeechboxDisplayElements, CharacterDisplayMessageArgs> {
public:
    using Args = CharacterDisplayMessageArgs;

    CharacterDisplayMessageCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::CharacterMessageCanvas) {}

    Platform::Event<> OnClose;

    // Replaces the whole args object and leaves the visible text alone; call UpdateMessage to
    // change that at once. It must not be null, as UpdateMessage reads MessageId from it.
    void ChangeMessage(std::shared_ptr<Args> messageArgs) { args = std::move(messageArgs); }  // shown at the next activation
    // Needs the elements of the canvas, so it can't be called before they exist. ActivateUI goes
    // through it as well.
    void UpdateMessage();

private:
    void ActivateUI() override;
};

}  // namespace Engine
