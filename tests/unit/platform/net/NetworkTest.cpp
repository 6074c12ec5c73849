// Addresses, names, pings and the loader.
#include "platform/core/MainThread.h"
#include "platform/net/Network.h"
#include "platform/net/Url.h"
#include "platform/net/UrlLoader.h"
#include "support/TinyWorld.h"
#include "support/WebServer.h"

using namespace Platform;

namespace {

// Checks web addresses, name lookup, pings and the page loader, mostly against a server run inside
// the test. Lookups and pings finish in later frames, so the fixture's helpers start one, run
// frames until its Done flag is set and hand back the plain result. The loader is waited for in
// the same way and then compared with a table of expected outcomes.
class NetworkTest : public TinyWorld {
protected:
    NetworkTest() { Runtime(); }

    // A lookup that fails still becomes Done and gives an empty list. If the frames run out first,
    // the test is marked as failed but goes on with whatever the list holds by then.
    std::vector<std::string> Resolve(const std::string& address) {
        const auto lookup = Network::Get().Resolve(address);
        EXPECT_TRUE(FramesUntil([&] { return lookup->Done; }));
        return lookup->Addresses;
    }
    // Gives -1 when nobody answers, and otherwise a time that may be 0.
    int Ping(const std::string& address) {
        const auto ping = Network::Get().StartPing(address);
        EXPECT_TRUE(FramesUntil([&] { return ping->Done; }));
        return ping->Milliseconds;
    }
};

struct Word : Resource {
    std::string Text;
};

}  // namespace

TEST(UrlTest, OnlyWebAddressesPass) {
    for (const char* url : {"http://a", "https://example.org/a?b=c", "HTTP://127.0.0.1:80/"}) EXPECT_TRUE(Url::IsWeb(url)) << url;
    // Refused are a lacking or foreign scheme, an empty host, blanks and line breaks, and anything
    // in front of the scheme.
    for (const char* url : {"", "example.org", "//example.org", "file:///etc/passwd", "javascript:alert(1)", "http://", "http:// a",
                            "-http://a", "http://a\n--help", "ftp://a", " http://a"})
        EXPECT_FALSE(Url::IsWeb(url)) << url;
    EXPECT_FALSE(Url::IsWeb(std::string_view("http://a\0b", 10)));
}

TEST(UrlTest, ArgumentsAreEncoded) {
    // Letters, digits and "-_.~" stay; other text is encoded byte by byte, so the two UTF-8 bytes
    // of "š" become %C5%A1.
    EXPECT_EQ(Url::Encode("a-Z_0.~ /?&=%+š\n"), "a-Z_0.~%20%2F%3F%26%3D%25%2B%C5%A1%0A");
}

TEST_F(NetworkTest, AddressesCarryThePort) {
    // A written port wins over the scheme's own 80 or 443, a bare address gets 80, and the path is
    // dropped.
    const std::pair<const char*, const char*> cases[] = {
        {"127.0.0.1", "127.0.0.1:80"},          {"127.0.0.1:8080", "127.0.0.1:8080"},         {"http://127.0.0.1/", "127.0.0.1:80"},
        {"https://127.0.0.1", "127.0.0.1:443"}, {"https://127.0.0.1:44/a/b", "127.0.0.1:44"}, {"[::1]:81", "[::1]:81"}};
    for (const auto& [address, expected] : cases) EXPECT_EQ(Resolve(address), std::vector<std::string>{expected}) << address;
    // The machine may know localhost by IPv4, IPv6 or both, so the exact list is left open.
    EXPECT_FALSE(Resolve("localhost:81").empty());
    for (const char* address : {"", "no.such.name.invalid", "http://", "a b"}) EXPECT_TRUE(Resolve(address).empty()) << address;
}

TEST_F(NetworkTest, APingTellsWhetherTheServiceListens) {
    // Outlives the server's block, so that the port that has just answered can be tried again once
    // the server is gone.
    std::string address;
    {
        WebServer server;
        address = Resolve(server.Address()).front();
        EXPECT_GE(Ping(address), 0);
    }
    for (const std::string& dead : {address, std::string(), std::string("localhost"), std::string("255.255.255.255:1")})
        EXPECT_EQ(Ping(dead), -1) << dead;
}

TEST_F(NetworkTest, DroppedQuestionsEnd) {
    // Both handles are dropped at once; one frame later neither may count as outside work.
    Network::Get().StartPing("10.255.255.1:9");
    Network::Get().Resolve("no.such.name.invalid");
    Frames(1);
    EXPECT_FALSE(MainThread::Get().OutsideWorkPending());
}

TEST_F(NetworkTest, TheLoaderReadsPagesAndFiles) {
    // Throws on an empty file, which gives the test a reader that fails after a successful read.
    Resources::Get().AddKind({{".word"}, [](const ResourceFile& file) {
                                  if (file.Bytes.empty()) throw std::runtime_error("empty");
                                  auto word = std::make_shared<Word>();
                                  word->Text = file.Bytes;
                                  return word;
                              }});
    WebServer server;
    server.Routes().Get("/a.word", [](const auto&, auto& response) { response.set_content("from far", "text/plain"); });
    server.Routes().Get("/plain", [](const auto&, auto& response) { response.set_content("plain", "text/plain"); });
    // The temporary stream closes at the end of the statement, so the bytes are on disk before a
    // loader asks for them.
    std::ofstream(folder / "b c.word") << "from here";
    std::ofstream(folder / "empty.word");
    const std::string files = "file://" + folder.string();
    struct Case {
        std::string Url, Bytes, Word, Error;
    };
    // The query does not hide the ".word" ending. An empty file is no error, while a folder is
    // one.
    for (const Case& expected : {Case{server.Address() + "/a.word?x=1", "from far", "from far", ""},
                                 {server.Address() + "/plain", "plain", "", ""},
                                 {server.Address() + "/missing", "", "", "404 Not Found"},
                                 {"http://127.0.0.1:1/", "", "", "No response"},
                                 {files + "/b c.word", "from here", "from here", ""},
                                 {files + "/empty.word", "", "", ""},
                                 {files + "/missing", "", "", "Can't read the file"},
                                 {files, "", "", "Can't read the file"}}) {
        UrlLoader loader(expected.Url);
        EXPECT_FALSE(loader.Done());
        ASSERT_TRUE(FramesUntil([&] { return loader.Done(); })) << expected.Url;
        EXPECT_EQ(loader.Error(), expected.Error);
        EXPECT_EQ(loader.Bytes(), expected.Bytes);
        const auto word = loader.As<Word>();
        EXPECT_EQ(word ? word->Text : "", expected.Word);
    }
    // A reader that throws leaves a fault and no Word; pages and files that can't be had show up
    // in Error() alone.
    EXPECT_EQ(TakeFaults(), std::vector<std::string>{"empty.word: empty"});
}
