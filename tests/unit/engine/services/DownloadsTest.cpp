/*
 * Runs the asset database, the download tasks and the picture readers against a web server of the
 * test's own. The fixture serves a list that a test may change between two fetches, counts the
 * requests for files, and sends a small picture, a misleading JPEG or plain text according to the
 * path. Tasks answer in later frames, so a test starts one and then runs frames until a callback
 * has left its outcome. The tests of ImageHelperTest need neither server nor game and work on
 * bytes alone.
 */
#include <sstream>

#include "engine/services/assets/DownloadAssetTask.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/DownloadTexture2DTask.h"
#include "engine/services/web/ImageHelper.h"
#include "engine/services/web/WWWLoaderTask.h"
#include "game/start/VORNAssetDatabase.h"
#include "platform/core/Files.h"
#include "platform/render/PictureFile.h"
#include "platform/scene/SceneFile.h"
#include "support/TinyGame.h"
#include "support/WebServer.h"

using namespace Engine;
using namespace std::string_literals;

// What the server lists is fetched, and stays; what it names outside of its folder is not touched.
class Downloads : public TinyGame {
protected:
    class EmptyState : public AbstractGameState {
    public:
        using AbstractGameState::AbstractGameState;
    };

    Downloads() {
        Start<EmptyState>();
        database = &manager->Owner().Add<Game::VORNAssetDatabase>();
        manager->AssetDatabase = database.Get();
        // Has to be set before the list is fetched, as the database finds the server by it.
        Properties::Get().WebServiceUrl = server.Address();
        database->GetInitialisationTasks()->Execute();
        // The list is read at the moment of each request, so a test changes the answer simply by
        // assigning to it.
        server.Routes().Get("/system/assets/AssetList.json",
                            [this](const auto&, httplib::Response& response) { response.set_content(list, "application/json"); });
        server.Routes().Get("/files/.*", [this](const httplib::Request& request, httplib::Response& response) {
            ++fetched;
            response.set_content(request.path == "/files/hat.png"    ? Platform::EncodePng({2, 1, std::vector<std::uint8_t>(8)})
                                 : request.path == "/files/bomb.jpg" ? Bomb()
                                                                     : "text",
                                 "");
        });
    }
    // A wide picture whose head claims to be small: a filling byte before the frame's marker leads to a false one.
    static std::string Bomb() {
        // One pixel more than a downloaded picture may have on a side.
        constexpr int WIDE = Platform::MAX_DOWNLOADED_SIDE + 1;
        std::string jpeg = Platform::EncodeJpeg({WIDE, 1, std::vector<std::uint8_t>(4 * WIDE)});
        const std::size_t frame = jpeg.find("\xFF\xC0");
        // The marker now reads FF FF C0. A decoder skips the filling byte, but a reader that takes
        // FF FF for a marker reads the next two bytes, C0 00, as the length of a segment.
        jpeg.insert(frame, 1, '\xFF');
        // Such a reader jumps 0xC000 bytes on from the length field, which is exactly where the
        // file is cut or filled up to. The false frame appended there claims 16 by 16.
        jpeg.resize(frame + 2 + 0xC000);
        return jpeg + "\xFF\xC0\0\x11\x08\0\x10\0\x10"s;
    }
    void FetchList() {
        const TaskPointer task = database->GetDownloadableAssetsTask();
        bool answered = false;
        task->Execute([&] { answered = true; });
        // The answer to the list alone isn't enough: the files it names may still be on their way.
        EXPECT_TRUE(FramesUntil([&] { return answered && !database->DownloadingAssets(); }));
    }

    WebServer server;
    Platform::Ref<Game::VORNAssetDatabase> database;
    // The second id climbs out of the download folder and has to be refused.
    std::string list = R"({"Assets": [{"StringID": "hat", "Type": "Texture", "URL": "{AssetServer}/files/hat.png", "Version": "1"},
                                      {"StringID": "../../stolen", "Type": "Text", "URL": "{AssetServer}/files/x.txt", "Version": "1"}]})";
    // Counted on the server's threads and read on the test's, hence atomic.
    std::atomic<int> fetched = 0;
};

TEST_F(Downloads, AnAssetIsCachedOnceItsWholeFileIsThere) {
    const auto fetch = [&](const std::string& page, const std::filesystem::path& file) {
        auto asset = std::make_shared<Asset>();
        asset->Url = server.Address() + page;
        asset->FileWritePath = file;
        asset->Cached = false;
        std::string outcome;
        const auto task = std::make_shared<DownloadAssetTask>(asset);
        // Both callbacks write to locals of this function, so it must not return before one of
        // them has come.
        task->Execute([&] { outcome = "fetched"; }, [&](Data) { outcome = "fault"; });
        EXPECT_TRUE(FramesUntil([&] { return !outcome.empty(); }));
        EXPECT_EQ(asset->Cached, outcome == "fetched");
        return outcome;
    };
    const auto file = folder / "data/cache/clothes/story.txt";
    EXPECT_EQ(fetch("/missing", file), "fault");
    EXPECT_FALSE(std::filesystem::exists(file));
    EXPECT_EQ(fetch("/files/story", file), "fetched");
    EXPECT_EQ(Platform::Files::Read(file), "text");
    EXPECT_EQ(fetch("/files/story", file / "below a file"), "fault") << "it can't be written there";
}

TEST_F(Downloads, WhatIsNewInTheListIsFetchedOnce) {
    FetchList();
    EXPECT_EQ(TakeFaults().size(), 1u) << "the one that leads out of the folder";
    // The refused entry wasn't even asked for.
    EXPECT_EQ(fetched, 1);
    EXPECT_TRUE(std::filesystem::exists(folder / "data/Downloads/hat.png"));
    std::shared_ptr<Platform::Texture> hat;
    const auto load = std::make_shared<LoadAssetTask>("hat");
    load->OnResult += [&](const AssetPointer& asset) { hat = std::dynamic_pointer_cast<Platform::Texture>(asset->LoadedObj()); };
    load->Execute();
    ASSERT_TRUE(FramesUntil([&] { return hat != nullptr; }));
    EXPECT_EQ(hat->Width(), 2);

    // The next start knows it; then the server no longer has it.
    database->Destroy();
    // Gives the old database a frame to go before the new one is added to the same object.
    Frames(1);
    database = &manager->Owner().Add<Game::VORNAssetDatabase>();
    database->GetInitialisationTasks()->Execute();
    list = R"({"Assets": []})";
    FetchList();
    // The new database asks for nothing again, and the file goes because the list no longer names
    // it.
    EXPECT_EQ(fetched, 1);
    EXPECT_FALSE(std::filesystem::exists(folder / "data/Downloads/hat.png"));
}

TEST_F(Downloads, AFaultTellsWhetherTheAssetCameAtAll) {
    database->CreateDownloadAsset("boots", AssetType::Texture, server.Address() + "/missing", "1");
    // Gives the trace of the fault, or "none" if the task succeeds, so that an unexpected success
    // fails the search for the message instead of waiting on.
    const auto faultOf = [&](const auto& task) {
        std::string trace;
        task->Execute([&] { trace = "none"; }, [&] { trace = task->FaultTrace; });
        EXPECT_TRUE(FramesUntil([&] { return !trace.empty(); }));
        return trace;
    };
    // The boots are known but their download fails, so the message speaks of downloading. The
    // database has no entry for "nowhere", so there the message speaks of loading.
    EXPECT_NE(faultOf(std::make_shared<LoadAssetTask>("boots")).find("Error downloading asset [boots]"), std::string::npos);
    EXPECT_NE(faultOf(std::make_shared<LoadAssetsTask>(std::vector<AssetID>{"boots"})).find("Error downloading assets"), std::string::npos);
    EXPECT_NE(faultOf(std::make_shared<LoadAssetTask>("nowhere")).find("Error loading asset [nowhere]"), std::string::npos);
    // The result isn't looked at: the faults above were expected and are only taken away.
    TakeFaults();
}

TEST_F(Downloads, AnArchiveGoesWithAllThatCameOutOfIt) {
    Write("Packed/Hat.template", R"({ "name": "Hat", "children": [{ "name": "Feather" }] })");
    const AssetPointer hat = database->CreateStreamingAsset("Packed/Hat.template", AssetType::AssetBundle);
    database->LoadAsset("Packed/Hat.template");
    // Loading goes on over several frames; the bundle is set when it is done.
    ASSERT_TRUE(FramesUntil([&] { return hat->Bundle != nullptr; }));
    EXPECT_TRUE(std::dynamic_pointer_cast<Platform::Template>(hat->LoadedObj())->Root().Find("Feather"));
    database->UnloadAllBundles();
    // Holding the asset doesn't keep its content: the loaded object goes with the bundle.
    EXPECT_FALSE(hat->LoadedObj());
}

TEST_F(Downloads, PicturesOfPosts) {
    const auto ask = [&](const std::string& path) {
        const auto task = std::make_shared<DownloadTexture2DTask>(path);
        std::string outcome;
        task->Execute([&](const std::shared_ptr<Platform::Texture>& picture) { outcome = std::to_string(picture->Width()); },
                      [&] { outcome = task->FaultTrace; });
        EXPECT_TRUE(FramesUntil([&] { return !outcome.empty(); }));
        return outcome;
    };
    EXPECT_EQ(ask("/files/hat.png"), "2");
    EXPECT_NE(ask("/files/note.txt").find("Could not recognise image format."), std::string::npos);
    // The head alone is deceived and reports the 16 of the false frame.
    EXPECT_EQ(ImageHelper::GetDimensions(Bomb()).Width, 16);
    // The picture is refused all the same, so the limit must not rest on the head only: the real
    // width shows in decoding.
    EXPECT_NE(ask("/files/bomb.jpg").find("Problem!"), std::string::npos);
    EXPECT_FALSE(TakeFaults().empty());
}

TEST(ImageHelperTest, PartsOfAFile) {
    std::istringstream file("lantern");
    EXPECT_EQ(DownloadTexture2DTask::ReadBytes(file, 1, 3), "ant");
    EXPECT_EQ(DownloadTexture2DTask::ReadBytes(file, 4, 9), "ern") << "where it ends";
    // The read before ran into the end of the stream. ReadBytes has to clear that state, or this
    // one would get nothing.
    EXPECT_EQ(DownloadTexture2DTask::ReadBytes(file, 0, 2), "la");
}

TEST(ImageHelperTest, HeadsOfPictures) {
    const std::string zeros(64, '\0');
    // The first segment's length, 0x10, counts its own two bytes, hence 14 of filling. In the
    // frame the height comes before the width: 0x01E0 = 480, then 0x0280 = 640. The first 20 bytes
    // end just before the frame, which makes the cut case below.
    const std::string jfif = "\xFF\xD8\xFF\xE0\0\x10"s + std::string(14, 'x') + "\xFF\xC0\0\x11\x08\x01\xE0\x02\x80"s;
    // PNG writes its sizes with the high byte first, GIF and BMP with the low byte first: 02 80
    // and 80 02 are both 640. BMP has its width at byte 18, after "BM" and 16 more. The refused
    // width 0x0801 is 2049.
    const struct {
        std::string Bytes;
        int Width, Height;  // 0: refused
    } CASES[] = {
        {"\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\x02\x80\0\0\x01\xE0"s, 640, 480},
        {"GIF89a\x80\x02\xE0\x01"s, 640, 480},
        {"BM"s + zeros.substr(0, 16) + "\x80\x02\0\0\xE0\x01\0\0"s, 640, 480},
        {jfif, 640, 480},
        {jfif.substr(0, 20), 0, 0},
        {"\xFF\xD8\xFF\xE0\0\x01"s + zeros, 0, 0},                             // a segment that would step back
        {"\x89PNG\r\n\x1a\n\0\0\0\rIHDR\x7F\xFF\xFF\xFF\0\0\x01\xE0"s, 0, 0},  // larger than memory
        {"\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\x08\x01\0\0\x01\xE0"s, 0, 0},      // larger than any picture of the service
        {"B", 0, 0},
        {"", 0, 0},
    };
    // A refused head throws a runtime_error, which becomes an empty size here. An exception of
    // another kind isn't caught and fails the test.
    const auto read = [](const std::string& bytes) -> ImageHelper::Size {
        try {
            return ImageHelper::GetDimensions(bytes);
        } catch (const std::runtime_error&) {
            return {};
        }
    };
    for (const auto& [bytes, width, height] : CASES) {
        EXPECT_EQ(read(bytes).Width, width);
        EXPECT_EQ(read(bytes).Height, height);
    }
}

TEST_F(Downloads, AFileOfThisDeviceComesAsWhatItHolds) {
    // The space in the name shows that a plain path works without being escaped like an address.
    const std::string path = (folder / "data/my picture.png").string();
    Platform::Files::Write(path, Platform::EncodePng({2, 1, std::vector<std::uint8_t>(8)}));
    const auto load = [&](const std::string& file) {
        std::string outcome;
        // Nothing here holds on to the task after this statement, yet its answer still has to
        // arrive in a later frame.
        std::make_shared<WWWLoaderTask>(file)->Execute(
            [&](const std::shared_ptr<Platform::UrlLoader>& loader) { outcome = std::to_string(loader->As<Platform::Texture>()->Width()); },
            [&](const Data& fault) { outcome = fault.As<std::string>(); });
        EXPECT_TRUE(FramesUntil([&] { return !outcome.empty(); }));
        return outcome;
    };
    EXPECT_EQ(load(path), "2");
    EXPECT_EQ(load(path + ".gone"), "Can't read the file");
}
