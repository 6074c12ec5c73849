// The language, the texts, and an avatar that turns.
#include "engine/services/localisation/Localisation.h"
#include "game/players/creation/AvatarRotater.h"
#include "game/start/ChooseLanguageAndLoadFrontEnd.h"
#include "platform/database/SqliteService.h"
#include "platform/input/Input.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "support/Folders.h"
#include "support/FullDisk.h"
#include "support/TinyWorld.h"

using namespace Game;
using Engine::Localisation;
namespace Hands = Platform::Hands;

// Runs the game's first screens in a small world: the choice of a language, the transfer of the
// texts, a start that fails and is tried again, and the avatar's turntable. The fixture puts the
// shipped assets on the list of folders, and a test that wants other assets or files arranges them
// before it calls Runtime(). After that the tests feed taps and fingers, step through frames and
// look at scenes, texts and angles. Localisation is shared by the whole process, so the destructor
// clears it for the next test.
class FirstScreens : public TinyWorld {
protected:
    FirstScreens() { settings.Assets.emplace_back(TestsFolder() + "/../assets"); }
    ~FirstScreens() override { Localisation::Get().Clear(); }
};

TEST_F(FirstScreens, TheFirstLanguageThatIsTappedCounts) {
    Runtime();
    auto& screen = Platform::Object::Make("screen").Add<ChooseLanguageAndLoadFrontEnd>();
    screen.languageButtonContainer = &Platform::Object::MakeElement("buttons");
    screen.ChooseLanguage("Serbian");
    // No frame passes between the two choices, so this one comes while the first is still being
    // carried out, and it must change nothing.
    screen.ChooseLanguage("Albanian");
    EXPECT_EQ(Localisation::Get().ActiveLanguage, Engine::Language::Serbian);
    EXPECT_NE(Platform::Scenes::Get().CurrentName(), "frontend") << "the texts are not there yet";
    // The limit of 200 frames lets the test fail at the next line instead of waiting forever.
    for (int i = 0; i < 200 && Platform::Scenes::Get().CurrentName() != "frontend"; ++i) Frames(1);
    EXPECT_EQ(Platform::Scenes::Get().CurrentName(), "frontend");
    EXPECT_EQ(Localisation::Get().GetTranslation("interface.GENERIC.YES"), "Da");
}

TEST_F(FirstScreens, TextsThatCantBeCopiedLeaveTheOldOnes) {
    // The assignment drops the shipped folder that the fixture had added. The database copied
    // straight into the data folder plays the texts of an earlier start.
    settings.Assets = {folder / "assets"};
    std::filesystem::copy(TestsFolder() + "/../assets/WorldDefinition.s3db", folder / "data");
    Runtime();
    Platform::Object::Make("start").Add<DatabaseTransfer>();
    Frames(10);
    Localisation::Get().SetLanguage(Engine::Language::English);
    EXPECT_EQ(Localisation::Get().GetTranslation("interface.GENERIC.YES"), "Yes");
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(FirstScreens, TheTextsOfAnUpdateAreReadOnAFullDiskToo) {
    const auto older = folder / "data/WorldDefinition.s3db";
    std::filesystem::copy(TestsFolder() + "/../assets/WorldDefinition.s3db", older);
    // Without this row in the older database, the "Yes" below can only come from the shipped one.
    Platform::SqliteService(older).ExecuteQuery("DELETE FROM world_definition WHERE localisationid = 'interface.GENERIC.YES'");
    Runtime();
    // Made after the older database is written and kept until the test ends, so both the transfer
    // and the reading of the texts happen under it.
    const FullDisk disk;
    Platform::Object::Make("start").Add<DatabaseTransfer>();
    Frames(10);
    Localisation::Get().SetLanguage(Engine::Language::English);
    EXPECT_EQ(Localisation::Get().GetTranslation("interface.GENERIC.YES"), "Yes");
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(FirstScreens, AStartThatFailsCanBeTriedAgain) {
    for (const char* file : {"Users.json", "AppSettings.json"}) {  // the game can do without both
        std::filesystem::create_directories(folder / "data" / file);
        // A rename can't replace a folder that has something in it, so the folder above can't be
        // moved to this name either.
        std::filesystem::create_directories(folder / "data" / (std::string(file) + ".damaged/in the way"));
    }
    // All that is shipped, but for three files that no start can do without.
    const std::filesystem::path shipped = TestsFolder() + "/../assets", definitions = "WorldDefinition",
                                missing[] = {"Properties.json", "GameConfig.json", definitions / "VUVList.json"};
    // What already exists is left alone. That keeps the real definitions folder and the broken
    // GameConfig.json from being replaced by links.
    const auto link = [&](const std::filesystem::path& path) {
        if (!std::filesystem::exists(folder / "assets" / path)) std::filesystem::create_symlink(shipped / path, folder / "assets" / path);
    };
    // This has to come before the loop. Otherwise the first pass would link the whole definitions
    // folder, and VUVList.json would be there after all.
    std::filesystem::create_directories(folder / "assets" / definitions);
    for (const auto& parent : {std::filesystem::path(), definitions})
        for (const auto& entry : std::filesystem::directory_iterator(shipped / parent))
            if (const auto path = parent / entry.path().filename(); std::ranges::count(missing, path) == 0) link(path);
    std::ofstream(folder / "assets/GameConfig.json") << R"({"rewards": {} "timingValues": {}})";  // a comma is missing
    settings.Assets = {folder / "assets"};
    Runtime();
    Platform::Scenes::Get().Load("language");
    const auto tap = [&](const char* element) {
        // ASSERT_TRUE leaves only this lambda, so the test itself goes on after a tap that found
        // nothing.
        ASSERT_TRUE(FramesUntil([&] { return Hands::Find(element) != nullptr; })) << element;
        Frames(10);
        Hands::Tap(element);
    };
    // One file is mended per pass, so each new try gets further: first Properties is named, then
    // GameConfig, then VUVList.
    for (const auto& file : missing) {
        tap("English");
        tap("closeButton");
        const auto faults = TakeFaults();
        const auto tells = [name = file.stem().string()](const std::string& fault) {
            return fault.starts_with("The game can't start: ") && fault.find(name) != fault.npos;
        };
        EXPECT_TRUE(std::ranges::any_of(faults, tells)) << file;
        // Only GameConfig.json exists here, in its broken form. It has to go first, because link()
        // skips what is there.
        std::filesystem::remove(folder / "assets" / file);
        link(file);
    }
    tap("English");
    EXPECT_TRUE(FramesUntil([] { return Hands::Find("nextButton") != nullptr; })) << "a new player's first screen";
    TakeFaults();  // both files are damaged
}

TEST_F(FirstScreens, TheGameBeginsWithoutItsLoadingScreen) {
    Write("Prefabs/UI/Canvas/LoadingCanvas.template", "");
    Runtime();
    Platform::Scenes::Get().Load("language");
    ASSERT_TRUE(FramesUntil([] { return Hands::Find("English") != nullptr; }));
    Frames(10);
    Hands::Tap("English");
    EXPECT_TRUE(FramesUntil([] { return Hands::Find("nextButton") && !Hands::Find("LoadingCanvas"); }));
    TakeFaults();
}

TEST_F(FirstScreens, AnAvatarTurnsWithTheFingerAndRunsOut) {
    Runtime();
    auto& turntable = Platform::Object::Make("turntable").Add<AvatarRotater>();
    turntable.Reset();
    const auto turned = [&](float finger) {
        const float before = turntable.Owner().Transform.LocalEuler().y;
        Platform::Input::Get().FeedMouse({finger, 0});
        Frames(1);
        return turntable.Owner().Transform.LocalEuler().y - before;
    };
    // Gives the finger a known place before it is pressed down, so that the first step is measured
    // from 100.
    turned(100);
    turntable.PointerDown();
    float last = 0;
    for (int i = 1; i <= 20; ++i) last = turned(100 + 10.0f * static_cast<float>(i));
    EXPECT_NEAR(last, -0.3f, 1e-4f) << "ten pixels a frame";
    turntable.PointerUp();
    // The finger rests at 300 from here on, so what still turns is the run-out: 0.98 of the last
    // step, -0.294, then -0.288.
    EXPECT_NEAR(turned(300), -0.3f * 0.98f, 1e-4f);
    EXPECT_NEAR(turned(300), -0.3f * 0.98f * 0.98f, 1e-4f);
    turntable.Reset();
    EXPECT_EQ(turned(300), 0);
    EXPECT_EQ(turntable.Owner().Transform.LocalEuler().y, 90);
}

TEST_F(FirstScreens, ASecondFingerLeavesTheAvatarWhereItIs) {
    Runtime();
    auto& turntable = Platform::Object::Make("turntable").Add<AvatarRotater>();
    turntable.Reset();
    const auto touch = [](int finger, Platform::Touch::Phase phase, float x) { Platform::Input::Get().FeedTouch(finger, phase, {x, 0}); };
    touch(1, Platform::Touch::Phase::Began, 100);
    Frames(1);
    turntable.PointerDown();
    // The second finger lands 800 pixels away from the first. If it were taken for the one that
    // holds the avatar, the angle would leave 90.
    touch(2, Platform::Touch::Phase::Began, 900);
    Frames(5);
    EXPECT_EQ(turntable.Owner().Transform.LocalEuler().y, 90);
    // Shows that the first finger still leads, and that the angle above did not stay at 90 merely
    // because nothing turns.
    touch(1, Platform::Touch::Phase::Moved, 200);
    Frames(1);
    EXPECT_LT(turntable.Owner().Transform.LocalEuler().y, 90);
}
