/*
 * Answers the requests about accounts, sessions, profiles and friends by reading and changing the
 * JSON tree in state. The methods neither lock nor save: Answer in CommunityService.cpp holds the
 * mutex round them and saves afterwards, and it also turns a thrown Refusal into a status and a
 * body. A token from the cookie leads to an account's id, and AccountOf leads from the id to the
 * account. Friendship is a list of [follower, followed] pairs, which the contacts, the counts and
 * the suggestions read.
 */
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <map>

#include "service/CommunityService.h"

// Who belongs to the community: accounts and friends.
namespace {

using Json = CommunityService::Json;

// Two small hexadecimal digits for each byte, with a leading zero: 10 becomes "0a". The third char
// of the buffer is for the closing zero that snprintf writes.
std::string Hex(const unsigned char* bytes, std::size_t count) {
    std::string text;
    for (std::size_t i = 0; i < count; ++i) {
        char digits[3];
        std::snprintf(digits, sizeof digits, "%02x", bytes[i]);
        text += digits;
    }
    return text;
}

// Turns a password into 64 hexadecimal digits. The salt is the username, so a password has to be
// sealed anew whenever the name changes, as Register does, and SignIn must seal with the same name
// to get the same digits.
std::string Sealed(const std::string& password, const std::string& salt) {
    unsigned char bytes[32];
    PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), reinterpret_cast<const unsigned char*>(salt.data()),
                      static_cast<int>(salt.size()), 1000, EVP_sha256(), sizeof bytes, bytes);
    return Hex(bytes, sizeof bytes);
}

// A missing part, or a body that is no object, becomes an empty object, so callers can go on to
// read fields from it without checking.
Json Part(const Json& object, const char* key) {
    return object.is_object() && object.contains(key) ? object[key] : Json::object();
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

// A language without a sentence of its own falls back to English. Every table therefore needs an
// "en" entry, or at() throws.
const char* Told(const std::string& language, const Sentence& sentence) {
    const auto found = sentence.find(language);
    return found == sentence.end() ? sentence.at("en") : found->second;
}

}  // namespace

// 16 random bytes as 32 digits. They serve as session tokens, as guests' passwords and as names of
// private files; AddAccount takes the first four digits as an account's code.
std::string CommunityService::Secret() {
    unsigned char bytes[16];
    RAND_bytes(bytes, sizeof bytes);
    return Hex(bytes, sizeof bytes);
}

// --- Accounts ---

int CommunityService::WhoAsks(const httplib::Request& request) const {
    const std::string cookies = request.get_header_value("Cookie");
    constexpr std::string_view NAME = "session=";
    const auto at = cookies.find(NAME);
    if (at == std::string::npos) return 0;
    // The token runs up to the next semicolon. In "session=ab12; x=1" that is found at 12, and 12
    // - 0 - 8 leaves 4 characters. Without a semicolon the length comes out huge, and substr stops
    // at the end of the text.
    const std::string token = cookies.substr(at + NAME.size(), cookies.find(';', at) - at - NAME.size());
    const auto& sessions = state["sessions"];
    // 0 means nobody, which works because ids start at 1. The check with contains has to come
    // first, since a constant JSON object can't add a missing key.
    return sessions.contains(token) ? sessions[token].get<int>() : 0;
}

// Adds a token without touching older ones, so one account can have several sessions at a time.
// They are part of state and outlive a restart.
void CommunityService::OpenSession(const Call& call, int id) {
    const std::string token = Secret();
    state["sessions"][token] = id;
    call.Response.set_header("Set-Cookie", "session=" + token + "; Path=/; HttpOnly");
}

Json& CommunityService::AddAccount(const Json& details) {
    // Accounts, posts and transactions all draw from this one counter, so no two of them share an
    // id. The id also serves as the key, as text, since JSON keys are strings.
    const int id = state["lastId"].get<int>() + 1;
    state["lastId"] = id;
    Json& account = state["accounts"][std::to_string(id)];
    account = {{"id", id}, {"registered", false}, {"code", Secret().substr(0, 4)}, {"items", Json::array()}, {"rewards_cache", 0}};
    // Comes after the defaults, so details can replace any of them.
    account.update(details);
    return account;
}

Json& CommunityService::AccountOf(int id) {
    Json& accounts = state["accounts"];
    // Asks first, because the [] below would add an empty account for an unknown id.
    if (!accounts.contains(std::to_string(id))) throw Refusal{404, {{"errors", {{"user", "There is no such player"}}}}};
    return accounts[std::to_string(id)];
}

// What may be told about an account. The password, the code and the profile stay out of it.
static Json Described(const Json& account) {
    return {
        {"id", account["id"]}, {"username", account["username"]}, {"displayName", account["displayName"]}, {"gender", account["gender"]}};
}

Json CommunityService::RegisterGuest(const Call& call) {
    const Json guest = Part(call.Body, "guest");
    static constexpr const char* NAMES[] = {"Brave", "Kind", "Merry", "Quick", "Bright", "Gentle", "Sunny", "Wise"};
    // Has to be the id that AddAccount will give, because the name and the salt are made from it
    // before the account exists. Nothing between here and that call may raise lastId.
    const int next = state["lastId"].get<int>() + 1;
    const std::string number = std::to_string(next), password = Secret();
    // Counts the newcomer too. With six accounts so far this is 7, which makes "Wise Friend 7";
    // the eighth starts again at "Brave".
    const std::size_t players = state["accounts"].size() + 1;
    Json& account = AddAccount({{"username", "guest" + number},
                                {"displayName", std::string(NAMES[players % std::size(NAMES)]) + " Friend " + std::to_string(players)},
                                {"gender", TextIn(guest, "gender")},
                                {"stickerId", IntIn(guest, "stickerId")},
                                {"password", Sealed(password, "guest" + number)}});
    state["follows"].push_back(Json::array({1, next}));  // somebody welcomes every newcomer
    OpenSession(call, next);
    Json answer = Described(account);
    // The account keeps the sealed form only, so the guest has to learn the password that was made
    // up here from this answer.
    answer["password"] = password;
    return {{"guest", answer}};
}

Json CommunityService::SignIn(const Call& call) {
    const Json user = Part(call.Body, "user");
    if (Json(TextIn(call.Body, "clientVersion")) != properties["Version"])
        throw Refusal{401, {{"errors", {{"clientVersion", "Get the newest version of the game"}}}}};
    const std::string name = TextIn(user, "username");
    // Goes through all accounts, but seals the password only where the name fits, since that is
    // the slow part. An unknown name and a wrong password lead to the same refusal.
    for (const auto& [id, account] : state["accounts"].items())
        if (account["username"] == name && account["password"] == Sealed(TextIn(user, "password"), name)) {
            OpenSession(call, account["id"]);
            return {{"user", Described(account)}};
        }
    throw Refusal{401, {{"errors", {{"user", Told(call.Language(), WRONG_PASSWORD)}, {"reason", "invalid"}}}}};
}

Json CommunityService::SignOut(const Call& call) {
    auto& sessions = state["sessions"];
    // Ends all sessions of the player, on other devices too. erase gives the next position itself,
    // so the loop steps on only when nothing was erased. Without a session the id is 0, which fits
    // no entry.
    for (auto session = sessions.begin(); session != sessions.end();)
        session = *session == call.Asking ? sessions.erase(session) : std::next(session);
    return Json::object();
}

Json CommunityService::Register(const Call& call) {
    const Json user = Part(call.Body, "user");
    const std::string name = TextIn(user, "username"), password = TextIn(user, "password"), code = TextIn(user, "code");
    // Faults are collected so that the player sees them together. Nothing in state may change
    // before the throw below, or a refused registration would leave traces.
    Json faults = Json::object();
    Json* friendOfTheirs = nullptr;
    if (name.size() < 3) faults["username"] = "At least three letters";
    for (auto& [id, account] : state["accounts"].items()) {
        // The player's own name doesn't count as taken, so somebody can register again under the
        // name they have.
        if (account["username"] == name && account["id"] != call.Asking) faults["username"] = Told(call.Language(), TAKEN);
        if (account["code"] == code) friendOfTheirs = &account;
    }
    if (password.size() < 5) faults["password"] = "At least five characters";
    if (password != TextIn(user, "password_confirmation")) faults["password"] = "The passwords differ";
    if (!faults.empty()) throw Refusal{422, {{"errors", {{"user", faults}}}}};

    // The friend whose code was given gets an outfit and a reward to consume. The outfits go
    // round: the first is "Gladiator", and so is the sixth. This is done before AddAccount adds to
    // the accounts that the pointer leads into.
    if (friendOfTheirs) {
        static constexpr const char* OUTFITS[] = {"Gladiator", "Samurai", "Action", "Nomad", "Highlander"};
        Json& items = (*friendOfTheirs)["items"];
        items.push_back({{"title", OUTFITS[items.size() % std::size(OUTFITS)]}});
        (*friendOfTheirs)["rewards_cache"] = (*friendOfTheirs)["rewards_cache"].get<int>() + 1;
    }
    // A guest keeps the account.
    Json& account = call.Asking ? AccountOf(call.Asking) : AddAccount({{"gender", "m"}, {"stickerId", 0}});
    account["username"] = account["displayName"] = name;
    // Sealed anew, because the salt has changed with the name.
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
    // Who has never kept a profile gets an empty object, not a refusal.
    return account.contains("profile") ? Json{{"data", account["profile"]}} : Json::object();
}

Json CommunityService::KeepProfile(const Call& call) {
    Json& account = AccountOf(call.Asking);
    // at() throws when the body has no "data", and Answer makes a 400 of it.
    account["profile"] = call.Body.at("data");
    // The picture is copied to the account because contacts and posts show it from there, without
    // looking into the profile.
    if (account["profile"].contains("ProfilePictureID")) account["stickerId"] = IntIn(account["profile"], "ProfilePictureID");
    return Json::object();
}

Json CommunityService::ShowUser(const Call& call) {
    const int id = call.Id();
    const Json& account = AccountOf(id);
    Json user = Described(account);
    // Players see the number of all their posts, and others see that of the public ones.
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

// Everybody who looks for friends gets them.
Json CommunityService::KeepClothes(const Call& call) {
    constexpr std::size_t LARGEST = 10'000;  // in bytes
    const Json& clothes = call.Body.at("data").at("clothingData");
    // Measured as compact text, and before anything is stored, so a refusal leaves the old clothes
    // as they were.
    if (clothes.dump().size() > LARGEST) throw Refusal{422, {{"errors", {{"clothes", "Too many"}}}}};
    AccountOf(call.Asking)["clothes"] = clothes;
    return Json::object();
}

Json CommunityService::ShowClothes(const Call& call) {
    const Json& account = AccountOf(call.Id());
    return {{"clothingData",
             account.contains("clothes") ? account["clothes"] : Json{{"baseAvatar", "Avatar_Female"}, {"clothes", Json::array()}}}};
}

Json CommunityService::LinkParent(const Call& call) {
    // Any code of four or more characters is taken, as the page for parents says.
    if (call.Argument(1).size() < 4) throw Refusal{404, {{"errors", {{"code", "No parent has this code"}}}}};
    AccountOf(call.Asking)["parentCode"] = call.Argument(1);
    return Json::object();
}

// --- Friends ---

bool CommunityService::Follows(int follower, int followed) const {
    return std::find(state["follows"].begin(), state["follows"].end(), Json::array({follower, followed})) != state["follows"].end();
}

// The two flags are seen from the side of who asks, even when the contact comes from a third
// player's list. An id without an account ends the whole request with 404.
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
    // Called only for its refusal. A pair with an unknown player would make ContactFor fail later,
    // for everybody whose list has it.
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
    // The worth is negated so that plain ascending order puts the best first, and the lower id
    // where worths are equal. Player 9 with 7, and players 3 and 2 with 5 each, come out as 9, 2,
    // 3.
    std::vector<std::pair<long, int>> ranking;
    for (const auto& [name, account] : state["accounts"].items())
        if (const int id = account["id"]; id != call.Asking && !Follows(call.Asking, id)) ranking.emplace_back(-worth(id), id);
    std::sort(ranking.begin(), ranking.end());
    Json contacts = Json::array();
    // At most twelve, and contacts are made for these alone.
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
        // Adds up the donors of all posts that the player has made, not the firebugs themselves.
        long gifts = 0;
        for (const Json& post : state["posts"])
            if (post["user"] == id) gifts += static_cast<long>(post["donors"].size());
        return gifts;
    });
}

Json CommunityService::FriendReward(const Call& call) {
    // The player's own code, the one that Register looks for when a friend signs up with it.
    return {{"item", {{"code", AccountOf(call.Asking)["code"]}, {"outfit", {{"title", "Samurai"}}}}}};
}

Json CommunityService::ConsumeReward(const Call& call) {
    // A reference into the account, so the new number is stored. Register raises it, and the
    // refusal at 0 keeps it from going below.
    Json& left = AccountOf(call.Asking)["rewards_cache"];
    if (left.get<int>() <= 0) throw Refusal{404, Json::object()};
    left = left.get<int>() - 1;
    return Json::object();
}
