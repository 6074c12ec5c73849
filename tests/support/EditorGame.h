/*
 * Brings the played game into the editor of posts and works it by taps on named elements. Open
 * starts the game with a new player, then OpenEditor changes the state and returns after waiting
 * for the items panel. The other helpers look up elements of that screen, so they need the editor
 * to be open.
 */
#pragma once

#include "engine/services/web/WebConnectivityUtility.h"
#include "game/hub/VaZuridIVEState.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "support/PlayedGame.h"

namespace Hands = Platform::Hands;

// The real game, in the editor of posts.
class EditorGame : public PlayedGame {
protected:
    using PlayedGame::PlayedGame;

    // For a new player; `post` says whom it is for.
    void Open(Game::PrayerVisibilityType post = Game::PrayerVisibilityType::Private) {
        Start();
        // Play sets the current user, whose profile the next line reaches through the manager, so
        // it has to come first.
        Play().TutorialData.MyHubTutorialComplete = true;
        manager->Profile().TutorialData.MyHubPostCreationTutorialComplete = true;
        OpenEditor(post);
    }
    void OpenEditor(Game::PrayerVisibilityType post) {
        using Destination = Game::StoryHUBDestination;
        for (int i = 0; i < 600 && manager->IsLoading(); ++i) Frames(1);
        const bool isPublic = post == Game::PrayerVisibilityType::Public;
        // Online only for a public post, and only until the editor is there; the last line goes
        // offline again.
        Engine::WebConnectivityUtility::Instance().IsOnline = isPublic;
        manager->SetNextState<Game::VaZuridIVEState>(std::make_shared<Game::VaZuridIVEArgs>(
            isPublic ? Destination::CreatePrayer : Destination::ResponsePrayer, std::string("What makes you glad?"), "glad_01", true));
        Frames(5);
        // A public post asks first who may see it, so this choice comes before the panel.
        if (isPublic) {
            WaitFor("PublicButton");
            Hands::Tap("PublicButton");
        }
        WaitFor("ItemsPanel");
        Engine::WebConnectivityUtility::Instance().IsOnline = false;
    }
    void OpenStickers() {
        Open();
        Choose("StickersButton");
    }
    void WaitFor(const char* element) {
        // Gives up silently after 600 frames; a missing element shows only when the caller uses
        // it.
        for (int i = 0; i < 600 && (manager->IsLoading() || !Hands::Find(element)); ++i) Frames(1);
        Frames(60);
    }
    void Choose(const char* button) {
        Hands::Tap(button);
        Frames(40);
    }
    // One of those at the side, from the top.
    static void ChooseItem(int number) {
        const Platform::Rect list = Hands::Find("ItemsPanel")->Rect()->WorldRect();
        // The first item is met 80 below the list's top and each further one 150 lower, so number
        // 2 is tapped at 380. Nothing scrolls here.
        Hands::TapAt({list.Centre().x, list.Max.y - 80 - 150 * static_cast<float>(number)});
    }
    static void AddSticker() { ChooseItem(0); }

    static Platform::Rect Picture() { return Hands::Find("PrayerCreationToolCanvas/ImageCanvas")->Rect()->WorldRect(); }
    static bool CanPost() { return Hands::Find("Post")->Get<Platform::OpacityGroup>()->interactable; }
};
