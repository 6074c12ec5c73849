// The screens round an account, against a web server of this machine.
#include <atomic>

#include "engine/services/config/Properties.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/services/web/WebSession.h"
#include "game/manager/ProfileStickers.h"
#include "game/map/OlvaneMapState.h"
#include "game/players/AuthorizationState.h"
#include "game/players/account/AccountLinkingController.h"
#include "game/players/account/LoginCanvasController.h"
#include "game/players/account/RecruitFriendController.h"
#include "game/players/account/RegisterState.h"
#include "game/players/account/RegistrationScreenController.h"
#include "game/players/account/SwiftsTowerSpeechboxController.h"
#include "game/players/account/SyncUserScreenController.h"
#include "game/players/creation/SelectProfilePictureCanvasController.h"
#include "platform/devices/Credentials.h"
#include "platform/resources/Resources.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/WebServer.h"

using namespace Game;
namespace Hands = Platform::Hands;
using Platform::JsonNode;

class AccountScreens : public PlayedGame {
protected:
    AccountScreens() {
        Start();
        Play();
    }
    ~AccountScreens() override { Engine::WebConnectivityUtility::Instance().Initialise({}); }

    // Answers requests to one endpoint, which is a path with the API's and the language before it.
    void Answer(const char* verb, const std::string& path, int status, const std::string& body) {
        const httplib::Server::Handler handler = [this, status, body](const httplib::Request& request, httplib::Response& response) {
            ++requests;
            lastPath = request.path;
            response.status = status;
            response.set_content(body, "application/json");
        };
        const std::string pattern = ".*" + path;
        if (std::string(verb) == "POST") server.Routes().Post(pattern, handler);
        if (std::string(verb) == "PUT") server.Routes().Put(pattern, handler);
        if (std::string(verb) == "GET") server.Routes().Get(pattern, handler);
    }
    void GoOnline() {
        Engine::Properties::Get().WebServiceUrl = server.Address();
        auto& monitor = Engine::WebConnectivityUtility::Instance();
        monitor.Initialise(server.Address());
        ASSERT_TRUE(FramesUntil([&] { return monitor.IsOnline; }));
    }
    template <class T>
    T& Open() {
        auto& screen = manager->CurrentGameState->CreateController<T>();
        screen.GetInitialiseAndActivateTasks()->Execute();
        Frames(30);
        return screen;
    }
    template <class TState>
    void Go() {
        manager->SetNextState<TState>();
        ASSERT_TRUE(FramesUntil([this] { return dynamic_cast<TState*>(manager->CurrentGameState.Get()); }));
        Frames(40);
    }
    void Tap(const std::string& element) {
        Hands::Tap(element);
        Frames(20);
    }
    static std::string TextOf(const char* element) { return Hands::Describe(*Hands::Find(element)).Text; }
    void Type(const char* line, const char* text) {
        Tap(line);
        Hands::Find("TypingField")->Get<Platform::InputField>()->SetValue(text);
        Tap("TypingDone");
    }

    std::atomic<int> requests = 0;
    std::string lastPath;
    WebServer server;  // last: its routes use what stands above
};

// --- What may be typed ---

TEST_F(AccountScreens, NamesPasswordsAndCodesHaveTheirLengths) {
    using Screen = RegistrationScreenController;
    const auto fault = [](ValidationResult (*check)(const std::optional<std::string>&), std::size_t length, const char* letter = "x") {
        std::string text;
        for (std::size_t i = 0; i < length; ++i) text += letter;
        const ValidationResult result = check(text);
        EXPECT_EQ(result.Valid, result.ErrorText.empty());
        for (const char* id : {"username_empty", "username_too_short", "username_too_long", "password_empty", "password_too_short",
                               "password_too_long", "code_too_short"})
            if (result.ErrorText == Engine::Localisation::Get().GetTranslation(std::string("interface.Validation.") + id))
                return std::string(id);
        return result.ErrorText;
    };
    const struct {
        ValidationResult (*Check)(const std::optional<std::string>&);
        std::size_t Length;
        const char* Fault;
    } CASES[] = {{Screen::UsernameValidator, 0, "username_empty"},
                 {Screen::UsernameValidator, 2, "username_too_short"},
                 {Screen::UsernameValidator, 3, ""},
                 {Screen::UsernameValidator, 16, ""},
                 {Screen::UsernameValidator, 17, "username_too_long"},
                 {Screen::PasswordValidator, 0, "password_empty"},
                 {Screen::PasswordValidator, 4, "password_too_short"},
                 {Screen::PasswordValidator, 5, ""},
                 {Screen::PasswordValidator, 32, ""},
                 {Screen::PasswordValidator, 33, "password_too_long"},
                 {Screen::FriendCodeValidator, 0, ""},
                 {Screen::FriendCodeValidator, 3, "code_too_short"},
                 {Screen::FriendCodeValidator, 4, ""},
                 {Screen::FriendCodeValidator, 5, "code_too_short"}};
    for (const auto& [check, length, expected] : CASES) EXPECT_EQ(fault(check, length), expected) << length;
    EXPECT_EQ(fault(Screen::UsernameValidator, 16, "š"), "") << "letters count, not bytes";
    EXPECT_EQ(fault(Screen::UsernameValidator, 9, "😀"), "username_too_long") << "a picture counts twice";
    EXPECT_EQ(fault(Screen::UsernameValidator, 3, "😀"), "username_empty") << "nothing of it would be seen";
    EXPECT_TRUE(Screen::FriendCodeValidator(std::nullopt).Valid);
}

TEST_F(AccountScreens, WithoutTheScreenForSigningInTheOneBeforeItStays) {
    Write("Prefabs/UI/Canvas/LoginCanvas.template", "?");
    GoOnline();
    Go<AuthorizationState>();
    Tap("loginButton");
    EXPECT_TRUE(Hands::Find("DisplayMessageCanvas/closeButton"));
    Tap("DisplayMessageCanvas/closeButton");
    Frames(60);
    EXPECT_TRUE(Hands::Find("loginButton"));
    TakeFaults();
}

// --- Conversations ---

TEST_F(AccountScreens, AConversationEndsWithItsLastBoxOrWithAnAnswer) {
    const std::vector<Game::DivivSpeechboxOptions> two(2,
                                                       {"interface.GENERIC.YES", true, false, Game::DivivSpeechboxSpeaker::Diviv, false});
    const auto play = [&](std::size_t boxes, bool modal, const std::vector<const char*>& taps) {
        auto& sequence = Open<SwiftsTowerSpeechboxController>();
        std::string answers;
        sequence.OnSequenceFinished += [&answers](bool answer) { answers += answer ? 'y' : 'n'; };
        sequence.InitialiseUI({two.begin(), two.begin() + boxes}, modal);
        Frames(30);
        for (const char* tap : taps) Tap(tap);
        sequence.Destroy();
        Frames(2);
        return answers;
    };
    EXPECT_EQ(play(2, false, {"NextButton"}), "");
    EXPECT_EQ(play(2, false, {"NextButton", "NextButton"}), "y");
    EXPECT_EQ(play(2, true, {"NextButton", "YesButton"}), "y");
    EXPECT_EQ(play(2, true, {"NextButton", "NoButton"}), "n");
    EXPECT_EQ(play(1, true, {"NextButton"}), "y") << "a single box asks nothing";
}

// --- Registering ---

TEST_F(AccountScreens, AGuestRegistersAfterTheServiceHasRefusedAName) {
    std::atomic<bool> taken = true;
    server.Routes().Post(".*/registration", [&](const httplib::Request&, httplib::Response& response) {
        response.status = taken ? 422 : 200;
        response.set_content(taken ? R"({"errors": {"user": {"username": "is taken"}}})"
                                   : R"({"user": {"id": 71, "username": "Lamp", "displayName": "Lamp"}})",
                             "application/json");
    });
    GoOnline();
    Go<RegisterState>();
    Tap("Great!");  // the invitation of friends
    Tap("NextButton");
    Tap("NextButton");
    Tap("YesButton");

    Tap("registerButton");
    EXPECT_NE(Hands::Find("Username/FailedIcon"), nullptr);
    EXPECT_NE(Hands::Find("Password/FailedIcon"), nullptr);
    Type("Username/EditButton", "Lamp");
    Type("Password/EditButton", "secret");
    EXPECT_EQ(TextOf("Password/TextBox"), "******");
    Tap("registerButton");
    ASSERT_TRUE(FramesUntil([] { return Hands::Find("Username/ErrorText"); }));
    EXPECT_EQ(TextOf("Username/ErrorText"), "Player name is taken");
    EXPECT_FALSE(manager->User->IsRegisteredUser());

    taken = false;
    Tap("registerButton");
    ASSERT_TRUE(FramesUntil([this] { return dynamic_cast<OlvaneMapState*>(manager->CurrentGameState.Get()); }));
    EXPECT_TRUE(manager->User->IsRegisteredUser());
    EXPECT_EQ(manager->User->ID(), 71);

    Go<RegisterState>();
    EXPECT_EQ(Hands::FindText("Hello! With your own account you can play on another device too."), nullptr) << "only the first time";
    TakeFaults();  // other calls of the map find no answer
}

TEST_F(AccountScreens, WithoutAnAnswerTheFormStaysAsItWas) {
    Go<RegisterState>();
    Tap("Great!");
    Tap("NextButton");
    Tap("NextButton");
    Tap("YesButton");
    Type("Username/EditButton", "Lamp");
    Type("Password/EditButton", "secret");
    const auto isTold = [this](const char* why) {
        Tap("registerButton");
        ASSERT_TRUE(FramesUntil([] { return Hands::Find("noConnectionPopup"); }));
        EXPECT_TRUE(Hands::FindText(why)) << why;
        Tap("noConnectionCloseButton");
    };
    manager->User->Descriptor->State = Engine::UserState::Guest;
    {
        struct Locked : Platform::Credentials {
            std::optional<std::string> Read(int) const override { return std::nullopt; }
        };
        const Locked keyring;
        isTold("That didn't work this time. Your game is safe. Try again a little later.");
    }
    isTold("We can't reach the internet right now. Your game is safe. Try again a little later.");
    EXPECT_EQ(TextOf("Username/TextBox"), "Lamp");
    EXPECT_TRUE(Hands::Find("registerButton")->Get<Platform::Button>()->interactable);
    TakeFaults();
}

TEST_F(AccountScreens, ARegistrationThatIsAnsweredAfterLeavingCountsToo) {
    server.Silent = true;
    server.Routes().Post(".*/registration", [this](const httplib::Request&, httplib::Response& response) {
        server.WaitToAnswer();
        response.set_content(R"({"user": {"id": 71, "username": "Lamp", "displayName": "Lamp"}})", "application/json");
    });
    GoOnline();
    auto& notifications = manager->Profile().NotificationData;
    notifications.AddNotification(std::make_shared<Notification>("Register", "", NotificationType::Register, ""));
    Go<RegisterState>();
    for (const char* tap : {"Great!", "NextButton", "NextButton", "YesButton"}) Tap(tap);
    Type("Username/EditButton", "Lamp");
    Type("Password/EditButton", "secret");
    Tap("registerButton");
    Tap("exitButton");
    ASSERT_TRUE(FramesUntil([] { return Hands::Find("regsterRewardImage"); }));
    EXPECT_FALSE(manager->User->IsRegisteredUser());

    server.Silent = false;
    ASSERT_TRUE(FramesUntil([this] { return manager->User->IsRegisteredUser(); }));
    Frames(2);
    EXPECT_EQ(Hands::Find("regsterRewardImage"), nullptr);
    EXPECT_EQ(notifications.Get(NotificationType::Register, ""), nullptr);
    TakeFaults();
}

// The service has lost the account, or has another password for it.
TEST_F(AccountScreens, WhoIsRefusedFindsTheFormInTheCity) {
    const auto who = manager->User->Descriptor;
    who->State = Engine::UserState::Registered;
    who->Username = "Lamp";
    GoOnline();
    Engine::WebSession::Get().Refuse(who);
    Go<OlvaneMapState>();
    Tap("CTAButton");
    ASSERT_TRUE(FramesUntil([this] { return dynamic_cast<RegisterState*>(manager->CurrentGameState.Get()); }));
    Frames(40);
    EXPECT_EQ(TextOf("Username/TextBox"), "Lamp");
    TakeFaults();  // calls of the map find no answer
}

// --- Signing in ---

TEST_F(AccountScreens, ARefusalIsToldInTheServicesWords) {
    const std::string unexpected = Engine::Localisation::Get().GetTranslation("interface.CONNECTION.UNEXPECTED_ERROR");
    const std::pair<const char*, std::string> CASES[] = {{R"({"errors": {"user": "Wrong name", "clientVersion": "Old"}})", "Wrong name"},
                                                         {R"({"errors": {"user": "", "clientVersion": "Old"}})", "Old"},
                                                         {R"({"errors": {}})", unexpected},
                                                         {R"({})", unexpected}};
    for (const auto& [answer, text] : CASES) EXPECT_EQ(LoginCanvasController::ParseLoginError(JsonNode::Parse(answer)), text) << answer;
}

TEST_F(AccountScreens, AWrongPasswordCanBeCorrectedAndNothingTypedStaysBehind) {
    Answer("POST", "/session", 401, R"({"errors": {"user": "That password is not right."}})");
    auto& login = Open<LoginCanvasController>();
    Type("UsernameLine", "Lamp");
    Type("PasswordLine", "wrong");
    Tap("SignInButton");
    EXPECT_EQ(TextOf("loginErrorText"), Engine::Localisation::Get().GetTranslation("interface.CONNECTION.NO_CONNECTION"));
    EXPECT_EQ(requests, 0) << "without a network nothing is asked";
    GoOnline();
    Tap("SignInButton");
    ASSERT_TRUE(FramesUntil([&] { return requests > 0 && !Hands::Find("loadingBackground"); }));
    EXPECT_EQ(TextOf("loginErrorText"), "That password is not right.");
    EXPECT_EQ(TextOf("usernameDisplay"), "Lamp");
    Tap("BackButton");
    EXPECT_FALSE(login.IsActive);
    login.Activate();
    Frames(30);
    EXPECT_EQ(TextOf("usernameDisplay"), "");
    EXPECT_EQ(TextOf("passwordDisplay"), "");
}

TEST_F(AccountScreens, AFormThatWasLeftTwiceStaysOpenTheNextTime) {
    auto& login = Open<LoginCanvasController>();
    Hands::Tap("BackButton");
    Frames(3);
    Hands::Tap("ForogttenUsernameButton");  // while the form fades
    Frames(3);
    ASSERT_FALSE(login.IsActive);
    login.Activate();
    Frames(60);
    EXPECT_TRUE(login.IsActive);
    EXPECT_NE(Hands::Find("SignInButton"), nullptr);
}

TEST_F(AccountScreens, TheTabKeyLeadsFromOneFieldToTheOther) {
    Open<SyncUserScreenController>();
    auto& input = Platform::Input::Get();
    const auto press = [&](const char* key) {
        for (const bool down : {true, false}) {
            input.FeedKey(key, down);
            Frames(2);
        }
    };
    Tap("Username/InputField");
    input.FeedText("Lamp");
    Frames(2);
    press("Tab");
    input.FeedText("dark");
    Frames(2);
    input.FeedKey("Shift", true);
    press("Tab");
    input.FeedKey("Shift", false);
    input.FeedText("s");
    Frames(2);
    const auto typed = [](const char* line) { return Hands::Find(line)->Get<Platform::InputField>()->Value(); };
    EXPECT_EQ(typed("Username/InputField"), "Lamps");
    EXPECT_EQ(typed("Password/InputField"), "dark");
}

TEST_F(AccountScreens, TheShortFormTellsWhatIsWrongAndForgetsWhenItIsLeft) {
    Answer("POST", "/session", 401, R"({"errors": {"user": "That password is not right."}})");
    GoOnline();
    auto& form = Open<SyncUserScreenController>();
    const auto type = [](const char* line, const char* text) { Hands::Find(line)->Get<Platform::InputField>()->SetValue(text); };
    type("Username/InputField", "Lamp");
    type("Password/InputField", "wrong");
    Tap("SyncButton");
    ASSERT_TRUE(FramesUntil([&] { return requests > 0 && !Hands::Find("Working"); }));
    EXPECT_EQ(TextOf("ErrorText"), "That password is not right.");
    Tap("BackButton");
    EXPECT_FALSE(form.IsActive);
    EXPECT_EQ(Hands::Find("SyncUserCanvas"), nullptr);
    form.Activate();
    Frames(30);
    EXPECT_EQ(Hands::Find("Password/InputField")->Get<Platform::InputField>()->Value(), "");
    EXPECT_EQ(TextOf("ErrorText"), "");
    Tap("SyncButton");
    EXPECT_TRUE(FramesUntil([&] { return requests > 1; })) << "it works the second time, too";
}

// --- Pictures ---

TEST_F(AccountScreens, OneProfilePictureIsAlwaysChosen) {
    auto& stickers = manager->Owner().Add<ProfileStickers>();
    for (int i = 0; i < 12; ++i)
        stickers.stickers.push_back(
            Platform::Resources::Get().Load<Platform::Sprite>("Textures/UI/ProfileStickers:sticker_" + std::to_string(i)));
    manager->ProfileStickers = &stickers;
    int chosen = -1;
    manager->CurrentGameState->AddEventListener(SelectProfilePictureCanvasController::PROFILE_PICTURE_SELECTED,
                                                [&](int number) { chosen = number; });
    auto& screen = Open<SelectProfilePictureCanvasController>();
    const auto large = [] { return Hands::Find("AvatarLarge")->Get<Platform::Image>()->Sprite; };
    EXPECT_EQ(large(), stickers.GetSticker(0));
    Tap("Picture6");
    Tap("Picture6");
    EXPECT_EQ(large(), stickers.GetSticker(5));
    EXPECT_NE(Hands::Find("Picture6/Mark"), nullptr);
    EXPECT_EQ(Hands::Find("Picture1/Mark"), nullptr);
    Tap("AcceptButton");
    EXPECT_EQ(chosen, 5);
    screen.Deactivate();
    screen.Activate();
    Frames(30);
    EXPECT_EQ(large(), stickers.GetSticker(0));
    EXPECT_EQ(Hands::Find("Picture6/Mark"), nullptr);
}

// --- Friends and parents ---

TEST_F(AccountScreens, OnlyTheCodeForFriendsIsShown) {
    Answer("POST", "/reward", 200, R"({"item": {"code": "K7QZ", "outfit": {"title": "Samurai"}}})");
    GoOnline();
    manager->User->RecruitFriendRewards.UnlockedOutfits = {"Gladiator", "Samurai", "Action", "Nomad", "Highlander"};
    Open<RecruitFriendController>();
    ASSERT_TRUE(FramesUntil([] { return Hands::FindText("K7QZ"); }));
    EXPECT_EQ(TextOf("localText"), Engine::Localisation::Get().GetTranslation("interface.Recruit_Friend_GotAllCostumes"));
}

TEST_F(AccountScreens, AServiceThatNeverAnswersDoesNotKeepTheScreenAway) {
    server.Silent = true;
    server.Routes().Post(".*/reward", [this](const httplib::Request&, httplib::Response&) { server.WaitToAnswer(); });
    GoOnline();
    Open<RecruitFriendController>();
    Frames(60 * 6);
    ASSERT_NE(Hands::Find("friendCode"), nullptr);
    EXPECT_EQ(TextOf("friendCode"), Engine::Localisation::Get().GetTranslation("interface.CONNECTION.NO_SERVER"));
}

TEST_F(AccountScreens, AParentsCodeIsSentOnceForEachTimeItIsTyped) {
    Answer("PUT", "/links/.*", 404, "");
    GoOnline();
    auto& linking = Open<AccountLinkingController>();
    const auto canSubmit = [] { return Hands::Find("submitButton")->Get<Platform::Button>()->interactable; };
    EXPECT_FALSE(canSubmit());
    Type("CodeLine", "../x");
    EXPECT_TRUE(canSubmit());
    Tap("submitButton");
    ASSERT_TRUE(FramesUntil([] { return Hands::Find("faultImage"); }));
    EXPECT_TRUE(lastPath.ends_with("/links/../x")) << "one part of the path: " << lastPath;
    EXPECT_FALSE(canSubmit());
    linking.Deactivate();
    linking.Activate();
    Frames(5);
    EXPECT_EQ(Hands::Find("faultImage"), nullptr);
    EXPECT_EQ(TextOf("inputFieldText"), "");
}

TEST_F(AccountScreens, AParentsCodeIsAnsweredOnlyToWhoStillWaits) {
    server.Silent = true;
    server.Routes().Put(".*/links/.*", [&](const httplib::Request&, httplib::Response& response) {
        server.WaitToAnswer();
        response.status = 404;
        ++requests;
    });
    GoOnline();
    auto& linking = Open<AccountLinkingController>();
    Type("CodeLine", "1234");
    Tap("submitButton");
    EXPECT_FALSE(Hands::Find("CodeLine")->Get<Platform::Button>()->interactable) << "one after the other";
    linking.Deactivate();
    linking.Activate();
    Frames(5);
    server.Silent = false;
    ASSERT_TRUE(FramesUntil([this] { return requests > 0; }));
    Frames(30);
    EXPECT_EQ(Hands::Find("faultImage"), nullptr);
    Type("CodeLine", "1235");
    Tap("submitButton");
    EXPECT_TRUE(FramesUntil([] { return Hands::Find("faultImage"); }));
}
