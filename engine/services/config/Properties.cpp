#include "engine/services/config/Properties.h"

#include <stdexcept>

#include "platform/core/JsonNode.h"
#include "platform/resources/Resources.h"

namespace Engine {

Properties& Properties::Get() {
    static Properties properties;
    return properties;
}

void Properties::ParseGlobalValues() {
    const auto text = Platform::Resources::Get().ReadBytes("Properties.json");
    if (!text) throw std::runtime_error("The resource \"Properties\" is missing.");
    const Platform::JsonNode root = Platform::JsonNode::Parse(*text);
    const Platform::JsonNode environment = root[CurrentEnvironment];
    Version = root["Version"].Text();
    WebServiceUrl = environment["WebServices"].Text();
    InternetProbe = environment["InternetProbe"].Text();
    MixpanelToken = environment["MixpanelToken"].Text();
    GAToken = environment["GAToken"].Text();
    ApiAddress = root["apiUrl"].Text();
    StoreUrl = root["StoreUrl"].Text();
    Endpoints = {};
    Endpoints.FromJson(root["endpoints"]);
}

}  // namespace Engine
