/*
 * Reads the resource "Properties" into one shared object. Values at the top level hold for every
 * environment, those in the block named by CurrentEnvironment just for that one.
 */
#include "engine/services/config/Properties.h"

#include <stdexcept>

#include "engine/services/config/ConfigFile.h"
#include "platform/resources/Resources.h"

namespace Engine {

Properties& Properties::Get() {
    static Properties properties;
    return properties;
}

std::string Properties::GetGlobalJson() {
    const auto text = Platform::Resources::Get().ReadBytes(std::string(BUILD_CONFIG_FILEPATH) + ".json");
    if (!text) throw std::runtime_error("The resource \"Properties\" is missing.");
    return *text;
}

void Properties::ParseGlobalValues() {
    const Platform::JsonNode root = ParseConfig(BUILD_CONFIG_FILEPATH, GetGlobalJson());
    // Whoever wants a block other than "production" must set CurrentEnvironment before this call.
    const Platform::JsonNode environment = root[CurrentEnvironment];
    Version = root[VERSION_KEY].Text();
    WebServiceUrl = environment[WEBSERVICES_KEY].Text();
    InternetProbe = environment["InternetProbe"].Text();
    MixpanelToken = environment[MIXPANEL_TOKEN].Text();
    GAToken = environment[GA_TOKEN].Text();
    ApiAddress = root[API_URL].Text();
    StoreUrl = root["StoreUrl"].Text();
    // Emptied first, so that a second parse keeps no path of the first. ApiAddress must be filled
    // by now, as the endpoints read it back through Get().
    Endpoints = {};
    Endpoints.FromJson(root["endpoints"]);
}

}  // namespace Engine
