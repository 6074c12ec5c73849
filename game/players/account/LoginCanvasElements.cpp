#include "game/players/account/LoginCanvasElements.h"

#include "platform/core/Utf8.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(LoginCanvasElements)

using Platform::Bind;
using Platform::InputField;

void LoginCanvasElements::ClearUsernameAndPassword() {
    for (std::string* text : {&Username, &Password, &usernameDisplay->text, &passwordDisplay->text}) text->clear();
}

void LoginCanvasElements::OnStart() {
    usernameButton->Clicked += Bind<&LoginCanvasElements::ShowUsernameInputField>(this);
    passwordButton->Clicked += Bind<&LoginCanvasElements::ShowPasswordInputField>(this);
}

void LoginCanvasElements::ShowUsernameInputField() {
    DisplayInputField(InputField::Content::Standard, Username, "interface.LOGIN.USERNAME", &LoginCanvasElements::ConfirmUsername);
}

void LoginCanvasElements::ShowPasswordInputField() {
    DisplayInputField(InputField::Content::Password, {}, "interface.LOGIN.PASSWORD", &LoginCanvasElements::ConfirmPassword);
}

void LoginCanvasElements::DisplayInputField(InputField::Content content, const std::string& text, const std::string& titleID,
                                            void (LoginCanvasElements::*confirm)()) {
    detailsContainer->Owner().SetActive(false);
    inputFieldContainer->Owner().SetActive(true);
    inputField->contentType = content;
    inputField->SetValue(text);
    inputFieldTitle->SetLocalisedTextID(titleID);
    inputFieldConfirm->Clicked.Clear();
    inputFieldConfirm->Clicked += Bind(this, [this, confirm] { (this->*confirm)(); });
    inputField->Click();  // begins the typing
}

void LoginCanvasElements::ConfirmUsername() {
    Username = usernameDisplay->text = inputField->Value();
    DisplayDetails();
}

void LoginCanvasElements::ConfirmPassword() {
    Password = inputField->Value();
    passwordDisplay->text = std::string(Platform::Utf8::CountLetters(Password), '*');
    DisplayDetails();
}

void LoginCanvasElements::SetLoadingActive(const std::string& localisationID) {
    loadingBackground->SetActive(true);
    loadingMessage->SetLocalisedTextID(localisationID);
}

void LoginCanvasElements::DisplayDetails() {
    HideAll();
    detailsContainer->Owner().SetActive(true);
    loginErrorText->text.clear();
}

void LoginCanvasElements::HideAll() {
    detailsContainer->Owner().SetActive(false);
    inputFieldContainer->Owner().SetActive(false);
    loadingBackground->SetActive(false);
}

}  // namespace Game
