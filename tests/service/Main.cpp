// A web service of one's own, to try the community on one machine: community FOLDER. ./play --service starts it.
#include <cstdio>
#include <fstream>

#include "platform/resources/Resources.h"
#include "service/CommunityService.h"

int main(int count, char** words) {
    if (count != 2) {
        std::fprintf(stderr, "%s FOLDER\n", words[0]);
        return 2;
    }
    // Where the game looks for it.
    const auto properties = nlohmann::json::parse(std::ifstream(GAME_ASSETS "/Properties.json"));
    const std::string address = properties["development"]["WebServices"];
    const int port = std::stoi(address.substr(address.rfind(':') + 1));

    const Platform::Resources resources({GAME_ASSETS});
    CommunityService service(GAME_ASSETS, words[1]);
    GameServer server;
    server.set_tcp_nodelay(true);
    service.AddTo(server);
    std::printf("The community lives at %s\n", address.c_str());
    std::fflush(stdout);
    if (server.listen("127.0.0.1", port)) return 0;
    std::fprintf(stderr, "Port %d is taken.\n", port);
    return 1;
}
