// The drawer with what is new, and the popup in which gifts are claimed. Nothing in the game opens them yet.
#include "game/data/profile/VornProfile.h"
#include "game/rewards/RewardsCanvasController.h"
#include "game/unopened/NotificationPanelController.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"

using namespace Game;
using Type = NotificationType;
namespace Hands = Platform::Hands;

class NotificationPanel : public PlayedGame {
protected:
    NotificationPanel() {
        Start();
        Play();
        // Whatever the start of the game has announced is dropped, so the rows come only from what
        // a test adds.
        News().Notifications.clear();
    }
    // A reference into the live profile: what is added or removed here also reaches a panel that
    // is already open.
    NotificationData& News() { return manager->Profile().NotificationData; }
    void Add(Type type, const std::string& id = "1") { News().AddNotification(std::make_shared<Notification>("Name", "Words", type, id)); }

    // Leaves the drawer fully out, since it ends with a Toggle. A further Toggle therefore closes
    // it.
    void Open() {
        auto& panel = manager->CurrentGameState->CreateController<NotificationPanelController>();
        panel.GetInitialiseAndActivateTasks()->Execute();
        Frames(5);
        Toggle();
    }
    // One button both opens and closes. The 40 frames let the slide come to its end before
    // anything is measured or tapped.
    void Toggle() {
        Hands::Tap("expandNotificationsButton");
        Frames(40);
    }
    static std::string Rows() {
        std::string names;
        // Only shown rows count. Each name is followed by a comma and a space, the last one too,
        // which is why the expected texts end that way.
        for (const auto* row : Hands::Find("layoutGroup")->GetAllBelow<NotificationRowElements>(Platform::Object::Include::Shown))
            names += row->NotificationNameText->text + ", ";
        return names;
    }
};

TEST_F(NotificationPanel, CountsWhatIsNewInOneRowAKind) {
    for (const Type type : {Type::Prompt, Type::Video, Type::BibleStory, Type::Quiz, Type::Quiz, Type::Quiz, Type::Donation, Type::Vuv,
                            Type::Register, Type::Sticker})
        Add(type);
    // The contact's number matches the id of the notification below, and so the row can call the
    // follower by name.
    manager->User->ContactList.AddFollower(std::make_shared<Engine::Contact>(7, "Ana", 1));
    Add(Type::NewFollower, "7");
    Open();
    // Nine kinds were added but only six rows come. The three quizzes share one of them, which
    // gives their number.
    EXPECT_EQ(Rows(), "Name, Playable Story, Donation, New Follower, Quizzes, Story, ") << "there is room for six";
    EXPECT_TRUE(Hands::FindText("You have 3 new Quizzes"));
    EXPECT_TRUE(Hands::FindText("Ana!."));
    EXPECT_FALSE(Hands::Find("notificationIcon")) << "all has been seen";

    // Nobody in the contact list has the number 8, so this follower is only counted, as "1 other",
    // and the row's title turns to the plural.
    Add(Type::NewFollower, "8");
    News().RemoveNotificationsOfType(Type::Quiz);
    Frames(2);
    // Two frames are enough for the open drawer to follow. The quizzes' row goes and no other kind
    // moves up, which leaves five.
    EXPECT_EQ(Rows(), "Name, Playable Story, Donation, New Followers, Story, ");
    EXPECT_TRUE(Hands::FindText("Ana! and 1 other."));
    EXPECT_TRUE(Hands::Find("notificationIcon"));
}

TEST_F(NotificationPanel, ATapBesideItWhileItSlidesDoesNotPushItAway) {
    // The button travels with the drawer, so its centre tells how far out the drawer is. A smaller
    // x is further out.
    const auto tab = [] { return Hands::Find("expandNotificationsButton")->Rect()->WorldRect().Centre().x; };
    Open();
    const float out = tab();
    Toggle();
    const float in = tab();
    EXPECT_GT(in, out);
    // Starts to open the drawer again. After two frames it is still on its way when the tap beside
    // it comes, and it must arrive all the same.
    Hands::Tap("expandNotificationsButton");
    Frames(2);
    Hands::Tap("tapOutsideToCloseButton");
    Frames(40);
    EXPECT_NEAR(tab(), out, 1);
    // One more tap closes it, so the ignored tap has not turned round what the button does next.
    Toggle();
    EXPECT_NEAR(tab(), in, 1);
}

TEST_F(NotificationPanel, GiftsArePaidOnceWhenTheyAreClaimed) {
    // The gifts are worth 2 and 1, which makes the 3 that the wallet gains at the end.
    for (const char* gift : {R"({"id": "12", "amount": "2"})", R"({"id": "15", "amount": "1"})"})
        manager->Profile().WalletTransactions.StoreDonation(Platform::JsonNode::Parse(gift));
    // The id is a list of donations parted by commas. No gift with the number 3 was stored, and it
    // adds nothing to the sum.
    Add(Type::Donation, "3,12,15");
    FillWallet(100);
    Open();
    Hands::Tap("layoutGroup/notificationPrefab");
    Frames(90);
    // Opening the popup pays nothing yet; the money comes with the claim.
    EXPECT_EQ(manager->User->Wallet.Currency(), 100);
    Hands::Tap("claimButton");
    // Waits for the popup to go, at most 300 frames, and stops as soon as it has.
    for (int i = 0; i < 300 && Hands::Find("RewardCacheCanvas"); ++i) Frames(1);
    EXPECT_FALSE(Hands::Find("RewardCacheCanvas"));
    EXPECT_EQ(manager->User->Wallet.Currency(), 103);
    EXPECT_TRUE(manager->Profile().WalletTransactions.UnclaimedDonationIDs.empty());
    // The claim also uses up the notification and the list of unclaimed ids, so nothing is left to
    // be paid a second time.
    EXPECT_TRUE(News().Notifications.empty());
}

TEST_F(NotificationPanel, AnEmptyGiftClosesToo) {
    int closed = 0;
    // The gift is worth 0, yet the button must still end the popup and call back exactly once, or
    // whoever waits for the callback would never go on.
    std::make_shared<CreateRewardsPopupTask>(*manager->CurrentGameState, "Nothing", 0, [&] { ++closed; })->Execute();
    Frames(60);
    Hands::Tap("claimButton");
    Frames(10);
    EXPECT_EQ(closed, 1);
}
