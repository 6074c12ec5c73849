// The web client against real servers: well-behaved, slow, rude and encrypted ones.
#include <future>

#include "platform/core/MainThread.h"
#include "platform/net/CurlHttpClient.h"
#include "platform/net/Url.h"
#include "platform/screen/Text.h"
#include "support/TinyWorld.h"
#include "support/WebServer.h"

using namespace Platform;

namespace {

using Answer = std::shared_ptr<const HttpResponse>;

// Most tests send through HttpClient::Get() and wait with Ask; those that need other limits,
// certificates or an early end make a CurlHttpClient of their own. Completions are delivered while
// frames run, so a test that runs none hears nothing. The handlers of the servers run on other
// threads, so a test reads what they write only after an answer or after the server has gone.
class HttpClientTest : public TinyWorld {
protected:
    HttpClientTest() { Runtime(); }

    // Sends and waits for the completion.
    Answer Ask(HttpRequest request) {
        // Two layers are needed: an empty optional means that no completion has come, a null
        // pointer inside it that the request is over and had no answer.
        std::optional<Answer> answer;
        HttpClient::Get().Send(std::move(request), [&](Answer response) { answer = response; });
        EXPECT_FALSE(answer) << "a completion inside the call";
        EXPECT_TRUE(FramesUntil([&] { return answer.has_value(); })) << "no completion";
        return answer.value_or(nullptr);
    }
    std::string Text(const std::string& url) {
        const Answer answer = Ask({"Get", url});
        // The marker keeps a missing answer apart from one with an empty body.
        return answer ? answer->Bytes : "(none)";
    }
};

// Tells what has been asked.
void Echo(const httplib::Request& request, httplib::Response& response) {
    response.set_content(request.method + " " + request.get_header_value("Content-Type") + " " +
                             request.get_header_value("Content-Length") + " " + request.get_header_value("Accept-Encoding") + ": " +
                             request.body,
                         "text/plain");
}

}  // namespace

TEST_F(HttpClientTest, SendsWhatWasAsked) {
    WebServer server;
    server.Routes().Get("/echo", Echo).Post("/echo", Echo).Put("/echo", Echo).Delete("/echo", Echo);
    const std::string url = server.Address() + "/echo";
    // The echo is the method, type, length and accepted encoding, then the body; a missing header
    // leaves just its space. So Get sends no length, while a Post without a body says 0. The JSON
    // counts 11 bytes because its letter takes two. The last case needs explicit lengths, 3 and
    // 27, or the zero byte would cut the strings short.
    const std::pair<HttpRequest, std::string> cases[] = {
        {{"Get", url}, "GET   gzip: "},
        {{"Post", url}, "POST  0 gzip: "},
        {{"Put", url}, "PUT  0 gzip: "},
        {{"Delete", url}, "DELETE  0 gzip: "},
        {HttpRequest::WithJson("Put", url, "{\"a\": \"ž\"}"), "PUT application/json 11 gzip: {\"a\": \"ž\"}"},
        {{"Post", url, {{"Content-Type", "game/bytes"}}, std::string("a\0b", 3)}, std::string("POST game/bytes 3 gzip: a\0b", 27)},
    };
    for (const auto& [request, heard] : cases) EXPECT_EQ(Ask(request)->Bytes, heard);
}

TEST_F(HttpClientTest, FormsArriveInOrderWithTheirFiles) {
    WebServer server;
    std::string body;
    httplib::MultipartFormDataMap parts;
    server.Routes().Post("/posts", [&](const httplib::Request& request, httplib::Response&) {
        body = request.body;
        parts = request.files;
    });
    Form form;
    // Starts like a PNG and goes on with a zero byte, a line break and two dashes, which looks
    // like the start of a form's boundary. All 13 bytes have to arrive.
    const std::string picture = std::string("\x89PNG\r\n\x1a\n\0\r\n--", 13), sound = "RIFF";
    form.AddText("post[visibility]", "Public");
    form.AddText("post[text]", "");
    form.AddFile("post[image[file]]", picture);
    form.AddFile("post[audio[file]]", sound);
    ASSERT_TRUE(Ask(HttpRequest::WithForm("Post", server.Address() + "/posts", form)));

    const auto file = [&](const char* name) { return parts.find(name)->second; };
    ASSERT_EQ(parts.size(), 4u);
    EXPECT_EQ(file("post[visibility]").content, "Public");
    EXPECT_EQ(file("post[text]").content, "");
    EXPECT_EQ(file("post[image[file]]").content, picture);
    // AddFile is given neither a file name nor a type. The field's name is used with an ending
    // added: the PNG gets .png and its image type, while the other bytes fall back to .dat and a
    // plain stream.
    EXPECT_EQ(file("post[image[file]]").filename, "post[image[file]].png");
    EXPECT_EQ(file("post[image[file]]").content_type, "image/png");
    EXPECT_EQ(file("post[audio[file]]").filename, "post[audio[file]].dat");
    EXPECT_EQ(file("post[audio[file]]").content_type, "application/octet-stream");
    // The server's map is sorted by name and tells nothing about the order, so that is checked in
    // the form's own body.
    EXPECT_LT(form.Body().find("visibility"), form.Body().find("post[text]"));
}

TEST_F(HttpClientTest, EveryStatusIsAnAnswer) {
    WebServer server;
    server.Routes().Get(R"(/status/(\d+))", [](const httplib::Request& request, httplib::Response& response) {
        response.status = std::stoi(request.matches[1]);
        // Sent with every status, so that 302 has a place to point to. The client must hand over
        // the 302 itself and not follow it.
        response.set_header("Location", "/elsewhere");
    });
    struct Case {
        int Status;
        const char* Message;
        bool Okay, Error;
    };
    // A redirect is neither okay nor an error, so Okay and Error are not simply opposites.
    for (const Case& expected : {Case{200, "OK", true, false},
                                 {204, "No Content", true, false},
                                 {302, "Found", false, false},
                                 {404, "Not Found", false, true},
                                 {503, "Service Unavailable", false, true}}) {
        const Answer answer = Ask({"Get", server.Address() + "/status/" + std::to_string(expected.Status)});
        ASSERT_TRUE(answer);
        EXPECT_EQ(answer->Status, expected.Status);
        EXPECT_EQ(answer->Message, expected.Message);
        EXPECT_EQ(answer->Okay(), expected.Okay);
        EXPECT_EQ(answer->Error(), expected.Error);
    }
}

TEST_F(HttpClientTest, PackedAnswersArriveUnpacked) {
    std::string packing;
    {
        WebServer server;
        server.Routes().Get("/long",
                            [](const auto&, auto& response) { response.set_content(std::string(100000, 'x'), "application/json"); });
        // The client unpacks the body by itself, so only the server can tell whether it was
        // packed. Its logger notes this on a server thread, and the note is read after the server
        // has gone.
        server.Routes().set_logger([&](const auto&, const auto& response) { packing = response.get_header_value("Content-Encoding"); });
        EXPECT_EQ(Text(server.Address() + "/long"), std::string(100000, 'x'));
    }
    EXPECT_EQ(packing, "gzip");
}

TEST_F(HttpClientTest, WhatIsNoWebAddressHasNoAnswer) {
    // The file really exists, so a client that followed file addresses would give an answer here
    // and fail the test.
    std::ofstream(folder / "secret") << "secret";
    int closed;
    {
        WebServer gone;
        // The server has had this port and gives it up at the end of the block, so nothing should
        // listen there any more.
        closed = std::stoi(gone.Address().substr(gone.Address().rfind(':') + 1));
    }
    // Ask demands a completion for each of these too, and never inside the call, even where there
    // is nothing to connect to.
    for (const std::string& url :
         {std::string(), std::string("nonsense"), std::string("http://"), std::string("/path"), "file://" + (folder / "secret").string(),
          std::string("ftp://127.0.0.1/"), std::string("http://no.such.name.invalid/"), "http://127.0.0.1:" + std::to_string(closed)})
        EXPECT_FALSE(Ask({"Get", url})) << url;
}

TEST_F(HttpClientTest, BrokenAnswersAreNone) {
    // Ask sends through HttpClient::Get(), so these limits count only if that is the client made
    // here.
    const CurlHttpClient impatient({.SilentSeconds = 1, .LargestAnswer = 1000});
    const std::string okay = "HTTP/1.1 200 OK\r\n";
    // In turn: nothing at all, garbage, a header without its end, 4 of 10 promised bytes, a body
    // that is not the gzip it claims to be, a chunk without a valid size, and 1001 bytes where
    // 1000 are the limit. The garbage is given its length of 14, as it starts with a zero byte.
    for (const std::string& bytes :
         {std::string(), std::string("\0\1\2garbage\r\n\r\n", 14), okay, okay + "Content-Length: 10\r\n\r\nhalf",
          okay + "Content-Encoding: gzip\r\nContent-Length: 4\r\n\r\nhalf", okay + "Transfer-Encoding: chunked\r\n\r\nzzz\r\n",
          okay + "Content-Length: 1001\r\n\r\n" + std::string(1001, 'x')}) {
        RudeServer server(bytes);
        EXPECT_FALSE(Ask({"Get", server.Address()})) << bytes;
    }
    // The control: the same kind of server with a correct length must be understood, or the
    // refusals above would prove nothing.
    RudeServer server(okay + "Content-Length: 4\r\n\r\nhalf");
    EXPECT_EQ(Text(server.Address()), "half") << "the server itself is fine";
}

TEST_F(HttpClientTest, ASilentServerIsGivenUpAndHoldsUpNobody) {
    CurlHttpClient impatient({.SilentSeconds = 1});
    WebServer server;
    std::promise<void> wake;
    // The shared future lets all three handlers wait for the same promise. They hold their
    // connections without a word until the test sets it at the end, which lets the server finish.
    server.Routes().Get("/slow", [slept = wake.get_future().share()](const auto&, auto&) { slept.wait(); });
    server.Routes().Get("/fast", [](const auto&, auto& response) { response.set_content("fast", "text/plain"); });
    std::vector<std::string> order;
    // The three slow requests go first. "fast" can only come before them if they run side by side
    // and none blocks the next.
    for (int i = 0; i < 3; ++i)
        impatient.Send({"Get", server.Address() + "/slow"}, [&](Answer answer) { order.push_back(answer ? "answer" : "none"); });
    impatient.Send({"Get", server.Address() + "/fast"}, [&](Answer answer) { order.push_back(answer->Bytes); });
    EXPECT_TRUE(MainThread::Get().OutsideWorkPending());
    EXPECT_TRUE(FramesUntil([&] { return order.size() == 4; }));
    EXPECT_EQ(order, (std::vector<std::string>{"fast", "none", "none", "none"}));
    // Work counts as pending from the sending until the last completion, also for requests that
    // were given up.
    EXPECT_FALSE(MainThread::Get().OutsideWorkPending());
    wake.set_value();
}

TEST_F(HttpClientTest, AConnectionThatTheServerClosedIsMadeAnew) {
    WebServer server;
    server.Routes().Post("/echo", Echo).set_keep_alive_max_count(100).set_keep_alive_timeout(1);
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(Ask(HttpRequest::WithJson("Post", server.Address() + "/echo", "{}")));
        // Longer than the second for which the server keeps an idle connection. The second Post
        // finds the old one closed and must still be answered.
        std::this_thread::sleep_for(std::chrono::milliseconds(1100));
    }
}

TEST_F(HttpClientTest, TheGameCanEndWhileRequestsRun) {
    std::promise<void> wake;
    WebServer server;
    server.Routes().Get("/slow", [slept = wake.get_future().share()](const auto&, auto&) { slept.wait(); });
    bool told = false;
    {
        // The client ends while the handler still sleeps, as the promise is set only after this
        // block. Its end must not wait for the answer, nor leave outside work pending.
        CurlHttpClient client;
        client.Send({"Get", server.Address() + "/slow"}, [&] { told = true; });
        Frames(1);
    }
    EXPECT_FALSE(MainThread::Get().OutsideWorkPending());
    wake.set_value();
    // Gives a late completion the chance to show up, now that the server may answer.
    Frames(3);
    EXPECT_FALSE(told);
}

TEST_F(HttpClientTest, WhatTheGameSendsAtItsEndArrives) {
    const Certificate certificate("127.0.0.1");
    certificate.Save(folder / "certificate.pem");
    std::string saved;
    {
        WebServer server(certificate);
        server.Routes().Put("/save", [&](const httplib::Request& request, auto&) { saved = request.body; });
        CurlHttpClient client({.Certificates = folder / "certificate.pem"});
        // No frame runs after this, and the client is destroyed at once, so its end has to see the
        // request through, encryption included. Locals go in reverse order: the server, made
        // first, is still there to hear it, and `saved` is read when both are gone.
        client.Send(HttpRequest::WithJson("Put", server.Address() + "/save", "{}"), [] {});
    }
    EXPECT_EQ(saved, "{}");
}

TEST_F(HttpClientTest, ACompletionIsDroppedWithItsOwner) {
    WebServer server;
    int asked = 0;
    server.Routes().Get("/", [&](const auto&, auto&) { ++asked; });
    struct Screen : Referable {};
    auto screen = std::make_unique<Screen>();
    bool told = false;
    HttpClient::Get().Send({"Get", server.Address() + "/"}, Bind(screen.get(), [&] { told = true; }));
    // The owner goes before any frame could deliver the answer. The request is still made, as
    // `asked` shows, but its completion must not run.
    screen.reset();
    EXPECT_TRUE(FramesUntil([] { return !MainThread::Get().OutsideWorkPending(); }));
    Frames(2);
    EXPECT_EQ(asked, 1);
    EXPECT_FALSE(told);
}

TEST_F(HttpClientTest, CookiesCarryASignInOver) {
    WebServer server;
    const auto session = [](const httplib::Request& request, httplib::Response& response) {
        if (request.has_param("set")) response.set_header("Set-Cookie", request.get_param_value("set"));
        // The answer repeats the cookies that came with this very request, so a cookie that is
        // being set shows up only from the next one on.
        response.set_content(request.get_header_value("Cookie"), "text/plain");
    };
    server.Routes().Get("/session", session).Get("/api/users", session);
    const std::string url = server.Address() + "/session", api = server.Address() + "/api/users";

    // Encoded, because the spaces, semicolons and equals signs of a cookie would otherwise disturb
    // the query.
    const auto set = [&](const char* cookie) { return Text(url + "?set=" + Url::Encode(cookie)); };

    EXPECT_EQ(set("id=first; Path=/; HttpOnly"), "");
    EXPECT_EQ(Text(api), "id=first");
    EXPECT_EQ(set("more=1; Path=/api"), "id=first");
    EXPECT_EQ(Text(url), "id=first") << "a cookie belongs to its path";
    // The same server and port under another name: cookies go by the host as written in the
    // address.
    const std::string elsewhere = "http://localhost" + server.Address().substr(server.Address().rfind(':'));
    EXPECT_EQ(Text(elsewhere + "/session"), "") << "and to its host";
    EXPECT_EQ(Ask({.Verb = "Get", .Url = url, .Cookies = false})->Bytes, "") << "unless none are wanted";

    set("id=second; Path=/");
    // The same name and path replace the first cookie instead of adding a second.
    EXPECT_EQ(Text(url), "id=second");
    set("id=; Path=/; Max-Age=0");
    EXPECT_EQ(Text(url), "") << "the server ended it";
}

TEST_F(HttpClientTest, PlayersNeverSwapCookies) {
    WebServer server;
    std::promise<void> wake;
    std::string late;
    server.Routes().Get("/sign-in", [](const httplib::Request& request, httplib::Response& response) {
        response.set_header("Set-Cookie", "player=" + request.get_param_value("name"));
    });
    // This answer is held back until Anna's cookies have been cleared and Ben has signed in. It
    // then tries to set a cookie for Anna, which must not replace Ben's.
    server.Routes().Put("/save", [&, slept = wake.get_future().share()](const httplib::Request& request, httplib::Response& response) {
        slept.wait();
        late = request.get_header_value("Cookie");
        response.set_header("Set-Cookie", "player=Anna; Renewed=1");
    });
    server.Routes().Get("/who", [](const httplib::Request& request, httplib::Response& response) {
        response.set_content(request.get_header_value("Cookie"), "text/plain");
    });
    Text(server.Address() + "/sign-in?name=Anna");
    bool saved = false;
    HttpClient::Get().Send({"Put", server.Address() + "/save"}, [&] { saved = true; });
    // Comes right after the sending, with no frame between. The save has to take its cookies along
    // inside Send, or it would arrive without any.
    HttpClient::Get().ClearCookies();
    EXPECT_EQ(Text(server.Address() + "/who"), "");
    Text(server.Address() + "/sign-in?name=Ben");
    wake.set_value();
    EXPECT_TRUE(FramesUntil([&] { return saved; }));
    EXPECT_EQ(late, "player=Anna") << "a request keeps the cookies of its sending";
    EXPECT_EQ(Text(server.Address() + "/who"), "player=Ben") << "and a late answer sets none for the next player";
}

TEST_F(HttpClientTest, OnlyTrustedServersAreBelieved) {
    // Two certificates carry the same address, but only one of them is saved and given to a
    // client, so the right name alone must not be enough.
    const Certificate good("127.0.0.1"), unknown("127.0.0.1"), wrongName("example.org");
    good.Save(folder / "good.pem");
    wrongName.Save(folder / "wrong.pem");
    struct Case {
        const Certificate& Shown;
        std::string Trusted;
        bool Answers;
    };
    // The cases in turn: a known certificate is accepted; another one with the same name is not;
    // the good one is refused if the client wasn't given it; and a known one is refused if it
    // names another host.
    for (const Case& expected :
         {Case{good, "good.pem", true}, {unknown, "good.pem", false}, {good, "", false}, {wrongName, "wrong.pem", false}}) {
        CurlHttpClient client({.Certificates = expected.Trusted.empty() ? "" : folder / expected.Trusted});
        WebServer server(expected.Shown);
        server.Routes().Get("/", [](const auto&, auto& response) { response.set_content("hello", "text/plain"); });
        // A refused certificate has to look like no answer at all, not like an answer with an
        // error status.
        EXPECT_EQ(Text(server.Address() + "/"), expected.Answers ? "hello" : "(none)");
    }
}
