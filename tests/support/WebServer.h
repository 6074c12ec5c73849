#pragma once

#include <httplib.h>
#undef FAR  // of zlib: a name of ours

#include <atomic>
#include <filesystem>
#include <memory>
#include <string>
#include <thread>

// A certificate made on the spot, signed by itself. Whoever trusts it has its file.
class Certificate {
public:
    explicit Certificate(const std::string& address);  // the name or IP address that it speaks for
    void Save(const std::filesystem::path& file) const;

    std::shared_ptr<EVP_PKEY> Key;
    std::shared_ptr<X509> Paper;
};

// A real web server of this machine. Set up Routes before the first request; they run on the server's threads.
class WebServer {
public:
    explicit WebServer(int port = 0);  // 0: any free one
    explicit WebServer(const Certificate& certificate);
    ~WebServer();

    httplib::Server& Routes() { return *server; }
    // For a route that takes its time: waits while the server is Silent. At its end it never is.
    void WaitToAnswer() const;
    std::atomic<bool> Silent = false;

    std::string Address() const { return scheme + "127.0.0.1:" + std::to_string(port); }  // without a final "/"

private:
    void Start();

    std::unique_ptr<httplib::Server> server;
    std::string scheme;
    int port;
    std::thread thread;
};

// A server that reads a request, sends these bytes and hangs up, whatever was asked.
class RudeServer {
public:
    explicit RudeServer(std::string answer);
    ~RudeServer();
    std::string Address() const { return "http://127.0.0.1:" + std::to_string(port); }

private:
    void Serve() const;

    std::string answer;
    int listener, port;
    std::thread thread;
};
