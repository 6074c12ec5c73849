// The holders that do something themselves, on canvases with nothing but their controls.
#include "engine/services/localisation/Localisation.h"
#include "engine/services/users/User.h"
#include "game/data/profile/ActivityData.h"
#include "game/hub/StoryResponseElements.h"
#include "game/level/screens/PlayerInventoryCanvasElements.h"
#include "game/map/MapElements.h"
#include "game/players/account/LoginCanvasElements.h"
#include "game/quiz/QuizLauncherElements.h"
#include "game/settings/SettingsCanvasElements.h"
#include "game/ui/ExperienceBarElements.h"
#include "game/ui/InvitationRewardDisplay.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Hands.h"
#include "support/ScreenWorld.h"

using Game::LoginCanvasElements;
using Game::SettingsCanvasElements;
using Platform::Input;
namespace Hands = Platform::Hands;

namespace {

// Builds each holder from a template written on the spot, so the tests need none of the game's own
// canvases. Make gives back the live component, whose fields the tests then read directly.
class Holders : public ScreenWorld {
protected:
    // Each control is written as "Component name name …", one kind after another.
    template <class T>
    T& Make(const std::string& holder, const std::vector<std::string>& controls) {
        std::string children;
        // Counts on across the lines, so controls of different kinds don't share a place either.
        int row = 0;
        for (const std::string& line : controls) {
            std::istringstream words(line);
            std::string component, name;
            words >> component;
            // Nine controls to a column, 110 apart, with columns 220 apart; at 200 by 100 none
            // overlaps another and takes its taps. The eleventh, row 10, lies at x = 100 + 1 * 220
            // = 320 and y = 60 + 1 * 110 = 170. An "Object" gets nothing but its image.
            for (; words >> name; ++row)
                children += (children.empty() ? "" : ", ") + ("{\"name\": \"" + name) + "\", \"rect\": {\"anchor\": [0, 0], \"at\": [" +
                            std::to_string(100 + row / 9 * 220) + ", " + std::to_string(60 + row % 9 * 110) +
                            "], \"size\": [200, 100]}, \"components\": [\"Image\"" +
                            (component == "Object" ? "" : ", \"" + component + "\"") + "]}";
        }
        // The holder sits on the canvas itself and the controls are its children. Its name is used
        // both for the file and as the component, so it has to be the name under which T is known
        // to templates.
        Write(holder + ".template", "{\"name\": \"Canvas\", \"rect\": {}, \"components\": [\"Canvas\", \"InputReceiver\", \"" + holder +
                                        "\"], \"children\": [" + children + "]}");
        T* made = Platform::Resources::Get().Load<Platform::Template>(holder)->Instantiate().template Get<T>();
        Frames(2);
        return *made;
    }
    // The frames afterwards let the click take effect before the test looks at it.
    void Tap(const char* name) {
        Hands::Tap(name);
        Frames(3);
    }
};

}  // namespace

TEST_F(Holders, APasswordIsTypedUnseenAndNeverShownAgain) {
    // Each id serves as its own text. The table is shared by the whole process, which is why the
    // test clears it at the end.
    for (const char* id : {"interface.LOGIN.USERNAME", "interface.LOGIN.PASSWORD"})
        Engine::Localisation::Get().AddLocalisedData(Engine::Language::Welsh, id, id, "Main");
    auto& login = Make<LoginCanvasElements>(
        "LoginCanvasElements",
        {"Button BackButton SignInButton ForogttenUsernameButton usernameButton passwordButton inputFieldConfirm",
         "Object detailsContainer inputFieldContainer loadingBackground loadingSpinner", "LocalisedText loadingMessage inputFieldTitle",
         "Text usernameDisplay passwordDisplay loginErrorText", "InputField inputField"});
    login.DisplayDetails();
    // Works on whichever field was opened last, so a tap on the button of the name or the password
    // has to come first.
    const auto type = [&](const char* text) {
        Frames(2);
        Input::Get().FeedText(text);
        Frames(2);
        Tap("inputFieldConfirm");
    };
    Tap("usernameButton");
    type("Ana");
    Tap("passwordButton");
    EXPECT_EQ(login.inputField->Value(), "");
    // Three Cyrillic letters take six bytes in UTF-8, so three stars show that the mask counts
    // letters, not bytes.
    type("кља");
    EXPECT_EQ(login.usernameDisplay->text, "Ana");
    EXPECT_EQ(login.passwordDisplay->text, "***");
    EXPECT_EQ(login.Password, "кља");
    // Password still holds what was typed, but the field opens empty again. The name, opened next,
    // does come back.
    Tap("passwordButton");
    EXPECT_EQ(login.inputField->Value(), "");
    Tap("usernameButton");
    EXPECT_EQ(login.inputField->Value(), "Ana");
    Engine::Localisation::Get().Clear();
}

TEST_F(Holders, ThePanelOfSettingsTakesOneClickAMove) {
    auto& settings =
        Make<SettingsCanvasElements>("SettingsCanvasElements", {"Button arrowButton blockerPanel AcceptLogout CloseLogout LogoutButton "
                                                                "ToggleSoundOnButton ToggleSoundOffButton ToggleMusicOnButton",
                                                                "Button ToggleMusicOffButton ToggleDescriptionButton",
                                                                "Object ContainerTransform arrowImage LogoutContainer"});
    int clicks = 0;
    // A click that nobody handles mustn't mark the panel as moving, because nobody would then
    // report the end of the move and later clicks would be ignored.
    Tap("arrowButton");
    EXPECT_FALSE(settings.animatingContainer) << "nobody listens";
    settings.OnPopoutClicked += [&] { ++clicks; };
    Tap("arrowButton");
    // Comes while the panel is still moving and is dropped, so the count stays at one until
    // HandleStateChange has been called.
    Tap("arrowButton");
    EXPECT_EQ(clicks, 1);
    EXPECT_TRUE(settings.blockerPanel->Active()) << "whoever taps a place now would leave it open above the city";
    settings.HandleStateChange();
    EXPECT_TRUE(settings.blockerPanel->Active());
    // The arrow is mirrored to point the other way now that the panel is open.
    EXPECT_EQ(settings.arrowImage->Owner().Transform.LocalScale().x, -1);
    // With the move finished, a tap on the blocker counts as a click like one on the arrow.
    Tap("blockerPanel");
    EXPECT_EQ(clicks, 2);
}

TEST_F(Holders, TheToolInTheHandFadesOnce) {
    auto& bag = Make<Game::PlayerInventoryCanvasElements>(
        "PlayerInventoryCanvasElements", {"Button cameraButton arrowButton", "OpacityGroup content selectedAbilityContainer",
                                          "Object slotsContainer topSlotsRow bottomSlotsRow templateButton selectedAbilityIcon",
                                          "InventoryItemSlot templateInventoryItemSlot"});
    TakeFaults();  // no table of icons here
    // A reference to the live field, so each check below reads the value of that moment.
    float& alpha = bag.selectedAbilityContainer->alpha;
    alpha = 0;
    bag.FadeSelectedAbilityIcon(true);
    Frames(8);
    // Asking again for the same direction halfway mustn't start the fade over: the value stays
    // between 0.4 and 0.7 and reaches 1 within the next 10 frames, 18 after the first call.
    bag.FadeSelectedAbilityIcon(true);
    EXPECT_GT(alpha, 0.4f);
    EXPECT_LT(alpha, 0.7f);
    Frames(10);
    EXPECT_EQ(alpha, 1);
    bag.FadeSelectedAbilityIcon(false);
    Frames(20);
    EXPECT_EQ(alpha, 0);
    int opened = 0;
    // The handler marks the bag as moving, as its screen would, so the second tap on the arrow is
    // dropped.
    bag.OnPopoutClicked += [&] {
        ++opened;
        bag.SetAnimationState(true);
    };
    Tap("arrowButton");
    Tap("arrowButton");
    EXPECT_EQ(opened, 1);
}

TEST_F(Holders, TheBarOfExperienceFillsUpToWhatItShowsAtOnce) {
    auto& summary = Make<Game::ProfileSummaryCanvasElements>(
        "ProfileSummaryCanvasElements", {"Button CharacterCustomizeButton", "Text Level Experience userName", "LocalisedText nextRankUp",
                                         "Object ExperienceIndicator ExperienceTrueIndicator"});
    // 50 of 200 is 0.25. One bar jumps there at once; the other grows, to half of it (0.125) after
    // 60 frames and to all of it by frame 130.
    summary.SetExperience(50, 200);
    EXPECT_EQ(summary.Experience->text, "50/200");
    EXPECT_EQ(summary.ExperienceTrueIndicator->fillAmount, 0.25f);
    Frames(60);
    EXPECT_NEAR(summary.ExperienceIndicator->fillAmount, 0.125f, 0.01f);
    Frames(70);
    EXPECT_EQ(summary.ExperienceIndicator->fillAmount, 0.25f);
}

TEST_F(Holders, AnInvitationAmongPostsIsAsHighAsAThirdOfItsWidth) {
    auto& box = MakePicture("Box", {0, 0}, {900, 100}).Add<Game::StoryResponseCreator>();
    const auto element = [&](const char* name) { return MakePicture(name, {0, 0}, {100, 100}).Rect(); };
    // There is no template here, so the fields are filled by hand before the first frame runs.
    box.DialogBox = box.Owner().Rect();
    box.BoxLayoutElement = &box.Owner().Add<Platform::LayoutElement>();
    box.Title = element("Title");
    box.Content = element("Content");
    Frames(2);
    // The box is 900 wide, and 900 / 3 = 300; its own height of 100 plays no part.
    EXPECT_EQ(box.BoxLayoutElement->preferredHeight, 300);
    EXPECT_FALSE(box.Title->Owner().Active());
}

TEST_F(Holders, ADistrictIsOpenOrLocked) {
    auto& button = Make<Game::OlvaneMapDistrictButtonElements>(
        "OlvaneMapDistrictButtonElements", {"Button districtButtonUnlocked unlockDistrictButton", "Object questNotification districtLocked",
                                            "Text unlockCostText newQuestText"});
    const Game::DistrictDefinition definition("TheHarbour", "");
    Game::DistrictInfo district(definition);
    // The same button is set up twice, so the second round also shows that Setup takes back what
    // the first has switched.
    for (const bool open : {false, true}) {
        district.IsUnlocked = open;
        button.Setup(district, 0);
        EXPECT_EQ(button.districtButtonUnlocked->Owner().Active(), open);
        EXPECT_EQ(button.districtLocked->Active(), !open);
    }
}

TEST_F(Holders, TimeHasTwoDigitsOfSeconds) {
    auto& quiz = Make<Game::FactualQuizLauncherCanvasElements>(
        "FactualQuizLauncherCanvasElements", {"Text score correctAnswers timeBonus description", "LocalisedText titleText",
                                              "Object background", "Button BackButton CloseButton PlayButton"});
    // 9 minutes and 7 seconds are 547 seconds: 547 / 60 = 9 and 547 % 60 = 7. The seconds are
    // filled up to two digits, the minutes aren't.
    quiz.SetTimeBonus(std::chrono::minutes(9) + std::chrono::seconds(7));
    EXPECT_EQ(quiz.timeBonus->text, "9:07");
}

TEST_F(Holders, TheNextCostumeIsShown) {
    auto& display = MakePicture("Rewards", {0, 0}, {100, 100}).Add<Game::InvitationRewardDisplay>();
    const auto image = [&] { return MakePicture("Reward", {0, 0}, {100, 100}).Get<Platform::Image>(); };
    display.RegisterRewardImage = image();
    for (const char* costume : {"Gladiator", "Samurai"}) display.InviteRewardImages.push_back({image(), costume});
    // Puts everything that is switched on into one string, so two pictures at once would show up
    // as "GladiatorSamurai" and fail the comparison.
    const auto shown = [&] {
        std::string which = display.RegisterRewardImage->Enabled() ? "register " : "";
        for (const auto& reward : display.InviteRewardImages) which += reward.rewardImage->Enabled() ? reward.rewardtag : "";
        return which;
    };
    Engine::User user(nullptr, std::make_shared<Engine::UserDescriptor>());
    user.Descriptor->State = Engine::UserState::Guest;
    EXPECT_TRUE(display.UpdateRewardImages(user));
    EXPECT_EQ(shown(), "register ");
    user.Descriptor->State = Engine::UserState::Registered;
    // Costumes are offered in the order of the list, and the first is already won, so the second
    // is shown.
    user.RecruitFriendRewards.UnlockedOutfits = {"Gladiator"};
    EXPECT_TRUE(display.UpdateRewardImages(user));
    EXPECT_EQ(shown(), "Samurai");
    user.RecruitFriendRewards.UnlockedOutfits.push_back("Samurai");
    // With nothing left to win the answer is false, and the last picture stays as it was.
    EXPECT_FALSE(display.UpdateRewardImages(user));
    EXPECT_EQ(shown(), "Samurai");
}
