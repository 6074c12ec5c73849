#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"

namespace Game {

// The form to sign in: two lines to fill in, each typed in a field of its own over the whole screen.
class LoginCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> detailsContainer, inputFieldContainer;
    Platform::Ref<Platform::Button> BackButton, SignInButton, ForogttenUsernameButton, usernameButton, passwordButton, inputFieldConfirm;
    Platform::Ref<Platform::Object> loadingBackground, loadingSpinner;
    Platform::Ref<Engine::LocalisedText> loadingMessage, inputFieldTitle;
    Platform::Ref<Platform::Text> usernameDisplay, passwordDisplay, loginErrorText;
    Platform::Ref<Platform::InputField> inputField;

    // Only kept while the screen lives.
    std::string Username, Password;

    void ClearUsernameAndPassword();
    void DisplayDetails();
    void ShowUsernameInputField();
    void ShowPasswordInputField();
    void SetLoadingActive(const std::string& localisationID);
    void ShowServerError() { HideAll(); }
    void ShowOutdated() { HideAll(); }

    void OnCreated() override { ClearUsernameAndPassword(); }
    void OnStart() override;

    COMPONENT(LoginCanvasElements, Platform::Component, detailsContainer, inputFieldContainer, BackButton, SignInButton,
              ForogttenUsernameButton, usernameButton, passwordButton, inputFieldConfirm, loadingBackground, loadingSpinner, loadingMessage,
              inputFieldTitle, usernameDisplay, passwordDisplay, loginErrorText, inputField)

private:
    void DisplayInputField(Platform::InputField::Content content, const std::string& text, const std::string& titleID,
                           void (LoginCanvasElements::*confirm)());
    void ConfirmUsername();
    void ConfirmPassword();
    void HideAll();
};

}  // namespace Game
