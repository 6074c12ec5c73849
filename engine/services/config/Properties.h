#pragma once

#include <string>

#include "engine/services/config/Endpoints.h"

namespace Engine {

// Where the web service is, and which version this client has: the resource "Properties", read once at the start.
class Properties {
public:
    // Names of fields and parts of addresses that web calls share.
    struct Fields {
        static constexpr const char* Sender = "sender";
        static constexpr const char* Receiver = "receiver";
        static constexpr const char* PostID = "post_id";
        static constexpr const char* Amount = "amount";
        static constexpr const char* PaginationFromIndex = "after={0}&";
        static constexpr const char* PaginationPerPage = "per_page={0}&";
    };

    // What the resource is called, and its keys.
    static constexpr const char* BUILD_CONFIG_FILEPATH = "Properties";
    static constexpr const char* PRODUCTION_ENVIRONMENT_KEY = "production";
    static constexpr const char* STAGING_ENVIRONMENT_KEY = "staging";
    static constexpr const char* DEVELOPMENT_ENVIRONMENT_KEY = "development";
    static constexpr const char* VERSION_KEY = "Version";
    static constexpr const char* WEBSERVICES_KEY = "WebServices";
    static constexpr const char* MIXPANEL_TOKEN = "MixpanelToken";
    static constexpr const char* GA_TOKEN = "GAToken";
    static constexpr const char* API_URL = "apiUrl";
    static constexpr const char* AUDIO_FILE_PATH = "/game_audio/";

    static Properties& Get();

    std::string CurrentEnvironment = PRODUCTION_ENVIRONMENT_KEY;
    std::string Version;
    std::string WebServiceUrl;  // without a final "/"; empty: none is set up
    std::string InternetProbe;  // a public page: who reaches it has an internet
    std::string ApiAddress;
    std::string StoreUrl;  // the page where players get the newest version of the game
    std::string MixpanelToken, GAToken;
    Engine::Endpoints Endpoints;

    // Without one, nothing is offered that needs it.
    bool HasWebService() const { return !WebServiceUrl.empty(); }
    std::string WebServiceAudioLocation() const { return WebServiceUrl + AUDIO_FILE_PATH; }

    static std::string GetGlobalJson();  // the resource's text; throws when there is none
    // Throws when the resource is missing or damaged: without it there is no game.
    void ParseGlobalValues();
};

}  // namespace Engine
