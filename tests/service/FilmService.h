#pragma once

#include <httplib.h>
#undef FAR  // of zlib: a name of ours

#include <filesystem>
#include <functional>

// Films that are watched while they come.
class FilmService {
public:
    explicit FilmService(std::filesystem::path folder) : folder(std::move(folder)) {}

    // GET /films/FILE. While `torn` says so, they break off in the middle.
    void AddTo(httplib::Server& server, std::function<bool()> torn) const;

private:
    std::filesystem::path folder;
};

// A web server that also answers addresses with a second question mark: the list of films has one, and the library refuses it.
class GameServer : public httplib::Server {
private:
    bool process_and_close_socket(socket_t socket) override;
};
