/*
 * Serves films from a folder over HTTP and runs the server's connections over a socket stream of
 * its own. That stream mends the request's first line while the library reads it, so routes see an
 * ordinary query. Each connection carries one request and is then closed.
 */
#include "service/FilmService.h"

#include <poll.h>

#include <fstream>
#include <utility>

void FilmService::AddTo(httplib::Server& server, std::function<bool()> torn) const {
    // The route keeps `this`, so the FilmService must outlive the server's use of it.
    server.Get("/films/([\\w-]+\\.\\w+)", [this, torn](const httplib::Request& request, httplib::Response& response) {
        std::ifstream file(folder / request.matches[1].str(), std::ios::binary);
        const std::string film(std::istreambuf_iterator<char>(file), {});
        if (film.empty()) response.status = 404;
        if (!torn()) return response.set_content(film, "video/webm");
        // The header promises the full size, but only half is sent: of 1000 bytes, 500 go out at
        // offset 0, and the next call, at 500, returns false and ends the transfer. The film is
        // captured by copy because this runs after the handler has returned.
        response.set_content_provider(film.size(), "video/webm", [film](std::size_t at, std::size_t, httplib::DataSink& sink) {
            return at == 0 && sink.write(film.data(), film.size() / 2);
        });
    });
}

// --- The server ---

namespace {

bool Ready(socket_t socket, short what, int milliseconds) {
    pollfd one{socket, what, 0};
    // A timeout (0) and an error (-1) both count as not ready.
    return poll(&one, 1, milliseconds) > 0;
}

// Of one request. In its first line every question mark but the first one reads as "&".
class Connection : public httplib::Stream {
public:
    explicit Connection(socket_t line) : line(line) {}

    bool is_readable() const override { return Ready(line, POLLIN, PATIENCE); }
    bool is_writable() const override { return Ready(line, POLLOUT, PATIENCE); }
    ssize_t read(char* bytes, std::size_t size) override {
        const ssize_t count = is_readable() ? recv(line, bytes, size, 0) : -1;
        for (ssize_t i = 0; i < count && inAddress; ++i) {
            inAddress = bytes[i] != '\n';
            // "/a?b=1?c=2" becomes "/a?b=1&c=2". Both flags are fields because the line may arrive
            // over several reads.
            if (bytes[i] == '?' && std::exchange(asked, true)) bytes[i] = '&';
        }
        return count;
    }
    // Without MSG_NOSIGNAL, writing to a peer that has hung up would raise SIGPIPE, which by
    // default ends the process.
    ssize_t write(const char* bytes, std::size_t size) override { return is_writable() ? send(line, bytes, size, MSG_NOSIGNAL) : -1; }
    void get_remote_ip_and_port(std::string& ip, int& port) const override { ip = "127.0.0.1", port = 0; }
    void get_local_ip_and_port(std::string& ip, int& port) const override { ip = "127.0.0.1", port = 0; }
    socket_t socket() const override { return line; }

private:
    static constexpr int PATIENCE = 5000;  // milliseconds

    socket_t line;
    bool inAddress = true, asked = false;
};

}  // namespace

bool GameServer::process_and_close_socket(socket_t socket) {
    constexpr bool LAST_REQUEST = true;
    Connection request(socket);
    bool closed = false;
    const bool answered = process_request(request, LAST_REQUEST, closed, {});
    shutdown(socket, SHUT_RDWR);
    close(socket);
    return answered;
}
