// The settings panel and the question before leaving, used by real taps.
#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/audio/AudioChannel.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/config/Properties.h"
#include "game/manager/VornAppSettings.h"
#include "game/settings/SettingsCanvasController.h"
#include "game/ui/QuitPopupController.h"
#include "platform/screen/Hands.h"
#include "support/PlayedGame.h"
#include "support/WebServer.h"

using namespace Game;
using Engine::AudioChannelType;
namespace Hands = Platform::Hands;

class Settings : public PlayedGame {
protected:
    Settings() {
        Start();
        Play();
    }
    template <class T>
    T& Open(Engine::Data initData = {}) {
        auto& screen = manager->CurrentGameState->CreateController<T>();
        screen.GetInitialiseAndActivateTasks(std::move(initData))->Execute();
        Frames(30);
        return screen;
    }
    void Tap(const char* element) {
        Hands::Tap(element);
        Frames(30);
    }
    static float Left() { return Hands::Describe(*Hands::Find("ContainerTransform")).Place.Min.x; }
};

TEST_F(Settings, MusicStaysOffUntilThePlayerTurnsItOnAgain) {
    dynamic_cast<VornAppSettings&>(*manager->AppSettings).MusicEnabled = false;
    Open<SettingsCanvasController>();
    EXPECT_TRUE(manager->AudioManager->GetChannelMuteState(AudioChannelType::Music));
    EXPECT_FALSE(manager->AudioManager->GetChannelMuteState(AudioChannelType::SFX));
    Tap("arrowButton");
    Tap("MusicOffButton");
    EXPECT_FALSE(manager->AudioManager->GetChannelMuteState(AudioChannelType::Music));
    EXPECT_NE(Hands::Find("MusicOnButton"), nullptr);
    VornAppSettings stored;
    stored.MusicEnabled = false;
    stored.Load();
    EXPECT_TRUE(stored.MusicEnabled) << "written at once";
}

TEST_F(Settings, AFullDiskKeepsNoMusicOn) {
    const auto file = folder / "data/AppSettings.json";
    std::filesystem::remove(file);
    std::filesystem::create_directories(file / "taken");
    Open<SettingsCanvasController>();
    Tap("arrowButton");
    Tap("MusicOnButton");
    EXPECT_TRUE(manager->AudioManager->GetChannelMuteState(AudioChannelType::Music));
    EXPECT_NE(Hands::Find("MusicOffButton"), nullptr);
    EXPECT_FALSE(TakeFaults().empty());
}

TEST_F(Settings, SlidesOnceForTwoQuickTapsAndBackAtATouchBesideIt) {
    Open<SettingsCanvasController>();
    const float closed = Left();
    Hands::Tap("arrowButton");
    Frames(3);
    Hands::Tap("arrowButton");
    Frames(30);
    EXPECT_LT(Left(), closed - 300);
    Hands::TapAt({200, 500});
    Frames(30);
    EXPECT_FLOAT_EQ(Left(), closed);
}

TEST_F(Settings, IsHiddenDuringTheTutorialAndOpensForItsLastPhase) {
    auto& panel = Open<SettingsCanvasController>();
    const float closed = Left();
    panel.OnNextTutorialPhase(5);
    EXPECT_EQ(Hands::Find("ContainerTransform"), nullptr);
    panel.OnNextTutorialPhase(9);
    Frames(30);
    EXPECT_LT(Left(), closed - 300);
    for (const char* before : {"open", "closed"}) {
        panel.OnNextTutorialPhase(-1);
        Frames(30);
        EXPECT_FLOAT_EQ(Left(), closed) << before;
    }
}

TEST_F(Settings, DescriptionsAreOfferedWhereThereAreAny) {
    auto& panel = Open<SettingsCanvasController>();
    Tap("arrowButton");
    EXPECT_EQ(Hands::Find("InfoButton"), nullptr);
    int toggled = 0;
    panel.Deactivate();
    panel.OnToggleDescription += [&] { ++toggled; };
    panel.Activate();
    Frames(30);
    Tap("InfoButton");
    EXPECT_EQ(toggled, 1);
}

TEST_F(Settings, SigningOutNeedsNoNetwork) {
    Open<SettingsCanvasController>();
    Tap("arrowButton");
    Tap("ExitButton");
    Tap("FinishButton");
    EXPECT_EQ(Hands::Find("LogoutContainer"), nullptr) << "thought better of it";
    Tap("ExitButton");
    Tap("LogoutButton");
    EXPECT_TRUE(FramesUntil([this] { return manager->CurrentGameState && manager->CurrentGameState->Name() == "AuthorizationState"; }));
    TakeFaults();  // the service can't be reached
}

TEST_F(Settings, WhoHasNoSessionWaitsForNoService) {
    WebServer server;
    server.Silent = true;
    server.Routes().Delete(".*", [&server](const httplib::Request&, httplib::Response&) { server.WaitToAnswer(); });
    Engine::Properties::Get().WebServiceUrl = server.Address();
    Open<SettingsCanvasController>();
    Tap("arrowButton");
    Tap("ExitButton");
    Tap("LogoutButton");
    Frames(60);
    EXPECT_EQ(manager->CurrentGameState->Name(), "AuthorizationState");
}

TEST_F(Settings, AQuestionBeforeLeavingRunsTheAnswer) {
    int quit = 0, cancelled = 0;
    auto& popup = Open<QuitPopupController>(std::make_shared<QuitPopupArgs>([&] { ++quit; }, [&] { ++cancelled; }));
    for (const char* answer : {"Cancel", "QuitExitButton", "Confirm"}) {
        EXPECT_TRUE(popup.ActiveInHierarchy());
        Tap(answer);
        EXPECT_FALSE(popup.ActiveInHierarchy());
        popup.Activate();
        Frames(20);
    }
    EXPECT_EQ(cancelled, 2);
    EXPECT_EQ(quit, 1);
}
