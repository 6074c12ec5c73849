#pragma once

#include <httplib.h>
#undef FAR  // of zlib: a name of ours

#include <atomic>
#include <condition_variable>
#include <filesystem>
#include <functional>
#include <mutex>
#include <nlohmann/json.hpp>
#include <string>

#undef FAR  // zlib brings it along

#include "service/FilmService.h"

// Stands in for the game's web service: everything that docs/web-service.md lists, for as many players as like to come. What they did is
// kept in one file of its folder, and their pictures beside it.
class CommunityService {
public:
    enum class Mood {
        Well,
        Slow,      // three seconds an answer
        Absent,    // hangs up
        Unheard,   // does what it is asked, and hangs up
        Refusing,  // 503
        Nonsense,  // answers like the log-in page of a hotel
        Torn       // well, but films break off in the middle
    };

    CommunityService(std::filesystem::path assets, std::filesystem::path folder);

    // Answers on this server from now on. GET /be/slow and so on changes the mood; GET /together/4 answers when four have asked.
    void AddTo(httplib::Server& server);

    std::atomic<Mood> Now = Mood::Well;
    std::atomic<int> Requests = 0;

    using Json = nlohmann::ordered_json;
    Json State();  // a copy, for whoever compares

    // What becomes of every answer on its way; none: it arrives as it is.
    using Way = std::function<std::string(std::string answer)>;
    void SetWay(Way way);

private:
    struct Call {
        const httplib::Request& Request;
        httplib::Response& Response;
        Json Body;
        int Asking;  // the player's id; 0: without a session

        std::string Argument(int number) const { return Request.matches[number + 1].str(); }
        std::string Language() const { return Request.path.substr(5, 2); }  // "/api/cy/..."
        int Id() const;                                                     // the first argument
        int Number(const char* parameter, int otherwise) const;
    };
    using Handler = Json (CommunityService::*)(const Call&);
    struct Route {
        const char* Verb;
        const char* Endpoint;  // as Properties.json names it
        Handler Answer;
        bool Session;  // only with one
    };
    static const Route ROUTES[];
    // An answer that is none: status and body.
    struct Refusal {
        int Status;
        Json Body;
    };

    // The game sends every number as a text.
    static std::string TextIn(const Json& object, const char* key);
    static int IntIn(const Json& object, const char* key);
    static Json Parse(const std::string& text);  // refuses what is nested so deeply that it could end the service
    static std::string Secret();

    void Answer(const Route& route, const httplib::Request& request, httplib::Response& response);
    int Come(int players);      // gives the meeting's number
    bool AllCame(int meeting);  // waits a little
    bool AnswerByMood(httplib::Response& response) const;
    void Save() const;

    // --- Accounts: CommunityAccounts.cpp, with the friends ---
    Json RegisterGuest(const Call& call);
    Json SignIn(const Call& call);
    Json SignOut(const Call& call);
    Json Register(const Call& call);
    Json ResetPassword(const Call& call);
    Json ClientVersion(const Call& call);
    Json SendProfile(const Call& call);
    Json KeepProfile(const Call& call);
    Json ShowUser(const Call& call);
    Json KeepClothes(const Call& call);
    Json ShowClothes(const Call& call);
    Json LinkParent(const Call& call);

    // --- Friends ---
    Json Followers(const Call& call);
    Json Following(const Call& call);
    Json Follow(const Call& call);
    Json Unfollow(const Call& call);
    Json Suggest(const Call& call, const std::function<long(int id)>& worth);
    Json SuggestPopular(const Call& call);
    Json SuggestActive(const Call& call);
    Json SuggestLiked(const Call& call);
    Json FriendReward(const Call& call);
    Json ConsumeReward(const Call& call);

    // --- Posts and firebugs ---
    Json Feed(const Call& call);
    Json PostsOf(const Call& call);
    Json CreatePost(const Call& call);
    Json ReportPost(const Call& call);
    Json Donate(const Call& call);
    Json Donations(const Call& call);
    Json KeepTransaction(const Call& call);

    // --- What everybody gets ---
    Json Questions(const Call& call);
    Json News(const Call& call);
    Json Videos(const Call& call);
    Json Outfits(const Call& call);
    Json Listen(const Call& call);  // reports that nobody answers

    Json& AddAccount(const Json& details);
    Json& AccountOf(int id);
    void OpenSession(const Call& call, int id);
    int WhoAsks(const httplib::Request& request) const;
    long Count(const char* list, const std::function<bool(const Json&)>& matches) const;
    bool Follows(int follower, int followed) const;
    Json ContactFor(int asking, int id);
    Json PostFor(const Call& call, const Json& post);
    void CheckLayers(Json& layers) const;
    Json Page(const Call& call, int creator);
    Json AddTransaction(const Json& sender, const Json& receiver, const char* receiverType, int amount);
    void Settle();  // the first inhabitants

    std::filesystem::path assets, folder, neighbours;
    FilmService films;
    Json properties;
    Json talk;               // what the neighbours have made, and what they ask
    Json stickers, phrases;  // the game's own
    std::mutex mutex;
    Json state;
    Way onTheWay;

    std::mutex meetingPlace;
    std::condition_variable allAreHere;
    int waiting = 0, meetings = 0;
};
