// A web service of one's own, to try the community on one machine: service PORT FOLDER. ./play --service starts it.
#include <cstdio>
#include <cstdlib>

#include "service/CommunityService.h"

int main(int count, char** words) {
    if (count != 3) {
        std::fprintf(stderr, "%s PORT FOLDER\n", words[0]);
        return 2;
    }
    CommunityService service(GAME_ASSETS, words[2]);
    httplib::Server server;
    service.AddTo(server);
    const int port = std::atoi(words[1]);
    std::printf("The community lives at http://127.0.0.1:%d\n", port);
    std::fflush(stdout);
    if (server.listen("127.0.0.1", port)) return 0;
    std::fprintf(stderr, "Port %d is taken.\n", port);
    return 1;
}
