// What players do with posts, against the stand-in of the web service: on both sides everything arrives once.
#include <fstream>
#include <set>

#include "engine/services/users/AccountTasks.h"
#include "engine/services/web/ContactTasks.h"
#include "engine/services/web/DownloadTexture2DTask.h"
#include "engine/services/web/SendWaitingCallsTask.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WWWLoaderTask.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/data/tasks/FirebugTasks.h"
#include "game/hub/PullNewDonationsTask.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/hub/tasks/PullTasks.h"
#include "game/players/SignInTasks.h"
#include "platform/render/Texture.h"
#include "platform/screen/Hands.h"
#include "platform/sound/SoundClip.h"
#include "support/CommunityGame.h"
#include "support/SuddenEnd.h"

using namespace Game;
using Mood = CommunityService::Mood;
using Json = CommunityService::Json;

class PostsTest : public CommunityGame {
protected:
    void SetUp() override {
        Start();
        profile = &Play();
        ASSERT_EQ(Run(std::make_shared<Engine::RegisterGuestUserTask>(manager->User)).Kind, "result");
    }

    static Post MakePost(const char* text) {
        const auto post = std::make_shared<PrayerDef>();
        post->Visibility = PrayerVisibilityType::Private;
        post->PromptID = -1;
        post->Text = text;
        post->Image.Texture = std::make_shared<Platform::Texture>(Platform::Pixels{2, 1, std::vector<std::uint8_t>(8, 200)});
        return post;
    }
    Json Own() const {
        const Json state = community->State();
        Json own = Json::array();
        for (const Json& post : state["posts"])
            if (post["user"] == manager->User->ID()) own.push_back(post);
        return own;
    }
    void SendAll() {
        manager->WebServiceTransactionProcessor->BeginProcessing();
        EXPECT_TRUE(Wait([&] { return manager->WebServiceTransactionProcessor->Queue->Count() == 0; }));
    }
    template <class Task>
    Posts Pull(const std::shared_ptr<Task>& task) {
        Posts pulled;
        task->OnResult += [&](const Posts& posts) { pulled = posts; };
        EXPECT_EQ(Run(task).Kind, "result");
        return pulled;
    }
    Post Newest() { return Pull(std::make_shared<PullNewsFeedPostsTask>()).at(0); }

    VornProfile* profile = nullptr;
};

TEST_F(PostsTest, PostsWaitForTheServiceAndArriveOnceInOrder) {
    community->Now = Mood::Refusing;
    for (const char* text : {"first", "second"}) ASSERT_EQ(Run(std::make_shared<PushPostTask>(MakePost(text))).Kind, "result");
    Frames(60);
    EXPECT_TRUE(Own().empty());
    const Posts& kept = profile->HUBCreations.Creations;
    ASSERT_EQ(kept.size(), 2u);
    EXPECT_EQ(*kept[0]->Text, "second");
    EXPECT_EQ(*kept[1]->Image.LocalURL, "HUB/Creations/Images/CreationImage_0.png");
    EXPECT_TRUE(std::filesystem::exists(PathOfOwnFile(*kept[0]->Image.LocalURL)));
    EXPECT_FALSE(manager->WebServiceTransactionProcessor->Queue->TransactionQueue[1]->PostData) << "those of a month would fill the memory";

    community->Now = Mood::Well;
    SendAll();
    SendAll();
    ASSERT_EQ(Own().size(), 2u);
    EXPECT_EQ(Own()[0]["text"], "first");
    EXPECT_EQ(Own()[1]["visibility"], "Private");
    EXPECT_EQ(Own()[1]["image"]["stickerJsonData"], Json::array());
    for (const Post& post : Pull(std::make_shared<PullNewsFeedPostsTask>(-1, 50))) EXPECT_NE(post->Creator.ID, manager->User->ID());
}

TEST_F(PostsTest, WithoutAServiceOnlyPostsWaitForOneAndNobodyIsAsked) {
    Engine::Properties::Get().InternetProbe = server->Address();
    Engine::Properties::Get().WebServiceUrl.clear();
    bool internet = true;
    manager->CheckInternetConnection([&](bool valid) { internet = valid; }, true);
    EXPECT_TRUE(Wait([&] { return !internet; }));
    std::make_shared<ReceiveFirebugsTransactionTask>("DailyQuestion", 5)->Execute();
    EXPECT_EQ(Run(std::make_shared<PushPostTask>(MakePost("for later"))).Kind, "result");
    EXPECT_EQ(manager->WebServiceTransactionProcessor->Queue->Count(), 1);
    Engine::Properties::Get().WebServiceUrl = server->Address();
    SendAll();
    EXPECT_EQ(Own().size(), 1u);
}

// Who began without a network has an account later; and a service that was gone for a moment is asked again before the next look.
TEST_F(PostsTest, WhatWaitsGoesOutAsSoonAsItCan) {
    Engine::WebSession::Get().Close();
    community->Now = Mood::Absent;
    const int requests = community->Requests;
    Play();
    Run(std::make_shared<LoadUserTask>(manager->User));
    EXPECT_TRUE(Wait([&] { return community->Requests > requests; }));
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(MakePost("made offline"))).Kind, "result");
    const auto& calls = *manager->WebServiceTransactionProcessor;
    const auto allSent = [&] { return calls.Queue->Count() == 0; };
    Frames(60);
    EXPECT_FALSE(allSent());
    community->Now = Mood::Well;
    ASSERT_EQ(Run(std::make_shared<Engine::RegisterGuestUserTask>(manager->User)).Kind, "result");
    EXPECT_TRUE(Wait(allSent));
    EXPECT_EQ(Own().size(), 1u);

    Engine::WebConnectivityUtility& web = Engine::WebConnectivityUtility::Instance();
    for (const bool looks : {false, true}) {
        community->Now = Mood::Refusing;
        Run(std::make_shared<PushPostTask>(MakePost("a hiccup")));
        EXPECT_TRUE(Wait([&] { return !calls.IsSending(); }));
        EXPECT_FALSE(allSent());
        community->Now = Mood::Well;
        web.IsOnline = true;
        looks ? void(Run(std::make_shared<Engine::SendWaitingCallsTask>())) : web.ToOnlineHandler.Raise();
        EXPECT_TRUE(looks ? allSent() : Wait(allSent));
    }
    web.Initialise({});
    EXPECT_EQ(Own().size(), 3u);
    TakeFaults();
}

// Whoever knows the number of one post could otherwise look at all others.
TEST_F(PostsTest, NobodyGuessesWhereAPrivatePictureLies) {
    const Post post = MakePost("for me");
    post->Audio.AudioClip =
        std::make_shared<Platform::SoundClip>("voice", Platform::Samples{std::vector<std::int16_t>(800, 9000), 1, 8000});
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(post)).Kind, "result");
    SendAll();
    const Post mine = Pull(std::make_shared<PullUserPostsTask>(manager->User->ID())).at(0);
    EXPECT_GT(mine->Image.ImageURL.size(), 32u);
    EXPECT_EQ(Run(std::make_shared<Engine::DownloadTexture2DTask>(mine->Image.ImageURL)).Kind, "result");
    EXPECT_FALSE(std::filesystem::exists(folder / "service/pictures" / (std::to_string(mine->PostID) + ".png")));
    // It can also be heard where it wasn't recorded.
    ASSERT_TRUE(mine->Audio.AudioURL);
    EXPECT_EQ(Run(std::make_shared<Engine::WWWLoaderTask>(Engine::WebCall::Complete(*mine->Audio.AudioURL))).Kind, "result");
}

TEST_F(PostsTest, AGiftLeavesOneWalletAndReachesTheOther) {
    const Post post = Newest();
    Engine::Wallet& wallet = manager->User->Wallet;
    wallet.AttemptTransaction(wallet.Currency());
    wallet.AddCurrency(9);
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(post)).Kind, "fault");
    EXPECT_EQ(wallet.Currency(), 9);
    EXPECT_FALSE(post->FirebugDonated);

    wallet.AddCurrency(1);
    const int before = post->FirebugDonationCount;
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(MakePost("not sent yet"))).Kind, "fault") << "would wait for ever";
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(post)).Kind, "result");
    EXPECT_EQ(wallet.Currency(), 0);
    SendAll();
    const Json gift = community->State()["transactions"].back();
    EXPECT_EQ(gift["senderId"], manager->User->ID());
    EXPECT_EQ(gift["receiverId"], post->Creator.ID);
    EXPECT_EQ(gift["amount"], 10);
    const Post again = Newest();
    EXPECT_TRUE(again->FirebugDonated);
    EXPECT_EQ(again->FirebugDonationCount, before + 1);
}

// A gift that still waits is made all the same: who looks at the post anew can't give it a second time.
TEST_F(PostsTest, AGiftThatWaitsIsNotMadeAgain) {
    const Post post = Newest();
    FillWallet(100);
    const Platform::JsonNode elsewhere = manager->Profile().ToJson();
    const int waiting = manager->WebServiceTransactionProcessor->Queue->Count();
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(post)).Kind, "result");
    const Post again = Newest();
    EXPECT_TRUE(again->FirebugDonated);
    EXPECT_EQ(again->FirebugDonationCount, post->FirebugDonationCount);
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(again)).Kind, "result");
    EXPECT_EQ(manager->WebServiceTransactionProcessor->Queue->Count(), waiting + 1);
    EXPECT_EQ(manager->User->Wallet.Currency(), 90);

    // Meanwhile the player plays on another device, which has a queue of its own.
    const auto here = manager->WebServiceTransactionProcessor->Queue;
    for (const auto& queue : {std::make_shared<Engine::WebServiceTransactionQueue>(), here}) {
        manager->WebServiceTransactionProcessor->SetQueue(queue);
        PayForGifts();
        EXPECT_EQ(manager->User->Wallet.Currency(), 90);
    }
    manager->Profile().FromJson(elsewhere);
    PayForGifts();
    EXPECT_EQ(manager->User->Wallet.Currency(), 90) << "that device knows nothing of the gift";
}

TEST_F(PostsTest, AGiftForAPostOfOnesOwnComesBackOnce) {
    SendAll();
    EXPECT_EQ(Run(std::make_shared<PushPostTask>(MakePost("mine"))).Kind, "result");
    SendAll();
    const Post mine = Pull(std::make_shared<PullUserPostsTask>(manager->User->ID())).at(0);
    FillWallet(10);
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(mine)).Kind, "result");
    SendAll();
    WalletTransactions& gifts = profile->WalletTransactions;
    const int id = community->State()["transactions"].back()["id"];
    if (gifts.Transactions.empty())  // as the game does with the answer
        gifts.StoreTransaction(Platform::JsonNode::Parse(community->State()["transactions"].back().dump()));
    for (int time = 0; time < 2; ++time) {
        const auto first = std::make_shared<PullNewDonationsTask>(manager->User),
                   second = std::make_shared<PullNewDonationsTask>(manager->User);
        EXPECT_EQ(Run(first).Kind, "result");
        EXPECT_EQ(Run(second).Kind, "result");
        manager->User->Wallet.AddCurrency(gifts.Claim({id}));
        EXPECT_EQ(manager->User->Wallet.Currency(), 10);
        EXPECT_TRUE(gifts.UnclaimedDonationIDs.empty());
    }
}

// The service has done what it was asked, but nobody hears of it: the call comes again.
TEST_F(PostsTest, NothingArrivesTwiceWhenAnAnswerIsLost) {
    const Post liked = Newest();
    FillWallet(100);
    SendAll();
    community->Now = Mood::Unheard;
    EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(liked)).Kind, "result");
    EXPECT_EQ(Run(std::make_shared<PushPostTask>(MakePost("once"))).Kind, "result");
    EXPECT_TRUE(Wait([&] { return !manager->WebServiceTransactionProcessor->IsSending(); }));
    community->Now = Mood::Well;
    SendAll();
    EXPECT_EQ(Own().size(), 1u);
    EXPECT_EQ(Newest()->FirebugDonationCount, liked->FirebugDonationCount);
    TakeFaults();
}

// The post has been taken down, say.
TEST_F(PostsTest, ARefusedGiftComesBackOnceAndHoldsNothingUp) {
    const auto who = manager->User->Descriptor;
    const auto& calls = *manager->WebServiceTransactionProcessor;
    const Post gone = MakePost("gone");
    gone->PostID = 123456;
    ASSERT_EQ(Run(std::make_shared<PostUserLoginTask>(manager->User)).Kind, "result");
    for (const bool stays : {true, false}) {
        SCOPED_TRACE(stays ? "the player stays" : "the player leaves before the answer");
        FillWallet(100);
        gone->FirebugDonated = false;
        EXPECT_TRUE(Wait([&] { return calls.Queue->Count() == 0; }));
        EXPECT_EQ(Run(std::make_shared<DonateFirebugsToPostTask>(gone)).Kind, "result");
        EXPECT_EQ(manager->User->Wallet.Currency(), 90);
        EXPECT_EQ(Run(std::make_shared<PushPostTask>(MakePost("after"))).Kind, "result");
        if (!stays) {
            manager->RemoveCurrentUser();
            EXPECT_TRUE(Wait([&] { return !calls.IsSending(); }));
            Play(who);
            PayForGifts();
        }
        const char* told = "Your gift could not get there. Your ten firebugs are back with you.";
        EXPECT_TRUE(Wait([&] { return Platform::Hands::FindText(told) && calls.Queue->Count() == 0; }));
        PayForGifts();
        EXPECT_EQ(manager->User->Wallet.Currency(), 100);
        Frames(60);
        Platform::Hands::Tap("DisplayMessageCanvas/closeButton");
        Frames(60);
    }
    EXPECT_TRUE(Wait([&] { return calls.Queue->Count() == 0; }));
    EXPECT_EQ(Own().size(), 2u);
    TakeFaults();
}

TEST_F(PostsTest, NoGiftIsLostOrFreeWhenTheGameEndsSuddenly) {
    const Posts posts = Pull(std::make_shared<PullNewsFeedPostsTask>(-1, 50));
    SendAll();
    Engine::WebSession::Get().Close();  // gifts wait
    const auto who = manager->User->Descriptor;
    FillWallet(1000);
    manager->SaveLocally();
    SuddenEnd end;
    int gifts = 0;
    for (const Post& post : posts) {
        end.Of([&] { std::make_shared<DonateFirebugsToPostTask>(post)->Execute(); });
        manager->RemoveCurrentUser();
        Play(who);
        PayForGifts();
        const int waiting = manager->WebServiceTransactionProcessor->Queue->Count();
        EXPECT_EQ(manager->User->Wallet.Currency(), 1000 - 10 * waiting);
        end.WorkWasDone(waiting > gifts);
        gifts = waiting;
        manager->SaveLocally();
    }
    EXPECT_GT(gifts, 3);
}

TEST_F(PostsTest, NoPostIsLostWhenTheGameEndsSuddenly) {
    SendAll();
    Engine::WebSession::Get().Close();  // posts wait
    const auto who = manager->User->Descriptor;
    manager->SaveLocally();
    SuddenEnd end;
    std::size_t kept = 0;
    for (int i = 0; i < 20 || (kept <= 3 && i < 200); ++i) {  // a busy machine takes its time
        end.Of([&] { std::make_shared<PushPostTask>(MakePost("a picture"))->Execute(); });
        manager->RemoveCurrentUser();
        profile = &Play(who);
        const std::size_t before = std::exchange(kept, profile->HUBCreations.Creations.size());
        end.WorkWasDone(kept > before);
        EXPECT_GE(manager->WebServiceTransactionProcessor->Queue->Count(), static_cast<int>(kept));
    }
    EXPECT_GT(kept, 3u);
}

// Somebody has signed out on another device.
TEST_F(PostsTest, ASessionThatTheServiceHasForgottenIsOpenedAgain) {
    using Call = Engine::WebServiceTask<Engine::HttpAnswer>;
    const auto& who = *manager->User->Descriptor;
    Run(std::make_shared<Call>(Engine::Properties::Get().Endpoints.UserSession, Engine::HttpVerb::Delete));
    ASSERT_TRUE(Engine::WebSession::Get().IsOpenFor(who));
    EXPECT_EQ(Run(std::make_shared<PullNewsFeedPostsTask>()).Kind, "fault");
    EXPECT_FALSE(Engine::WebSession::Get().IsOpenFor(who));
    EXPECT_EQ(Run(std::make_shared<Engine::LoginTask>(manager->User)).Kind, "result");
    EXPECT_EQ(Run(std::make_shared<PullNewsFeedPostsTask>()).Kind, "result");
}

TEST_F(PostsTest, PagesHoldEveryPostOnceAndWhatWasReportedIsGone) {
    std::set<int> seen;
    std::size_t pulled = 0;
    for (Posts page = Pull(std::make_shared<PullNewsFeedPostsTask>()); !page.empty();
         page = Pull(std::make_shared<PullNewsFeedPostsTask>(page.back()->PostID))) {
        EXPECT_LE(page.size(), 5u);
        pulled += page.size();
        for (const Post& post : page) seen.insert(post->PostID);
    }
    EXPECT_GE(pulled, 40u);
    EXPECT_EQ(seen.size(), pulled);

    const Post unkind = Newest();
    ASSERT_TRUE(unkind->Flaggable);
    community->Now = Mood::Refusing;
    EXPECT_EQ(Run(std::make_shared<ReportPostTask>(unkind)).Kind, "fault");
    EXPECT_TRUE(unkind->Flaggable) << "the player can try again";
    community->Now = Mood::Well;
    EXPECT_EQ(Run(std::make_shared<ReportPostTask>(unkind)).Kind, "result");
    EXPECT_FALSE(unkind->Flaggable);
    EXPECT_NE(Newest()->PostID, unkind->PostID);
}

// Three accounts made by a program don't decide for everybody, nor do empty posts fill the feed.
TEST_F(PostsTest, OnlyTheOwnReportHidesAPostAndNothingEmptyIsTaken) {
    Json reported = community->State();
    const int newest = reported["posts"].back()["id"];
    reported["posts"].back()["reporters"] = {1, 2, 3, 4};
    std::filesystem::create_directories(folder / "elsewhere");
    std::ofstream(folder / "elsewhere/community.json") << reported.dump();
    OpenService("elsewhere");
    ASSERT_EQ(Run(std::make_shared<Engine::LoginTask>(manager->User)).Kind, "result");
    EXPECT_EQ(Newest()->PostID, newest);

    const Post empty = MakePost("");
    empty->Visibility = PrayerVisibilityType::Public;
    ASSERT_EQ(Run(std::make_shared<PushPostTask>(empty)).Kind, "result");
    SendAll();
    EXPECT_TRUE(Own().empty());
    TakeFaults();
}

TEST_F(PostsTest, WhoSignsInKnowsWhomTheyFollow) {
    manager->User->ContactList.Following = {};
    const Post liked = Newest();
    ASSERT_EQ(Run(std::make_shared<Engine::FollowUserTask>(std::make_shared<Engine::Contact>(liked->Creator.ID, "", 0))).Kind, "result");
    manager->User->ContactList.Following = {};  // as on another device
    ASSERT_EQ(Run(std::make_shared<PostUserLoginTask>(manager->User)).Kind, "result");
    EXPECT_TRUE(Wait([&] { return manager->User->ContactList.Following.Contains(liked->Creator.ID); }));
}

// What strangers send neither leaves the player's folder nor the service's machine, and fits its label.
TEST_F(PostsTest, StrangersCantReachFurtherThanTheirPost) {
    PrayerDef post;
    const Json reply = {{"id", "7"},
                        {"firebugDonationCount", "-5"},
                        {"user", {{"displayName", "Bad\n\u202EGuy" + std::string(500, 'y')}}},
                        {"image",
                         {{"localUrl", "../../-1.json"},
                          {"imageUrl", "@elsewhere.invalid/x.png"},
                          {"stickerJsonData", Json(1000, {{"layerType", "StickerLayer"}})}}}};
    post.FromReply(Platform::JsonNode::Parse(reply.dump()));
    EXPECT_EQ(post.Image.LocalURL, std::nullopt);
    EXPECT_EQ(post.Image.StickerJsonData.Items().size(), PrayerDef::MAX_LAYERS);
    EXPECT_EQ(post.FirebugDonationCount, 0);
    EXPECT_TRUE(post.Creator.Name.starts_with("Bad Guyyy")) << post.Creator.Name;
    EXPECT_EQ(post.Creator.Name.size(), 40u);
    EXPECT_EQ(PathOfOwnFile("../../-1.json"), "");
    for (const char* path : {"@elsewhere.invalid/x.png", ".elsewhere.invalid/x.png", "/x.png\r\nCookie: a", ""}) {
        const int requests = community->Requests;
        EXPECT_EQ(Run(std::make_shared<Engine::DownloadTexture2DTask>(path)).Kind, "fault") << path;
        EXPECT_EQ(community->Requests, requests) << path;
    }
}

// The service refuses nothing: it lets everybody send countless stickers.
TEST_F(PostsTest, BehindHugePostsTheFeedGoesOn) {
    const Json stickers(500'000, 7);  // a megabyte
    community->SetWay([&](const std::string& answer) {
        Json page = Json::parse(answer);
        for (Json& post : page["posts"]) post["image"]["stickerJsonData"] = stickers;
        return page.dump();
    });
    const Posts first = Pull(std::make_shared<PullNewsFeedPostsTask>());
    ASSERT_EQ(first.size(), 4u) << "whole ones only";
    EXPECT_EQ(first.front()->Image.StickerJsonData.Items().size(), PrayerDef::MAX_LAYERS);
    community->SetWay({});
    const Posts all = Pull(std::make_shared<PullNewsFeedPostsTask>());
    EXPECT_EQ(Pull(std::make_shared<PullNewsFeedPostsTask>(first.back()->PostID)).front()->PostID, all.at(4)->PostID);
}
