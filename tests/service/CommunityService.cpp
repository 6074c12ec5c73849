/*
 * Runs a community as an HTTP service whose data is one JSON tree, held in memory and in
 * community.json. AddTo makes addresses out of the table of routes. A player's request first meets
 * the mood, which can slow it down or spoil it; then Answer finds out who asks, calls the route's
 * method under the mutex and saves the tree unless it was a GET. Methods refuse by throwing. A
 * folder without data is first filled with neighbours and their posts.
 */
#include "service/CommunityService.h"

#include <chrono>
#include <ctime>
#include <fstream>
#include <iterator>
#include <map>
#include <sstream>
#include <thread>

#include "engine/services/web/ShippedMedia.h"

namespace {

using Json = CommunityService::Json;

// The answer in the mood Nonsense: a web page where the game expects JSON, such as a hotel's
// network puts in the way.
constexpr const char* HOTEL_PAGE =
    "<html><body><h1>Welcome to the Grand Hotel</h1><form>Room number: <input name=room></form></body></html>";

constexpr const char* PARENTS_PAGE =
    "<html><head><title>For parents</title></head><body><h1>For parents</h1>"
    "<p>This community lives on your own machine, and nothing leaves it. Any four letters or digits are a parent's code.</p></body></html>";

// A file that isn't there reads as empty. The constructor relies on this to notice a first start;
// for the game's own files, parsing the empty text throws.
std::string Read(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

// Old or new, never half of it.
void Write(const std::filesystem::path& file, const std::string& bytes) {
    // In the same folder, so that the rename stays within one file system and replaces the old
    // file in a single step.
    const std::filesystem::path beside = file.string() + ".new";
    // The stream is a temporary and closes at the end of this statement, so all bytes are handed
    // over before the rename.
    std::ofstream(beside, std::ios::binary) << bytes;
    std::filesystem::rename(beside, file);
}

// Local time in parts. The C library counts years from 1900 and months from 0, so 100 and 0 become
// year 2000, month 1.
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

// As its address and the game's texts name it.
struct Tongue {
    const char *Code, *Name;
};
// The same five codes as in the pattern of AddTo. A language that is added there needs a row here
// too, or PostFor leaves its phrases as keys.
constexpr Tongue TONGUES[] = {{"en", "English"}, {"cy", "Welsh"}, {"sr", "Serbian"}, {"sq", "Albanian"}, {"pt", "BrazilianPortuguese"}};

// Of a list of texts in all languages: the one that reads so in any of them.
template <class Texts>
auto Find(const Texts& texts, const std::string& text) {
    // Gives back the position, not the text: CheckLayers needs the key of what was found,
    // CreatePost its index.
    return std::find_if(texts.begin(), texts.end(), [&](const Json& one) { return std::find(one.begin(), one.end(), text) != one.end(); });
}

// A post as a neighbour has put it together: some stickers, the second one and all others round the first, and perhaps a phrase below. The
// paper is 13.3 wide and 10 high, and its middle is 0, 0.
Json LayersOf(const Json& post) {
    struct Place {
        double X, Y, Size;
    };
    // One row for each number of stickers, from one to five, and in it one place for each sticker.
    static const std::vector<Place> PLACES[] = {{{0, 0, 7}},
                                                {{-2.8, -0.4, 6}, {3, 0.2, 5}},
                                                {{0, -0.8, 6}, {-4.4, 1.2, 4}, {4.4, 1, 4}},
                                                {{0, -1, 5.5}, {-4.5, -1.6, 4}, {4.5, -1.4, 4}, {0, 3.2, 3}},
                                                {{0, -0.4, 5}, {-4.5, 2.2, 3.6}, {4.5, 2.2, 3.6}, {-4.4, -2.4, 3.6}, {4.4, -2.4, 3.6}}};
    std::istringstream names(post["stickers"].get<std::string>());
    const std::vector<std::string> stickers(std::istream_iterator<std::string>(names), {});
    const bool speaks = post.contains("phrase");
    Json layers = Json::array();
    const auto add = [&layers](const char* type, double x, double y, double angle, double scale, const Json& what) {
        // Each layer lies 0.1 further along z than the one before: -0.1, -0.2 and so on. The size
        // is read before the new layer is added, hence the 1.
        Json data = {{"position", {{"x", x}, {"y", y}, {"z", -0.1 * static_cast<double>(layers.size() + 1)}}},
                     {"rotationY", angle},
                     {"scale", {{"x", scale}, {"y", scale}, {"z", 1}}}};
        data.update(what);
        layers.push_back({{"layerType", type}, {"layerData", data}});
    };
    for (std::size_t i = 0; i < stickers.size(); ++i) {
        // Three stickers take the third row. A post in posts.json may not have more than five, as
        // there is no sixth row.
        const Place& place = PLACES[stickers.size() - 1][i];
        // A tilt from -9 to 9 that looks random but is the same at every start. A name of four
        // letters gives 28 % 19 - 9 = 0 in the first place and 33 % 19 - 9 = 5 in the second. The
        // cast comes before the subtraction, because an unsigned number would wrap round below
        // zero.
        const double angle = static_cast<double>((stickers[i].size() * 7 + i * 5) % 19) - 9;
        // A phrase needs room below, so everything shrinks to 80 per cent and moves up by 1.2: a
        // sticker of size 5.5 at height -1 becomes 4.4 at 0.4.
        add("StickerLayer", place.X, speaks ? 0.8 * place.Y + 1.2 : place.Y, angle, speaks ? 0.8 * place.Size : place.Size,
            {{"stickerID", "sticker_" + stickers[i]}});
    }
    // Comes last and so gets the outermost z. The text is a phrase's key, which PostFor replaces
    // by words in the reader's language.
    if (speaks)
        add("TextLayer", 0, -3.4, 0, 0.2,
            {{"font_name", "Fonts/Baloo2"}, {"colour", 0x3D5A9E}, {"text", "phrase." + post["phrase"].get<std::string>()}});
    return layers;
}

// "/users/{0}/posts" as a pattern.
std::string Pattern(std::string path) {
    // Each group takes one part of the address, up to the next slash: "/users/7/posts" yields 7.
    for (const char* place : {"{0}", "{1}"})
        if (const auto at = path.find(place); at != std::string::npos) path.replace(at, 3, "([^/]+)");
    return path;
}

}  // namespace

// The second entry is a key under "endpoints" in Properties.json and has to be spelled as it is
// there. The last one says whether Answer turns away who has no session. One endpoint can have
// several rows, one for each verb.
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

// this->assets means the member; the bare name would be the parameter, which has been moved from.
// Members are initialised in the order of their declaration, so assets must be declared before all
// that read files below it, and neighbours before talk.
CommunityService::CommunityService(std::filesystem::path assets, std::filesystem::path given)
    : assets(std::move(assets)),
      folder(std::move(given)),
      neighbours(this->assets.parent_path() / "tests/service/posts"),
      films(this->assets / "Films"),
      properties(Json::parse(Read(this->assets / "Properties.json"))),
      talk(Json::parse(Read(neighbours / "posts.json"))),
      stickers(Json::parse(Read(this->assets / "WorldDefinition/StickerCatalogue.json"))["Stickers"]),
      phrases(Json::parse(Read(this->assets / "Texts/Main/Prayers.json"))) {
    // Has to exist before Settle saves into the folder and before AddTo serves the pictures.
    std::filesystem::create_directories(folder / "pictures");
    const std::string kept = Read(folder / "community.json");
    // The lists are made at once, because other methods go through them without asking whether
    // they exist. With lastId at 0 the first id is 1, which leaves 0 free to mean nobody.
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
    // The copy is made under the lock, so it never shows a request half done.
    const std::lock_guard lock(mutex);
    return state;
}

void CommunityService::SetWay(Way way) {
    // Answer calls this function under the same mutex, so it can't be exchanged in the middle of
    // an answer.
    const std::lock_guard lock(mutex);
    onTheWay = std::move(way);
}

void CommunityService::Save() const {
    // Text that isn't proper UTF-8 gets replacement characters; by default dump would throw, and
    // nothing would be saved. Needs the mutex, except in the constructor, where nobody else knows
    // the service yet.
    Write(folder / "community.json", state.dump(1, '\t', false, Json::error_handler_t::replace));
}

// --- Requests ---

void CommunityService::AddTo(httplib::Server& server) {
    // The group of languages doesn't capture, so the first captured part is still the one for {0}.
    const std::string api = properties["apiUrl"].get<std::string>() + "(?:en|cy|sr|sq|pt)";
    for (const Route& route : ROUTES) {
        const std::string path = api + Pattern(properties["endpoints"][route.Endpoint]);
        // Holds this and a reference to the route. The table is static and lasts, but the service
        // must live as long as the server does.
        const auto answer = [this, &route](const httplib::Request& request, httplib::Response& response) {
            Answer(route, request, response);
        };
        // A string_view compares the letters; two plain pointers would compare only addresses.
        const std::string_view verb = route.Verb;
        if (verb == "GET") server.Get(path, answer);
        if (verb == "POST") server.Post(path, answer);
        if (verb == "PUT") server.Put(path, answer);
        if (verb == "DELETE") server.Delete(path, answer);
    }
    // Films get a question to ask, not the present mood, so a later change reaches them as well.
    // AnswerByMood lets Torn pass for this reason.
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
                   // The address pattern lets through only the seven words, so what is left at the
                   // end is "well".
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
        // The number in the address says how many have to come. The meeting is noted here, before
        // the waiting starts, so that it can't be mistaken for the next one.
        const int meeting = Come(std::stoi(request.matches[1].str()));
        response.set_chunked_content_provider("text/plain", [this, meeting](std::size_t, httplib::DataSink& sink) {
            if (AllCame(meeting)) sink.done();
            return sink.write(" ", 1);  // who hears nothing for long hangs up
        });
    });
    // CreatePost stores addresses that begin with this mount point, so the two have to change
    // together.
    server.set_mount_point("/pictures", (folder / "pictures").string());
    server.set_mount_point("/assets", assets.string());
    server.Get("/game_audio/(\\w+/\\w+)\\.mp3", [](const httplib::Request& request, httplib::Response& response) {
        const auto reading = Engine::ShippedMedia::Reading(request.matches[1].str());
        // The sound goes out as Ogg although the address ends in .mp3; the type in the answer is
        // what tells. The cast to void gives both branches the same type.
        reading ? response.set_content(*reading, "audio/ogg") : void(response.status = 404);
    });
    // Runs before any route and counts every request. The addresses for moods and meetings are
    // spared the mood: otherwise a service that is absent could not be told to be well again.
    server.set_pre_routing_handler([this](const httplib::Request& request, httplib::Response& response) {
        ++Requests;
        const bool forPlayers = !request.path.starts_with("/be/") && !request.path.starts_with("/together/");
        const bool answered = forPlayers && AnswerByMood(response);
        return answered ? httplib::Server::HandlerResponse::Handled : httplib::Server::HandlerResponse::Unhandled;
    });
}

// Promises 100 bytes and then gives up before the first, so the connection breaks off in the
// middle of an answer. A body that was set before has to go, since it would be sent in place of
// this.
static void HangUp(httplib::Response& response) {
    response.body.clear();
    response.set_content_provider(100, "text/plain", [](std::size_t, std::size_t, httplib::DataSink&) { return false; });
}

int CommunityService::Come(int players) {
    const std::lock_guard lock(meetingPlace);
    // Read before the count goes on, so that all players of one meeting get the same number, the
    // last one too. With three players, the third sets waiting back to 0 and raises meetings from
    // 0 to 1, while all three hold 0.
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
    // Waits at most five seconds and says false when somebody is still missing. The condition
    // looks at the number of meetings, so a notification that came before the waiting began isn't
    // lost.
    return allAreHere.wait_for(lock, std::chrono::seconds(5), [&] { return meetings != meeting; });
}

// True when the request is done with and must not reach a route. Unheard passes here, because
// Answer has to do the work first and lose the answer afterwards.
bool CommunityService::AnswerByMood(httplib::Response& response) const {
    switch (Now) {
        case Mood::Well:
        case Mood::Unheard:
        case Mood::Torn: return false;
        // Sleeps before Answer takes the mutex, so slow requests don't hold up one another.
        case Mood::Slow: std::this_thread::sleep_for(std::chrono::seconds(3)); return false;
        case Mood::Absent: HangUp(response); return true;
        case Mood::Refusing: response.status = 503; return true;
        case Mood::Nonsense: response.set_content(HOTEL_PAGE, "text/html"); return true;
    }
    return false;
}

void CommunityService::Answer(const Route& route, const httplib::Request& request, httplib::Response& response) {
    // Held to the end, saving included. Requests are answered one after the other, and so the
    // routes' methods need no lock of their own.
    const std::lock_guard lock(mutex);
    try {
        // Other bodies, such as the form that CreatePost reads, are left to the method, which then
        // finds an empty object in Body.
        const bool json = request.get_header_value("Content-Type") == "application/json";
        const Call call{request, response, json ? Parse(request.body) : Json::object(), WhoAsks(request)};
        if (route.Session && !call.Asking) throw Refusal{401, {{"errors", {{"user", "Sign in first"}}}}};
        // A call that comes again, since its answer was lost, gets the same one.
        const std::string key = request.get_header_value("Idempotency-Key");
        Json& answers = state["answers"];
        const Json answer = !key.empty() && answers.contains(key) ? answers[key] : (this->*route.Answer)(call);
        // Reached only when nothing was thrown, so a refused call that comes again is tried again.
        // A gift whose answer got lost is not given twice, as long as the key is the same.
        if (!key.empty()) answers[key] = answer;
        const std::string text = answer.dump(-1, ' ', false, Json::error_handler_t::replace);
        response.set_content(onTheWay ? onTheWay(text) : text, "application/json");
        // The work is done and its answer remembered; only the client doesn't hear of it. This is
        // the case that the keys above are for.
        if (Now == Mood::Unheard) HangUp(response);
    } catch (const Refusal& refusal) {
        response.status = refusal.Status;
        response.set_content(refusal.Body.dump(), "application/json");
    } catch (const std::exception& fault) {  // what was sent makes no sense
        response.status = 400;
        response.set_content(fault.what(), "text/plain");
    }
    // Outside the try block, so it happens after refusals too, and still under the lock.
    if (request.method != "GET") Save();
}

CommunityService::Json CommunityService::Parse(const std::string& text) {
    // The parser calls this at every step, which stops deep nesting while reading, before the
    // whole value is built. The exception ends as a 400 in Answer. Returning true keeps the value.
    return Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        constexpr int DEEPEST = 50;
        if (depth > DEEPEST) throw std::invalid_argument("This is nested too deeply");
        return true;
    });
}

// Forgiving about types: the text "12" and the number 12 both give 12 as text, and a missing key
// gives an empty one. IntIn builds on this, so numbers may come in quotes, and what is no number
// counts as 0.
std::string CommunityService::TextIn(const Json& object, const char* key) {
    const auto found = object.is_object() ? object.find(key) : object.end();
    if (!object.is_object() || found == object.end()) return {};
    return found->is_string() ? found->get<std::string>() : found->dump();
}
int CommunityService::IntIn(const Json& object, const char* key) {
    return std::atoi(TextIn(object, key).c_str());
}

int CommunityService::Call::Id() const {
    const int id = std::atoi(Argument(0).c_str());
    // Turns away 0 as well as words. Page relies on it, since a creator of 0 means the posts of
    // everybody there.
    if (id <= 0) throw Refusal{404, Json::object()};
    return id;
}

// The value for otherwise is used only when the parameter is missing; one that is no number gives
// 0.
int CommunityService::Call::Number(const char* parameter, int otherwise) const {
    return Request.has_param(parameter) ? std::atoi(Request.get_param_value(parameter).c_str()) : otherwise;
}

// --- Posts and firebugs ---

Json CommunityService::PostFor(const Call& call, const Json& post) {
    const int asking = call.Asking;
    const Json& creator = AccountOf(post["user"]);
    const auto has = [&](const char* list) { return std::find(post[list].begin(), post[list].end(), asking) != post[list].end(); };
    // A copy, from which the lists of ids are taken out: players learn how many donors there are,
    // not who. The lines below read those lists from the stored post, where they remain.
    Json shown = post;
    shown.erase("donors");
    shown.erase("answers");
    shown.erase("reporters");
    // The post stores the question's index, so each reader gets the question in their own
    // language.
    if (const auto question = post.find("answers"); question != post.end())
        shown["inspiration_id"] = talk["questions"][question->get<int>()][call.Language()];
    // Stored layers carry the phrase's key, and here it becomes the reader's words. Stickers and
    // free texts match no key and stay as they are.
    for (Json& layer : shown["image"]["stickerJsonData"])
        if (!layer.is_object())
            continue;
        else if (const auto phrase = phrases.find(TextIn(layer["layerData"], "text")); phrase != phrases.end())
            for (const Tongue& tongue : TONGUES)
                if (call.Language() == tongue.Code) layer["layerData"]["text"] = (*phrase)[tongue.Name];
    shown["user"] = {{"id", creator["id"]}, {"displayName", creator["displayName"]}, {"stickerId", creator["stickerId"]}};
    // Nobody can report their own post, or the same one twice.
    shown["flaggable"] = creator["id"] != asking && !has("reporters");
    shown["firebugDonationCount"] = post["donors"].size();
    shown["firebugDonated"] = has("donors");
    return shown;
}

// Newest first. Private posts are their maker's alone; what somebody has reported is gone for them. For everybody else it goes when who
// runs the service has looked at it, and writes "hidden": true beside it in community.json.
Json CommunityService::Page(const Call& call, int creator) {
    // A client asks for the next page with the id of the last post it has. Of the posts 9, 7 and
    // 4, an "after" of 7 leaves 4; without it the newest come first.
    const int after = call.Number("after", -1), most = call.Number("per_page", 5);
    Json posts = Json::array();
    // Counts what has been put on the page, not what was looked at, so posts that are left out
    // don't make a page shorter. New posts are added at the end, hence the way backwards.
    for (auto post = state["posts"].rbegin(); post != state["posts"].rend() && static_cast<int>(posts.size()) < most; ++post) {
        const Json& reporters = (*post)["reporters"];
        const bool reported = std::find(reporters.begin(), reporters.end(), call.Asking) != reporters.end();
        const bool own = (*post)["user"] == call.Asking;
        const bool hidden = !own && (reported || post->value("hidden", false));
        // With a creator, their public posts, and the private ones only for themselves. With 0,
        // public posts of everybody; there even the player's own private ones are missing.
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

// A public post has the game's own stickers and phrases, and nothing else. Everybody reads phrases in their own language.
void CommunityService::CheckLayers(Json& layers) const {
    constexpr std::size_t MOST = 20, LARGEST = 50'000;  // in bytes, of all together
    if (layers.empty()) throw Refusal{422, {{"errors", {{"image", "Nothing is on it"}}}}};
    // Twenty layers are still allowed. The size is that of the layers written as compact text.
    if (layers.size() > MOST || layers.dump().size() > LARGEST) throw Refusal{422, {{"errors", {{"image", "Too much is on it"}}}}};
    for (Json& layer : layers) {
        Json& data = layer.at("layerData");
        // A known sticker is enough. Everything else has to be a text that is one of the phrases,
        // in any language.
        if (layer.at("layerType") == "StickerLayer" && stickers.contains(TextIn(data, "stickerID"))) continue;
        const auto phrase = Find(phrases, TextIn(data, "text"));
        if (layer.at("layerType") != "TextLayer" || phrase == phrases.end())
            throw Refusal{422, {{"errors", {{"image", "Not the game's"}}}}};
        // The words give way to the phrase's key, which PostFor needs to translate them. This
        // changes the caller's layers, so CreatePost stores the keys.
        data["text"] = phrase.key();
    }
}

Json CommunityService::CreatePost(const Call& call) {
    const auto field = [&](const char* name) { return call.Request.get_file_value(name).content; };
    // Only looked up here. lastId moves at the end, after all checks that can refuse, so a refused
    // post uses up no id.
    const int id = state["lastId"].get<int>() + 1;
    const std::string visibility = field("post[visibility]"), layers = field("post[image[stickerJsonData]]");
    if (visibility != "Public" && visibility != "Private") throw Refusal{422, {{"errors", {{"visibility", "Public or Private"}}}}};
    const bool isPublic = visibility == "Public";
    // Without layers the list is empty, which CheckLayers refuses for a public post and which is
    // fine for a private one.
    Json image = {{"stickerJsonData", layers.empty() ? Json::array() : Parse(layers)}};
    if (isPublic) CheckLayers(image["stickerJsonData"]);
    // Only who has been told its address finds the file of a private post.
    const auto keep = [&](const char* name, const char* ending) {
        const std::string file = Secret() + ending;
        Write(folder / "pictures" / file, field(name));
        return "/pictures/" + file;
    };
    // A picture that comes with a public post is ignored: others see only the layers that were
    // checked.
    if (!isPublic && call.Request.has_file("post[image[file]]")) image["imageUrl"] = keep("post[image[file]]", ".png");
    Json post = {{"id", id}, {"visibility", visibility}, {"user", call.Asking}, {"created_at", DateNow()}, {"image", image}};
    // Others see only questions that were asked here.
    const Json& questions = talk["questions"];
    const std::string inspiration = field("post[inspiration_id]");
    // Keeps the index in the list of questions. A private post also keeps the words themselves
    // below, so a question of the player's own isn't lost.
    if (const auto asked = Find(questions, inspiration); asked != questions.end()) post["answers"] = asked - questions.begin();
    if (!isPublic) {
        if (!inspiration.empty()) post["inspiration_id"] = inspiration;
        if (call.Request.has_file("post[text]")) post["text"] = field("post[text]");
        if (call.Request.has_file("post[audio[file]]")) post["audio"] = {{"audioURL", keep("post[audio[file]]", ".wav")}};
    }
    // Both lists have to be there from the start, as Page and PostFor search them in every post.
    post["donors"] = post["reporters"] = Json::array();
    state["lastId"] = id;
    state["posts"].push_back(post);
    return {{"post", {{"id", id}}}};
}

static Json& PostIn(Json& posts, int id) {
    // A reference, so that callers change the stored post. An unknown id ends as a 400, for this
    // is no Refusal.
    for (Json& post : posts)
        if (post["id"] == id) return post;
    throw std::invalid_argument("There is no such post");
}

Json CommunityService::ReportPost(const Call& call) {
    // From now on Page leaves the post out for this player, and PostFor counts them among the
    // reporters.
    PostIn(state["posts"], call.Id())["reporters"].push_back(call.Asking);
    return Json::object();
}

Json CommunityService::Donate(const Call& call) {
    constexpr int FIREBUGS = 10;
    Json& post = PostIn(state["posts"], call.Id());
    post["donors"].push_back(call.Asking);
    // The donor goes on the post, for its count, and the transaction goes to the maker, who finds
    // it through Donations.
    return AddTransaction(call.Asking, post["user"], "User", FIREBUGS);
}

Json CommunityService::Donations(const Call& call) {
    Json received = Json::array();
    // Only gifts from players; what the game itself books has the type "Game". Since ids grow, a
    // client can pass the last id it has seen and gets just the newer ones.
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
    // The answer is a copy of the entry, with the id it was given.
    return state["transactions"].back();
}

// --- What everybody gets ---

// One at a time, so that the posts aren't far.
Json CommunityService::Questions(const Call& call) {
    // The title is one of the texts that CreatePost looks for, so a post that sends it back is
    // linked with the question.
    return {{"questions",
             {{{"id", 1},
               {"title", talk["questions"][0][call.Language()]},
               {"imageUrl", "/assets/Textures/UI/Prompts/jesus_and_the_fishermen_01.png"}}}}};
}

Json CommunityService::News(const Call& call) {
    return {{"posts", {{{"title", talk["news"][0][call.Language()]}}}}};
}

Json CommunityService::Videos(const Call& call) {
    // The list comes as text and is parsed because Answer writes out JSON values itself.
    return Json::parse(Engine::ShippedMedia::ListFilms(call.Language(), "/films/"));
}

Json CommunityService::Outfits(const Call& call) {
    return {{"outfits", AccountOf(call.Asking)["items"]}};
}

Json CommunityService::Listen(const Call& call) {
    // One of the two routes to this method needs no session; its reports then have the user 0.
    state["reports"].push_back({{"user", call.Asking}, {"report", call.Body}});
    return Json::object();
}

// Somebody has to be there already: they have made something, like what others have made, and follow one another.
void CommunityService::Settle() {
    std::map<std::string, int> ids;
    for (const Json& one : talk["neighbours"]) {
        const std::string name = one["name"];
        // Remembers the id under the name, because the posts in posts.json name their makers.
        // Names there have to differ, since the size of this map is the number of neighbours
        // below.
        ids[name] = AddAccount({{"username", "inhabitant " + name},
                                {"displayName", name},
                                {"gender", one["gender"]},
                                {"stickerId", one["sticker"]},
                                {"password", ""}})["id"];
    }
    const int count = static_cast<int>(ids.size());
    // Counts on the neighbours having the ids from 1 to count, which holds because state is still
    // empty. Each follows one to three others, at distances of 1, 4 and 9 round the circle. With
    // ten neighbours, i = 2 is player 3, who follows 4, 7 and 2.
    for (int i = 0; i < count; ++i)
        for (int step = 1; step <= 1 + i % 3; ++step) state["follows"].push_back({i + 1, (i + step * step) % count + 1});
    for (const Json& one : talk["posts"]) {
        const int maker = ids[one["by"]], id = state["lastId"].get<int>() + 1;
        state["lastId"] = id;
        Json donors = Json::array();
        // Gifts spread unevenly, but alike at every first start. The post with id 12 gets them
        // from players 5, 10 and so on, and the one with id 15 from everybody but its maker.
        for (int giver = 1; giver <= count; ++giver)
            if (giver != maker && (giver * id) % 5 == 0) donors.push_back(giver);
        // Seven hours between posts. Of ten, the first is 70 hours old and the last 7, because the
        // list in state grows with each round. So the dates rise with the ids, as Page expects.
        const long hoursAgo = 7 * static_cast<long>(talk["posts"].size() - state["posts"].size());
        state["posts"].push_back({{"id", id},
                                  {"visibility", "Public"},
                                  {"user", maker},
                                  {"created_at", DateNow(hoursAgo)},
                                  {"image", {{"stickerJsonData", LayersOf(one)}}},
                                  {"donors", donors},
                                  {"reporters", Json::array()}});
        if (one.contains("answers")) state["posts"].back()["answers"] = one["answers"];
    }
    // Saved at once, so that the next start finds these neighbours and doesn't settle new ones.
    Save();
}
