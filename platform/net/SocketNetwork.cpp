/*
 * Answers name lookups and pings without holding up a frame. Resolve leaves the search to a
 * detached thread, StartPing begins a connection that doesn't block, and both hand out an answer
 * that isn't done yet. Poll, run in the Arrivals phase, fills and closes each question once it is
 * answered, too old or dropped by its asker. Each BeginWork is paired with the EndWork in Poll.
 */
#include "platform/net/SocketNetwork.h"

#include <netdb.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <thread>

#include "platform/core/MainThread.h"
#include "platform/net/Url.h"
#include "platform/scene/Loop.h"

namespace Platform {
namespace {

using namespace std::chrono_literals;

using AddressList = std::unique_ptr<addrinfo, void (*)(addrinfo*)>;

AddressList AddressesOf(const Url::Server& server, int flags) {
    addrinfo wanted{};
    wanted.ai_socktype = SOCK_STREAM;
    wanted.ai_flags = flags;
    addrinfo* found = nullptr;
    if (getaddrinfo(server.Host.c_str(), server.Port.c_str(), &wanted, &found)) found = nullptr;
    return {found, [](addrinfo* list) {
                if (list) freeaddrinfo(list);
            }};
}

std::string TextOf(const addrinfo& address) {
    char host[NI_MAXHOST], port[NI_MAXSERV];
    if (getnameinfo(address.ai_addr, address.ai_addrlen, host, sizeof host, port, sizeof port, NI_NUMERICHOST | NI_NUMERICSERV)) return "";
    // The colons of an IPv6 address would run into the port, so it gets brackets: "[::1]:80".
    return (address.ai_family == AF_INET6 ? "[" + std::string(host) + "]" : host) + ":" + port;
}

}  // namespace

// What a thread has found. The system's search can't be stopped: it may outlive the question, and the game.
struct SocketNetwork::Names {
    std::vector<std::string> Addresses;
    std::atomic<bool> Ready = false;
};

SocketNetwork::SocketNetwork() {
    Loop::Get().At(Phase::Arrivals, [this] { Poll(); });
}

SocketNetwork::~SocketNetwork() {
    for (const Connection& connection : connections) close(connection.Socket);
}

std::shared_ptr<const NameLookup> SocketNetwork::Resolve(std::string_view address) {
    Lookup lookup{std::make_shared<NameLookup>(), std::make_shared<Names>(), Clock::now()};
    MainThread::Get().BeginWork(MainThread::Kind::Outside);
    // Takes copies and a share of Found, not `this`, as the thread may outlive this object.
    std::thread([found = lookup.Found, server = Url::ServerOf(address)] {
        const AddressList list = server ? AddressesOf(*server, 0) : AddressList(nullptr, freeaddrinfo);
        for (const addrinfo* one = list.get(); one; one = one->ai_next) found->Addresses.push_back(TextOf(*one));
        // Set last: Poll reads the addresses only after seeing it, so the two threads never use
        // the list at once.
        found->Ready = true;
    }).detach();
    lookups.push_back(lookup);
    return lookup.Answer;
}

std::shared_ptr<const Ping> SocketNetwork::StartPing(std::string_view address) {
    Connection connection{std::make_shared<Ping>(), -1, Clock::now()};
    const auto server = Url::ServerOf(address);
    // With AI_NUMERICHOST no name server is asked, which could block the frame. A host that isn't
    // numeric leaves the socket at -1, and the next Poll ends the ping without a reply.
    if (const AddressList list = AddressesOf(server.value_or(Url::Server{}), AI_NUMERICHOST)) {
        connection.Socket = socket(list->ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
        connect(connection.Socket, list->ai_addr, list->ai_addrlen);
    }
    MainThread::Get().BeginWork(MainThread::Kind::Outside);
    connections.push_back(connection);
    return connection.Answer;
}

// Once a frame.
void SocketNetwork::Poll() {
    const auto end = [](auto& question) {
        if (!Answered(question)) return false;
        question.Answer->Done = true;
        MainThread::Get().EndWork(MainThread::Kind::Outside);
        return true;
    };
    std::erase_if(lookups, end);
    std::erase_if(connections, end);
}

bool SocketNetwork::Answered(const Lookup& lookup) {
    if (lookup.Found->Ready) lookup.Answer->Addresses = lookup.Found->Addresses;
    // A count of 1 means that only this lookup still holds the answer: the asker has dropped it.
    return lookup.Found->Ready || lookup.Answer.use_count() == 1 || Clock::now() - lookup.Start > 2s;
}

bool SocketNetwork::Answered(const Connection& connection) {
    const auto passed = Clock::now() - connection.Start;
    pollfd state{connection.Socket, POLLOUT, 0};
    const bool connected = connection.Socket >= 0 && poll(&state, 1, 0) > 0;
    if (!connected && connection.Socket >= 0 && connection.Answer.use_count() > 1 && passed < 5s) return false;

    sockaddr_storage peer;
    socklen_t size = sizeof peer;
    // A refused connection makes the socket ready as well, but has no peer, so it keeps -1. The
    // time is that of the frame that notices: a reply after 20 ms, seen at 33 ms, counts as 33.
    if (connected && getpeername(connection.Socket, reinterpret_cast<sockaddr*>(&peer), &size) == 0)
        connection.Answer->Milliseconds = static_cast<int>(std::chrono::duration_cast<std::chrono::milliseconds>(passed).count());
    if (connection.Socket >= 0) close(connection.Socket);
    return true;
}

}  // namespace Platform
