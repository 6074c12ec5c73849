// Files that the game fetches while it runs.
#include "services/assets/DownloadAssetTask.h"
#include "support/TinyWorld.h"
#include "support/WebServer.h"

using namespace Engine;

using Downloads = TinyWorld;

// An asset may be marked as cached only when its file has been written; a marked asset without a
// file would never be fetched again.
TEST_F(Downloads, AnAssetIsCachedOnceItsWholeFileIsThere) {
    WebServer server;
    server.Routes().Get("/hat.png", [](const httplib::Request&, httplib::Response& answer) { answer.set_content("a hat", "image/png"); });
    Runtime();
    const auto fetch = [&](const std::string& page, const std::filesystem::path& file) {
        auto asset = std::make_shared<Asset>();
        asset->Url = server.Address() + page;
        asset->FileWritePath = file;
        asset->Cached = false;
        std::string outcome;
        const auto task = std::make_shared<DownloadAssetTask>(asset);
        // The task has to hand back the very asset it was given, not a copy of it. All outcomes
        // end in one string, which also tells the loop below when to stop waiting.
        task->Execute([&](const AssetPointer& result) { outcome = result == asset ? "fetched" : "another"; },
                      [&](Data) { outcome = "fault"; });
        EXPECT_TRUE(FramesUntil([&] { return !outcome.empty(); }));
        EXPECT_EQ(asset->Cached, outcome == "fetched");
        return outcome;
    };
    const auto file = folder / "data/cache/clothes/hat.png";
    EXPECT_EQ(fetch("/missing.png", file), "fault");
    EXPECT_FALSE(std::filesystem::exists(file));
    EXPECT_EQ(fetch("/hat.png", file), "fetched");
    EXPECT_EQ(Platform::Files::Read(file), "a hat");
    // A path below an existing file can't be created, so the download succeeds but the writing
    // fails, and the asset stays uncached.
    EXPECT_EQ(fetch("/hat.png", file / "below a file"), "fault") << "it can't be written there";
}
