/*
 * Runs web requests side by side on one libcurl multi handle, driven by a thread of its own, and
 * reports finished ones on the game's thread. Send builds an Exchange with the request, its
 * cookies and its easy handle, and gives it to the Line. Line::Serve drives it until libcurl calls
 * it done, End turns the outcome into an answer or none, and Report merges the cookies and calls
 * the completion. An Exchange has one owner at a time and needs no lock; the mutex guards what is
 * waiting and the time of the end.
 */
#include "platform/net/CurlHttpClient.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <mutex>
#include <optional>
#include <thread>
#include <vector>

#include "platform/core/Log.h"
#include "platform/core/MainThread.h"
#include "platform/net/Url.h"

namespace Platform {
namespace {

using CookieList = std::vector<std::string>;  // each a whole cookie with its address and end, as the library writes it
using Handle = std::unique_ptr<CURL, void (*)(CURL*)>;
using TextList = std::unique_ptr<curl_slist, void (*)(curl_slist*)>;

CookieList CookiesOf(CURL* handle) {
    curl_slist* list = nullptr;
    curl_easy_getinfo(handle, CURLINFO_COOKIELIST, &list);
    const TextList owner(list, curl_slist_free_all);
    CookieList cookies;
    for (; list; list = list->next) cookies.emplace_back(list->data);
    return cookies;
}

// Addresses from a service hold blanks and letters that have to be written as %XX; what is already written so stays.
std::string Sendable(const std::string& url) {
    // The percent sign counts as plain, so "%20" stays while a blank becomes "%20". The UTF-8
    // bytes of "é" become "%C3%A9" whether char is signed or not: negative ones fail the first
    // test, those above 127 the second.
    std::string sendable;
    for (const char letter : url) {
        const bool plain = letter > ' ' && letter < 127;
        sendable += plain ? std::string(1, letter) : Url::Encode({&letter, 1});
    }
    return sendable;
}

}  // namespace

// Lives on the game's thread.
class CurlHttpClient::Cookies {
public:
    CookieList Kept;
    int Players = 0;  // counts how often they were cleared

    // What an answer changed: cookies that it set, replaced or ended.
    void Update(const CookieList& sent, const CookieList& answered) {
        const auto in = [](const CookieList& list) {
            return [&list](const std::string& cookie) { return std::find(list.begin(), list.end(), cookie) != list.end(); };
        };
        // Only differences count, as other answers may have changed Kept meanwhile. With b sent
        // and b2 answered, b goes and b2 comes; a second answer that was also sent b and left it
        // alone then changes nothing, so b2 stays.
        std::erase_if(Kept, [&](const std::string& cookie) { return in(sent)(cookie) && !in(answered)(cookie); });
        std::copy_if(answered.begin(), answered.end(), std::back_inserter(Kept),
                     [&](const std::string& cookie) { return !in(sent)(cookie) && !in(Kept)(cookie); });
    }
};

// One request with its answer. Made and ended on the game's thread; the line's thread has it in between.
struct CurlHttpClient::Exchange {
    HttpRequest Request;
    Completion Done;
    std::shared_ptr<HttpResponse> Answer = std::make_shared<HttpResponse>();
    std::size_t LargestAnswer;
    bool HeadersComplete = false;

    std::shared_ptr<Cookies> Jar;
    int Player;
    CookieList Sent, Answered;

    // Declared before Curl and so freed after it: the handle uses this list without copying it.
    TextList Headers{nullptr, curl_slist_free_all};
    Handle Curl{curl_easy_init(), curl_easy_cleanup};
    // The handle keeps the addresses of this buffer, of the body and of the exchange itself, so an
    // Exchange must stay where it was made; only the pointer to it moves.
    char Fault[CURL_ERROR_SIZE] = "";

    Exchange(HttpRequest request, Completion done, const HttpSettings& settings, const std::shared_ptr<Cookies>& jar)
        : Request(std::move(request)), Done(std::move(done)), LargestAnswer(settings.LargestAnswer), Jar(jar), Player(jar->Players) {
        Connect(settings);
        AddBody();
        if (Request.Cookies) AddCookies();
        Receive();
    }

    void Connect(const HttpSettings& settings) {
        Set(CURLOPT_URL, Request.Url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_HTTP_VERSION, long{CURL_HTTP_VERSION_1_1});  // later ones have no status in words
        Set(CURLOPT_CONNECTTIMEOUT, long{settings.ConnectSeconds});
        Set(CURLOPT_LOW_SPEED_LIMIT, 1L);
        Set(CURLOPT_LOW_SPEED_TIME, long{settings.SilentSeconds});
        if (!settings.Certificates.empty()) Set(CURLOPT_CAINFO, settings.Certificates.c_str());
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);  // a name server that doesn't answer holds up neither the other requests nor the game's end
        Set(CURLOPT_ERRORBUFFER, Fault);
    }

    void AddBody() {
        std::string verb = Request.Verb;
        for (char& letter : verb) letter = static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
        if (verb != "GET" || !Request.Body.empty()) {
            // The size lets a body hold zero bytes, where the library would otherwise stop at the
            // first. POSTFIELDS also makes the request a POST, so PUT and DELETE need the
            // CUSTOMREQUEST below.
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(Request.Body.size()));
            Set(CURLOPT_POSTFIELDS, Request.Body.data());
            AddHeader("Content-Type:");  // takes out the library's own; what the request brings counts
            AddHeader("Expect:");        // servers that don't know it cost a second
        }
        Set(CURLOPT_CUSTOMREQUEST, verb.c_str());
        for (const auto& [name, value] : Request.Headers) AddHeader(name + ": " + value);
        Set(CURLOPT_HTTPHEADER, Headers.get());
        Set(CURLOPT_ACCEPT_ENCODING, "gzip");
        Set(CURLOPT_USERAGENT, "game");
    }

    void AddCookies() {
        Set(CURLOPT_COOKIEFILE, "");  // turns them on
        for (const std::string& cookie : Jar->Kept) Set(CURLOPT_COOKIELIST, cookie.c_str());
        Sent = CookiesOf(Curl.get());
    }

    void Receive() {
        Set(
            CURLOPT_HEADERFUNCTION, +[](char* text, std::size_t size, std::size_t count, Exchange* self) {
                self->TakeHeader({text, size * count});
                return size * count;
            });
        Set(CURLOPT_HEADERDATA, this);
        Set(
            CURLOPT_WRITEFUNCTION, +[](char* bytes, std::size_t size, std::size_t count, Exchange* self) {
                std::string& all = self->Answer->Bytes;
                // Taking fewer bytes than were given makes libcurl break off with an error. With a
                // limit of 100 and 90 held, 10 more fit and 11 end the request.
                if (all.size() + size * count > self->LargestAnswer) return std::size_t{0};
                all.append(bytes, size * count);
                return size * count;
            });
        Set(CURLOPT_WRITEDATA, this);
    }

    // "HTTP/1.1 404 Not Found"
    void TakeHeader(std::string_view header) {
        if (header == "\r\n") HeadersComplete = true;
        if (!header.starts_with("HTTP/")) return;
        // One exchange can bring several heads, such as a 100 before the real one; the last status
        // line counts.
        HeadersComplete = false;
        // The words follow the second blank: in the example the blanks are at 8 and 12, so they
        // start at 13. Without min, a line that has no blank would give npos, and npos + 1 wraps
        // to 0.
        const std::size_t message = header.find(' ', std::min(header.find(' '), header.size() - 1) + 1);
        Answer->Message = message < header.size() ? header.substr(message + 1) : "";
        Answer->Message.erase(Answer->Message.find_last_not_of("\r\n ") + 1);
    }

    // On the line's thread.
    void End(CURLcode result) {
        // Needed after a failure, too: an empty Answered would make Update throw out the cookies
        // that were sent.
        if (Request.Cookies) Answered = CookiesOf(Curl.get());
        long status = 0;
        curl_easy_getinfo(Curl.get(), CURLINFO_RESPONSE_CODE, &status);
        Answer->Status = static_cast<int>(status);
        // An answer whose headers never came to their blank line counts as none, even if the
        // library reports success.
        if (result == CURLE_OK && !HeadersComplete) result = CURLE_GOT_NOTHING;
        if (result == CURLE_OK) return;
        const auto server = Url::ServerOf(Request.Url);  // the rest of an address may tell who asks
        Log::Information("No answer from " + (server ? server->Host : "") + ": " + (*Fault ? Fault : curl_easy_strerror(result)));
        Answer = nullptr;
    }

    // On the game's thread.
    void Report() {
        // ClearCookies raises Players, so a request made before it no longer matches and its
        // cookies are dropped; the completion is called all the same.
        if (Request.Cookies && Player == Jar->Players) Jar->Update(Sent, Answered);
        Done(std::move(Answer));
    }

private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        // The value goes through variable arguments, so its type must be just what the option
        // reads: long for numbers, hence long{...} above, and curl_off_t for the body's size.
        curl_easy_setopt(Curl.get(), option, value);
    }
    void AddHeader(const std::string& header) {
        curl_slist* longer = curl_slist_append(Headers.get(), header.c_str());
        // For a list that isn't empty, append returns the same head; without the release, reset
        // would free the list it is about to keep.
        Headers.release();
        Headers.reset(longer);
    }
};

// The thread that runs the exchanges.
class CurlHttpClient::Line {
    using Clock = std::chrono::steady_clock;
    static constexpr std::chrono::seconds LAST_WORDS{2};  // at most, when the game ends

public:
    Line() : thread([this] { Serve(); }) {}

    ~Line() {
        {
            std::lock_guard lock(mutex);
            end = Clock::now() + LAST_WORDS;
        }
        curl_multi_wakeup(multi.get());
        thread.join();
        // The thread has ended, so no lock is needed. What is unfinished gives back the work that
        // Add began, and its completion isn't called.
        for (const auto& exchange : running) curl_multi_remove_handle(multi.get(), exchange->Curl.get());
        for (std::size_t i = 0; i < running.size() + waiting.size(); ++i) MainThread::Get().EndWork(MainThread::Kind::Outside);
    }

    void Add(std::unique_ptr<Exchange> exchange) {
        MainThread::Get().BeginWork(MainThread::Kind::Outside);
        {
            std::lock_guard lock(mutex);
            waiting.push_back(std::move(exchange));
        }
        curl_multi_wakeup(multi.get());
    }

private:
    void Serve() {
        while (TakeWaiting()) {
            int count = 0;
            curl_multi_perform(multi.get(), &count);
            while (const CURLMsg* message = curl_multi_info_read(multi.get(), &count))
                if (message->msg == CURLMSG_DONE) Finish(message->easy_handle, message->data.result);
            curl_multi_poll(multi.get(), nullptr, 0, 1000, nullptr);
        }
    }

    // False at the end.
    bool TakeWaiting() {
        // While the thread runs, it alone adds and removes handles, as a multi handle mustn't be
        // used by two threads at once; waking it is the exception.
        std::lock_guard lock(mutex);
        for (auto& exchange : waiting) {
            curl_multi_add_handle(multi.get(), exchange->Curl.get());
            running.push_back(std::move(exchange));
        }
        waiting.clear();
        // Once the end is set, a running "Post" keeps the loop going until the time is up; with
        // only "Get" left it stops at once.
        return !end || (Clock::now() < *end && std::any_of(running.begin(), running.end(), Tells));
    }

    // The last save of a player who closes the game should arrive; an answer is of no use any more.
    static bool Tells(const std::unique_ptr<Exchange>& exchange) { return exchange->Request.Verb != "Get"; }

    void Finish(CURL* handle, CURLcode result) {
        const auto found =
            std::find_if(running.begin(), running.end(), [&](const auto& exchange) { return exchange->Curl.get() == handle; });
        std::shared_ptr<Exchange> exchange = std::move(*found);
        running.erase(found);
        curl_multi_remove_handle(multi.get(), handle);
        exchange->End(result);
        // Posted before the work is ended, so that it doesn't count as over while its report is
        // still to be queued.
        MainThread::Get().Post([exchange = std::move(exchange)] { exchange->Report(); });
        MainThread::Get().EndWork(MainThread::Kind::Outside);
        curl_multi_wakeup(multi.get());  // this may have been the last one
    }

    std::unique_ptr<CURLM, CURLMcode (*)(CURLM*)> multi{curl_multi_init(), curl_multi_cleanup};
    std::vector<std::unique_ptr<Exchange>> running;
    std::mutex mutex;
    std::vector<std::unique_ptr<Exchange>> waiting;
    std::optional<Clock::time_point> end;
    std::thread thread;
};

CurlHttpClient::CurlHttpClient(HttpSettings settings) : settings(std::move(settings)), cookies(std::make_shared<Cookies>()) {
    // Once for the process, and before the Line makes its multi handle and thread; that is why the
    // Line is made here and not in the list above.
    [[maybe_unused]] static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    line = std::make_unique<Line>();
}

CurlHttpClient::~CurlHttpClient() = default;

void CurlHttpClient::Send(HttpRequest request, Completion done) {
    request.Url = Sendable(request.Url);
    if (!Url::IsWeb(request.Url)) {
        // Found at once but posted, so `done` isn't called from within Send, whether there is an
        // answer or not.
        auto bytes = AnswerHere ? AnswerHere(request.Url) : std::nullopt;
        const auto answer = bytes ? std::make_shared<HttpResponse>(200, "OK", std::move(*bytes)) : nullptr;
        return MainThread::Get().Post([done = std::move(done), answer] { done(answer); });
    }
    line->Add(std::make_unique<Exchange>(std::move(request), std::move(done), settings, cookies));
}

void CurlHttpClient::ClearCookies() {
    cookies->Kept.clear();
    ++cookies->Players;
}

}  // namespace Platform
