#include "service/CommunityService.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <chrono>
#include <ctime>
#include <fstream>
#include <map>
#include <sstream>
#include <thread>

#include "service/ReadingService.h"

namespace {

using Json = CommunityService::Json;

constexpr const char* HOTEL_PAGE =
    "<html><body><h1>Welcome to the Grand Hotel</h1><form>Room number: <input name=room></form></body></html>";

constexpr const char* PARENTS_PAGE =
    "<html><head><title>For parents</title></head><body><h1>For parents</h1>"
    "<p>This community lives on your own machine, and nothing leaves it. Any four letters or digits are a parent's code.</p></body></html>";

std::string Read(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// Old or new, never half of it.
void Write(const std::filesystem::path& file, const std::string& bytes) {
    const std::filesystem::path beside = file.string() + ".new";
    std::ofstream(beside, std::ios::binary) << bytes;
    std::filesystem::rename(beside, file);
}

std::string Hex(const unsigned char* bytes, std::size_t count) {
    std::string text;
    for (std::size_t i = 0; i < count; ++i) {
        char digits[3];
        std::snprintf(digits, sizeof digits, "%02x", bytes[i]);
        text += digits;
    }
    return text;
}

std::string Secret() {
    unsigned char bytes[16];
    RAND_bytes(bytes, sizeof bytes);
    return Hex(bytes, sizeof bytes);
}

std::string Sealed(const std::string& password, const std::string& salt) {
    unsigned char bytes[32];
    PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), reinterpret_cast<const unsigned char*>(salt.data()),
                      static_cast<int>(salt.size()), 1000, EVP_sha256(), sizeof bytes, bytes);
    return Hex(bytes, sizeof bytes);
}

// The game sends every number as a text.
std::string TextIn(const Json& object, const char* key) {
    const auto found = object.is_object() ? object.find(key) : object.end();
    if (!object.is_object() || found == object.end()) return {};
    return found->is_string() ? found->get<std::string>() : found->dump();
}
int IntIn(const Json& object, const char* key) {
    return std::atoi(TextIn(object, key).c_str());
}
Json Part(const Json& object, const char* key) {
    return object.is_object() && object.contains(key) ? object[key] : Json::object();
}

Json DateNow(std::time_t hoursAgo = 0) {
    const std::time_t then = std::time(nullptr) - hoursAgo * 3600;
    std::tm local{};
    localtime_r(&then, &local);
    return {{"year", local.tm_year + 1900},
            {"month", local.tm_mon + 1},
            {"day", local.tm_mday},
            {"hour", local.tm_hour},
            {"minute", local.tm_min}};
}

// What players read, in each language that an address can name.
using Sentence = std::map<std::string, const char*>;
const Sentence WRONG_PASSWORD = {{"en", "This name or password is not right."},
                                 {"cy", "Dydy'r enw neu'r cyfrinair ddim yn gywir."},
                                 {"sr", "Ime ili lozinka nisu tačni."},
                                 {"sq", "Emri ose fjalëkalimi nuk është i saktë."},
                                 {"pt", "O nome ou a senha não confere."}};
// Follows the words "Player name".
const Sentence TAKEN = {{"en", "is taken already."},
                        {"cy", "wedi'i gymryd yn barod."},
                        {"sr", "je već zauzeto."},
                        {"sq", "është i zënë."},
                        {"pt", "já está em uso."}};

std::string LanguageOf(const httplib::Request& request) {
    return request.path.substr(5, 2);  // "/api/cy/..."
}

const char* Told(const httplib::Request& request, const Sentence& sentence) {
    const auto found = sentence.find(LanguageOf(request));
    return found == sentence.end() ? sentence.at("en") : found->second;
}

// "/users/{0}/posts" as a pattern.
std::string Pattern(std::string path) {
    for (const char* place : {"{0}", "{1}"})
        if (const auto at = path.find(place); at != std::string::npos) path.replace(at, 3, "([^/]+)");
    return path;
}

}  // namespace

const CommunityService::Route CommunityService::ROUTES[] = {
    {"POST", "Guest", &CommunityService::RegisterGuest, false},
    {"POST", "UserSession", &CommunityService::SignIn, false},
    {"DELETE", "UserSession", &CommunityService::SignOut, false},
    {"POST", "UserRegistration", &CommunityService::Register, false},
    {"POST", "PasswordResets", &CommunityService::ResetPassword, false},
    {"GET", "LatestClientVersion", &CommunityService::ClientVersion, false},
    {"GET", "Profile", &CommunityService::SendProfile, true},
    {"PUT", "Profile", &CommunityService::KeepProfile, true},
    {"GET", "User", &CommunityService::ShowUser, true},
    {"PUT", "Clothes", &CommunityService::KeepClothes, true},
    {"GET", "UserClothes", &CommunityService::ShowClothes, true},
    {"PUT", "LinkAccount", &CommunityService::LinkParent, true},
    {"GET", "Followers", &CommunityService::Followers, true},
    {"POST", "Followers", &CommunityService::Follow, true},
    {"DELETE", "Followers", &CommunityService::Unfollow, true},
    {"GET", "Following", &CommunityService::Following, true},
    {"GET", "SuggestedPopular", &CommunityService::SuggestPopular, true},
    {"GET", "SuggestedLiked", &CommunityService::SuggestLiked, true},
    {"GET", "SuggestedActive", &CommunityService::SuggestActive, true},
    {"POST", "Reward", &CommunityService::FriendReward, true},
    {"POST", "ConsumeReward", &CommunityService::ConsumeReward, true},
    {"GET", "CommunityPosts", &CommunityService::Feed, true},
    {"GET", "UserPosts", &CommunityService::PostsOf, true},
    {"POST", "CreatePost", &CommunityService::CreatePost, true},
    {"PUT", "ReportPost", &CommunityService::ReportPost, true},
    {"POST", "DonateFirebugs", &CommunityService::Donate, true},
    {"GET", "GetFirebugDonations", &CommunityService::Donations, true},
    {"POST", "FirebugsTransaction", &CommunityService::KeepTransaction, true},
    {"GET", "Questions", &CommunityService::Questions, true},
    {"GET", "NewsUpdates", &CommunityService::News, true},
    {"GET", "Videos", &CommunityService::Videos, false},
    {"GET", "Outifts", &CommunityService::Outfits, true},
    {"POST", "RezodAvorivo", &CommunityService::Listen, false},
    {"POST", "ParentDashBoardEvents", &CommunityService::Listen, true},
};

CommunityService::CommunityService(std::filesystem::path assets, std::filesystem::path given)
    : assets(std::move(assets)),
      folder(std::move(given)),
      neighbours(this->assets.parent_path() / "tests/service/posts"),
      films(this->assets.parent_path() / "tests/service/films"),
      properties(Json::parse(Read(this->assets / "Properties.json"))),
      talk(Json::parse(Read(neighbours / "posts.json"))) {
    std::filesystem::create_directories(folder / "pictures");
    const std::string kept = Read(folder / "community.json");
    state = kept.empty() ? Json{{"lastId", 0},
                                {"accounts", Json::object()},
                                {"sessions", Json::object()},
                                {"follows", Json::array()},
                                {"posts", Json::array()},
                                {"transactions", Json::array()},
                                {"reports", Json::array()}}
                         : Json::parse(kept);
    if (kept.empty()) Settle();
}

CommunityService::Json CommunityService::State() {
    const std::lock_guard lock(mutex);
    return state;
}

void CommunityService::SetWay(Way way) {
    const std::lock_guard lock(mutex);
    onTheWay = std::move(way);
}

void CommunityService::Save() const {
    Write(folder / "community.json", state.dump(1, '\t', false, Json::error_handler_t::replace));
}

// --- Requests ---

void CommunityService::AddTo(httplib::Server& server) {
    const std::string api = properties["apiUrl"].get<std::string>() + "(?:en|cy|sr|sq|pt)";
    for (const Route& route : ROUTES) {
        const std::string path = api + Pattern(properties["endpoints"][route.Endpoint]);
        const auto answer = [this, &route](const httplib::Request& request, httplib::Response& response) {
            Answer(route, request, response);
        };
        const std::string_view verb = route.Verb;
        if (verb == "GET") server.Get(path, answer);
        if (verb == "POST") server.Post(path, answer);
        if (verb == "PUT") server.Put(path, answer);
        if (verb == "DELETE") server.Delete(path, answer);
    }
    films.AddTo(server, [this] { return Now == Mood::Torn; });
    // A film that begins is only counted.
    server.Get(api + properties["endpoints"]["Videos"].get<std::string>() + "/([^/]+)",
               [](const httplib::Request&, httplib::Response& response) { response.set_content("{}", "application/json"); });
    server.Get("/", [](const httplib::Request&, httplib::Response& response) { response.set_content("Hello!", "text/plain"); });
    server.Get("/parents", [](const httplib::Request&, httplib::Response& response) { response.set_content(PARENTS_PAGE, "text/html"); });
    server.Get("/system/assets/AssetList.json",
               [](const httplib::Request&, httplib::Response& response) { response.set_content(R"({"Assets": []})", "application/json"); });
    server.Get("/be/(well|slow|absent|unheard|refusing|nonsense|torn)",
               [this](const httplib::Request& request, httplib::Response& response) {
                   const std::string mood = request.matches[1].str();
                   Now = mood == "slow"       ? Mood::Slow
                         : mood == "absent"   ? Mood::Absent
                         : mood == "unheard"  ? Mood::Unheard
                         : mood == "refusing" ? Mood::Refusing
                         : mood == "nonsense" ? Mood::Nonsense
                         : mood == "torn"     ? Mood::Torn
                                              : Mood::Well;
                   response.set_content("Now I am " + mood + ".", "text/plain");
               });
    server.Get("/together/(\\d+)", [this](const httplib::Request& request, httplib::Response& response) {
        const int meeting = Come(std::stoi(request.matches[1].str()));
        response.set_chunked_content_provider("text/plain", [this, meeting](std::size_t, httplib::DataSink& sink) {
            if (AllCame(meeting)) sink.done();
            return sink.write(" ", 1);  // who hears nothing for long hangs up
        });
    });
    server.set_mount_point("/pictures", (folder / "pictures").string());
    server.set_mount_point("/assets", assets.string());
    server.set_mount_point("/neighbours", neighbours.string());
    // Narration lies in the service's folder. What isn't there is read by a machine.
    const auto readings = std::make_shared<ReadingService>(assets);
    server.Get("/game_audio/([\\w-]+)\\.mp3", [this, readings](const httplib::Request& request, httplib::Response& response) {
        const std::string own = Read(folder / request.path.substr(1));
        response.set_content(own.empty() ? readings->Read(request.matches[1].str()) : own, "audio/mpeg");
    });
    server.set_pre_routing_handler([this](const httplib::Request& request, httplib::Response& response) {
        ++Requests;
        const bool forPlayers = !request.path.starts_with("/be/") && !request.path.starts_with("/together/");
        const bool answered = forPlayers && AnswerByMood(response);
        return answered ? httplib::Server::HandlerResponse::Handled : httplib::Server::HandlerResponse::Unhandled;
    });
}

static void HangUp(httplib::Response& response) {
    response.body.clear();
    response.set_content_provider(100, "text/plain", [](std::size_t, std::size_t, httplib::DataSink&) { return false; });
}

int CommunityService::Come(int players) {
    const std::lock_guard lock(meetingPlace);
    const int meeting = meetings;
    if (++waiting == players) {
        waiting = 0;
        ++meetings;
        allAreHere.notify_all();
    }
    return meeting;
}

bool CommunityService::AllCame(int meeting) {
    std::unique_lock lock(meetingPlace);
    return allAreHere.wait_for(lock, std::chrono::seconds(5), [&] { return meetings != meeting; });
}

bool CommunityService::AnswerByMood(httplib::Response& response) const {
    switch (Now) {
        case Mood::Well:
        case Mood::Unheard:
        case Mood::Torn: return false;
        case Mood::Slow: std::this_thread::sleep_for(std::chrono::seconds(3)); return false;
        case Mood::Absent: HangUp(response); return true;
        case Mood::Refusing: response.status = 503; return true;
        case Mood::Nonsense: response.set_content(HOTEL_PAGE, "text/html"); return true;
    }
    return false;
}

void CommunityService::Answer(const Route& route, const httplib::Request& request, httplib::Response& response) {
    const std::lock_guard lock(mutex);
    try {
        const bool json = request.get_header_value("Content-Type") == "application/json";
        const Call call{request, response, json ? Json::parse(request.body) : Json::object(), WhoAsks(request)};
        if (route.Session && !call.Asking) throw Refusal{401, {{"errors", {{"user", "Sign in first"}}}}};
        // A call that comes again, since its answer was lost, gets the same one.
        const std::string key = request.get_header_value("Idempotency-Key");
        Json& answers = state["answers"];
        const Json answer = !key.empty() && answers.contains(key) ? answers[key] : (this->*route.Answer)(call);
        if (!key.empty()) answers[key] = answer;
        const std::string text = answer.dump(-1, ' ', false, Json::error_handler_t::replace);
        response.set_content(onTheWay ? onTheWay(text) : text, "application/json");
        if (Now == Mood::Unheard) HangUp(response);
    } catch (const Refusal& refusal) {
        response.status = refusal.Status;
        response.set_content(refusal.Body.dump(), "application/json");
    } catch (const std::exception& fault) {  // what was sent makes no sense
        response.status = 400;
        response.set_content(fault.what(), "text/plain");
    }
    if (request.method != "GET") Save();
}

int CommunityService::Call::Id() const {
    const int id = std::atoi(Argument(0).c_str());
    if (id <= 0) throw Refusal{404, Json::object()};
    return id;
}

int CommunityService::Call::Number(const char* parameter, int otherwise) const {
    return Request.has_param(parameter) ? std::atoi(Request.get_param_value(parameter).c_str()) : otherwise;
}

// --- Accounts ---

int CommunityService::WhoAsks(const httplib::Request& request) const {
    const std::string cookies = request.get_header_value("Cookie");
    constexpr std::string_view NAME = "session=";
    const auto at = cookies.find(NAME);
    if (at == std::string::npos) return 0;
    const std::string token = cookies.substr(at + NAME.size(), cookies.find(';', at) - at - NAME.size());
    const auto& sessions = state["sessions"];
    return sessions.contains(token) ? sessions[token].get<int>() : 0;
}

void CommunityService::OpenSession(const Call& call, int id) {
    const std::string token = Secret();
    state["sessions"][token] = id;
    call.Response.set_header("Set-Cookie", "session=" + token + "; Path=/; HttpOnly");
}

Json& CommunityService::AddAccount(const Json& details) {
    const int id = state["lastId"].get<int>() + 1;
    state["lastId"] = id;
    Json& account = state["accounts"][std::to_string(id)];
    account = {{"id", id}, {"registered", false}, {"code", Secret().substr(0, 4)}, {"items", Json::array()}, {"rewards_cache", 0}};
    account.update(details);
    return account;
}

Json& CommunityService::AccountOf(int id) {
    Json& accounts = state["accounts"];
    if (!accounts.contains(std::to_string(id))) throw Refusal{404, {{"errors", {{"user", "There is no such player"}}}}};
    return accounts[std::to_string(id)];
}

static Json Described(const Json& account) {
    return {
        {"id", account["id"]}, {"username", account["username"]}, {"displayName", account["displayName"]}, {"gender", account["gender"]}};
}

Json CommunityService::RegisterGuest(const Call& call) {
    const Json guest = Part(call.Body, "guest");
    static constexpr const char* NAMES[] = {"Brave", "Kind", "Merry", "Quick", "Bright", "Gentle", "Sunny", "Wise"};
    const int next = state["lastId"].get<int>() + 1;
    const std::string number = std::to_string(next), password = Secret();
    const std::size_t players = state["accounts"].size() + 1;
    Json& account = AddAccount({{"username", "guest" + number},
                                {"displayName", std::string(NAMES[players % std::size(NAMES)]) + " Friend " + std::to_string(players)},
                                {"gender", TextIn(guest, "gender")},
                                {"stickerId", IntIn(guest, "stickerId")},
                                {"password", Sealed(password, "guest" + number)}});
    state["follows"].push_back(Json::array({1, next}));  // somebody welcomes every newcomer
    OpenSession(call, next);
    Json answer = Described(account);
    answer["password"] = password;
    return {{"guest", answer}};
}

Json CommunityService::SignIn(const Call& call) {
    const Json user = Part(call.Body, "user");
    if (TextIn(call.Body, "clientVersion") != properties["Version"])
        throw Refusal{401, {{"errors", {{"clientVersion", "Get the newest version of the game"}}}}};
    const std::string name = TextIn(user, "username");
    for (const auto& [id, account] : state["accounts"].items())
        if (account["username"] == name && account["password"] == Sealed(TextIn(user, "password"), name)) {
            OpenSession(call, account["id"]);
            return {{"user", Described(account)}};
        }
    throw Refusal{401, {{"errors", {{"user", Told(call.Request, WRONG_PASSWORD)}, {"reason", "invalid"}}}}};
}

Json CommunityService::SignOut(const Call& call) {
    auto& sessions = state["sessions"];
    for (auto session = sessions.begin(); session != sessions.end();)
        session = *session == call.Asking ? sessions.erase(session) : std::next(session);
    return Json::object();
}

Json CommunityService::Register(const Call& call) {
    const Json user = Part(call.Body, "user");
    const std::string name = TextIn(user, "username"), password = TextIn(user, "password"), code = TextIn(user, "code");
    Json faults = Json::object();
    Json* friendOfTheirs = nullptr;
    if (name.size() < 3) faults["username"] = "At least three letters";
    for (auto& [id, account] : state["accounts"].items()) {
        if (account["username"] == name && account["id"] != call.Asking) faults["username"] = Told(call.Request, TAKEN);
        if (account["code"] == code) friendOfTheirs = &account;
    }
    if (password.size() < 5) faults["password"] = "At least five characters";
    if (password != TextIn(user, "password_confirmation")) faults["password"] = "The passwords differ";
    if (!faults.empty()) throw Refusal{422, {{"errors", {{"user", faults}}}}};

    if (friendOfTheirs) {
        static constexpr const char* OUTFITS[] = {"Gladiator", "Samurai", "Action", "Nomad", "Highlander"};
        Json& items = (*friendOfTheirs)["items"];
        items.push_back({{"title", OUTFITS[items.size() % std::size(OUTFITS)]}});
        (*friendOfTheirs)["rewards_cache"] = (*friendOfTheirs)["rewards_cache"].get<int>() + 1;
    }
    // A guest keeps the account.
    Json& account = call.Asking ? AccountOf(call.Asking) : AddAccount({{"gender", "m"}, {"stickerId", 0}});
    account["username"] = account["displayName"] = name;
    account["password"] = Sealed(password, name);
    account["registered"] = true;
    OpenSession(call, account["id"]);
    return {{"user", Described(account)}};
}

Json CommunityService::ResetPassword(const Call&) {
    return Json::object();
}
Json CommunityService::ClientVersion(const Call&) {
    return {{"clientVersion", properties["Version"]}};
}

Json CommunityService::SendProfile(const Call& call) {
    const Json& account = AccountOf(call.Asking);
    return account.contains("profile") ? Json{{"data", account["profile"]}} : Json::object();
}

Json CommunityService::KeepProfile(const Call& call) {
    Json& account = AccountOf(call.Asking);
    account["profile"] = call.Body.at("data");
    if (account["profile"].contains("ProfilePictureID")) account["stickerId"] = IntIn(account["profile"], "ProfilePictureID");
    return Json::object();
}

Json CommunityService::ShowUser(const Call& call) {
    const int id = call.Id();
    const Json& account = AccountOf(id);
    Json user = Described(account);
    user["postsCount"] =
        Count("posts", [&](const Json& post) { return post["user"] == id && (id == call.Asking || post["visibility"] == "Public"); });
    user["followingCount"] = Count("follows", [&](const Json& pair) { return pair[0] == id; });
    user["followersCount"] = Count("follows", [&](const Json& pair) { return pair[1] == id; });
    user["items"] = account["items"];
    user["rewards_cache"] = account["rewards_cache"];
    return {{"user", user}};
}

long CommunityService::Count(const char* list, const std::function<bool(const Json&)>& matches) const {
    return std::count_if(state[list].begin(), state[list].end(), matches);
}

Json CommunityService::KeepClothes(const Call& call) {
    AccountOf(call.Asking)["clothes"] = call.Body.at("data").at("clothingData");
    return Json::object();
}

Json CommunityService::ShowClothes(const Call& call) {
    const Json& account = AccountOf(call.Id());
    return {{"clothingData",
             account.contains("clothes") ? account["clothes"] : Json{{"baseAvatar", "Avatar_Female"}, {"clothes", Json::array()}}}};
}

Json CommunityService::LinkParent(const Call& call) {
    if (call.Argument(1).size() < 4) throw Refusal{404, {{"errors", {{"code", "No parent has this code"}}}}};
    AccountOf(call.Asking)["parentCode"] = call.Argument(1);
    return Json::object();
}

// --- Friends ---

bool CommunityService::Follows(int follower, int followed) const {
    return std::find(state["follows"].begin(), state["follows"].end(), Json::array({follower, followed})) != state["follows"].end();
}

Json CommunityService::ContactFor(int asking, int id) {
    const Json& account = AccountOf(id);
    Json contact = {{"id", id},
                    {"displayName", account["displayName"]},
                    {"stickerId", account["stickerId"]},
                    {"followedByYou", Follows(asking, id)},
                    {"followingYou", Follows(id, asking)}};
    if (account.contains("clothes")) contact["ClothingData"] = account["clothes"];
    return contact;
}

Json CommunityService::Followers(const Call& call) {
    Json contacts = Json::array();
    for (const Json& pair : state["follows"])
        if (pair[1] == call.Id()) contacts.push_back(ContactFor(call.Asking, pair[0]));
    return contacts;
}

Json CommunityService::Following(const Call& call) {
    Json contacts = Json::array();
    for (const Json& pair : state["follows"])
        if (pair[0] == call.Id()) contacts.push_back(ContactFor(call.Asking, pair[1]));
    return contacts;
}

Json CommunityService::Follow(const Call& call) {
    AccountOf(call.Id());
    if (!Follows(call.Asking, call.Id())) state["follows"].push_back({call.Asking, call.Id()});
    return Json::object();
}

Json CommunityService::Unfollow(const Call& call) {
    Json& follows = state["follows"];
    if (const auto pair = std::find(follows.begin(), follows.end(), Json::array({call.Asking, call.Id()})); pair != follows.end())
        follows.erase(pair);
    return Json::object();
}

// Whom the player doesn't follow yet, best first.
Json CommunityService::Suggest(const Call& call, const std::function<long(int)>& worth) {
    std::vector<std::pair<long, int>> ranking;
    for (const auto& [name, account] : state["accounts"].items())
        if (const int id = account["id"]; id != call.Asking && !Follows(call.Asking, id)) ranking.emplace_back(-worth(id), id);
    std::sort(ranking.begin(), ranking.end());
    Json contacts = Json::array();
    for (std::size_t i = 0; i < std::min<std::size_t>(ranking.size(), 12); ++i)
        contacts.push_back(ContactFor(call.Asking, ranking[i].second));
    return contacts;
}

Json CommunityService::SuggestPopular(const Call& call) {
    return Suggest(call, [this](int id) { return Count("follows", [id](const Json& pair) { return pair[1] == id; }); });
}

Json CommunityService::SuggestActive(const Call& call) {
    return Suggest(call, [this](int id) { return Count("posts", [id](const Json& post) { return post["user"] == id; }); });
}

Json CommunityService::SuggestLiked(const Call& call) {
    return Suggest(call, [this](int id) {
        long gifts = 0;
        for (const Json& post : state["posts"])
            if (post["user"] == id) gifts += static_cast<long>(post["donors"].size());
        return gifts;
    });
}

Json CommunityService::FriendReward(const Call& call) {
    return {{"item", {{"code", AccountOf(call.Asking)["code"]}, {"outfit", {{"title", "Samurai"}}}}}};
}

Json CommunityService::ConsumeReward(const Call& call) {
    Json& left = AccountOf(call.Asking)["rewards_cache"];
    if (left.get<int>() <= 0) throw Refusal{404, Json::object()};
    left = left.get<int>() - 1;
    return Json::object();
}

// --- Posts and firebugs ---

Json CommunityService::PostFor(const Call& call, const Json& post) {
    const int asking = call.Asking;
    const Json& creator = AccountOf(post["user"]);
    const auto has = [&](const char* list) { return std::find(post[list].begin(), post[list].end(), asking) != post[list].end(); };
    Json shown = post;
    shown.erase("donors");
    shown.erase("answers");
    shown.erase("reporters");
    if (const auto question = post.find("answers"); question != post.end())
        shown["inspiration_id"] = talk["questions"][question->get<int>()][LanguageOf(call.Request)];
    shown["user"] = {{"id", creator["id"]}, {"displayName", creator["displayName"]}, {"stickerId", creator["stickerId"]}};
    shown["flaggable"] = creator["id"] != asking && !has("reporters");
    shown["firebugDonationCount"] = post["donors"].size();
    shown["firebugDonated"] = has("donors");
    return shown;
}

// Newest first. Private posts are their maker's alone; what somebody has reported is gone for them, and after three reports for everybody
// else, too.
Json CommunityService::Page(const Call& call, int creator) {
    const int after = call.Number("after", -1), most = call.Number("per_page", 5);
    Json posts = Json::array();
    for (auto post = state["posts"].rbegin(); post != state["posts"].rend() && static_cast<int>(posts.size()) < most; ++post) {
        const Json& reporters = (*post)["reporters"];
        const bool own = (*post)["user"] == call.Asking;
        const bool hidden =
            !own && (reporters.size() >= 3 || std::find(reporters.begin(), reporters.end(), call.Asking) != reporters.end());
        const bool wanted =
            creator ? (*post)["user"] == creator && (own || (*post)["visibility"] == "Public") : (*post)["visibility"] == "Public";
        if (wanted && !hidden && (after < 0 || (*post)["id"] < after)) posts.push_back(PostFor(call, *post));
    }
    return posts.empty() ? Json::object() : Json{{"posts", posts}};
}

Json CommunityService::Feed(const Call& call) {
    return Page(call, 0);
}
Json CommunityService::PostsOf(const Call& call) {
    return Page(call, call.Id());
}

Json CommunityService::CreatePost(const Call& call) {
    const auto field = [&](const char* name) { return call.Request.get_file_value(name).content; };
    const int id = state["lastId"].get<int>() + 1;
    const std::string visibility = field("post[visibility]"), layers = field("post[image[stickerJsonData]]");
    if (visibility != "Public" && visibility != "Private") throw Refusal{422, {{"errors", {{"visibility", "Public or Private"}}}}};
    Json image = {{"stickerJsonData", layers.empty() ? Json::array() : Json::parse(layers)}};
    const auto keep = [&](const char* name, const char* ending) {
        const std::string file = std::to_string(id) + ending;
        Write(folder / "pictures" / file, field(name));
        return "/pictures/" + file;
    };
    if (call.Request.has_file("post[image[file]]")) image["imageUrl"] = keep("post[image[file]]", ".png");
    Json post = {{"id", id}, {"visibility", visibility}, {"user", call.Asking}, {"created_at", DateNow()}, {"image", image}};
    if (call.Request.has_file("post[text]")) post["text"] = field("post[text]");
    if (call.Request.has_file("post[inspiration_id]")) post["inspiration_id"] = field("post[inspiration_id]");
    if (call.Request.has_file("post[audio[file]]")) post["audio"] = {{"audioURL", keep("post[audio[file]]", ".wav")}};
    post["donors"] = post["reporters"] = Json::array();
    state["lastId"] = id;
    state["posts"].push_back(post);
    return {{"post", {{"id", id}}}};
}

static Json& PostIn(Json& posts, int id) {
    for (Json& post : posts)
        if (post["id"] == id) return post;
    throw std::invalid_argument("There is no such post");
}

Json CommunityService::ReportPost(const Call& call) {
    PostIn(state["posts"], call.Id())["reporters"].push_back(call.Asking);
    return Json::object();
}

Json CommunityService::Donate(const Call& call) {
    constexpr int FIREBUGS = 10;
    Json& post = PostIn(state["posts"], call.Id());
    post["donors"].push_back(call.Asking);
    return AddTransaction(call.Asking, post["user"], "User", FIREBUGS);
}

Json CommunityService::Donations(const Call& call) {
    Json received = Json::array();
    for (const Json& transaction : state["transactions"])
        if (transaction["receiverType"] == "User" && transaction["receiverId"] == call.Asking &&
            transaction["id"] > call.Number("after", 0))
            received.push_back(transaction);
    return {{"firebugTransactions", received}};
}

// The side that is not named is the player.
Json CommunityService::KeepTransaction(const Call& call) {
    const std::string sender = TextIn(call.Body, "sender"), receiver = TextIn(call.Body, "receiver");
    return AddTransaction(sender.empty() ? Json(call.Asking) : Json(sender), receiver.empty() ? Json(call.Asking) : Json(receiver), "Game",
                          IntIn(call.Body, "amount"));
}

Json CommunityService::AddTransaction(const Json& sender, const Json& receiver, const char* receiverType, int amount) {
    const int id = state["lastId"].get<int>() + 1;
    state["lastId"] = id;
    state["transactions"].push_back(
        {{"id", id}, {"amount", amount}, {"senderId", sender}, {"receiverId", receiver}, {"receiverType", receiverType}});
    return state["transactions"].back();
}

// --- What everybody gets ---

// One at a time, so that the posts aren't far.
Json CommunityService::Questions(const Call& call) {
    return {{"questions",
             {{{"id", 1},
               {"title", talk["questions"][0][LanguageOf(call.Request)]},
               {"imageUrl", "/assets/Textures/UI/Prompts/jesus_and_the_fishermen_01.png"}}}}};
}

Json CommunityService::News(const Call& call) {
    return {{"posts", {{{"title", talk["news"][0][LanguageOf(call.Request)]}}}}};
}

Json CommunityService::Videos(const Call& call) {
    return films.List(LanguageOf(call.Request));
}

Json CommunityService::Outfits(const Call& call) {
    return {{"outfits", AccountOf(call.Asking)["items"]}};
}

Json CommunityService::Listen(const Call& call) {
    state["reports"].push_back({{"user", call.Asking}, {"report", call.Body}});
    return Json::object();
}

// Somebody has to be there already: they have made something, like what others have made, and follow one another.
void CommunityService::Settle() {
    std::map<std::string, int> ids;
    for (const Json& one : talk["neighbours"]) {
        const std::string name = one["name"];
        ids[name] = AddAccount({{"username", "inhabitant " + name},
                                {"displayName", name},
                                {"gender", one["gender"]},
                                {"stickerId", one["sticker"]},
                                {"password", ""}})["id"];
    }
    const int count = static_cast<int>(ids.size());
    for (int i = 0; i < count; ++i)
        for (int step = 1; step <= 1 + i % 3; ++step) state["follows"].push_back({i + 1, (i + step * step) % count + 1});
    for (const Json& one : talk["posts"]) {
        const int maker = ids[one["by"]], id = state["lastId"].get<int>() + 1;
        state["lastId"] = id;
        Json donors = Json::array();
        for (int giver = 1; giver <= count; ++giver)
            if (giver != maker && (giver * id) % 5 == 0) donors.push_back(giver);
        const long hoursAgo = 7 * static_cast<long>(talk["posts"].size() - state["posts"].size());
        state["posts"].push_back({{"id", id},
                                  {"visibility", "Public"},
                                  {"user", maker},
                                  {"created_at", DateNow(hoursAgo)},
                                  {"image", {{"imageUrl", "/neighbours/" + one["picture"].get<std::string>() + ".png"}}},
                                  {"donors", donors},
                                  {"reporters", Json::array()}});
        if (one.contains("answers")) state["posts"].back()["answers"] = one["answers"];
    }
    Save();
}
