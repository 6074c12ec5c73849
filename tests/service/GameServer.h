#pragma once

#include <httplib.h>

#undef FAR  // zlib brings it along

// A web server that also answers addresses with a second question mark: the list of films has one, and the library refuses it.
class GameServer : public httplib::Server {
private:
    bool process_and_close_socket(socket_t socket) override;
};
