#include "game/data/definitions/ContentJson.h"

#include <algorithm>

#include "engine/services/assets/LoadAssetsTask.h"
#include "platform/resources/TextAsset.h"

using Platform::JsonNode;

namespace Game {

JsonNode ContentJson::Parse(const Engine::Asset& asset) {
    const auto text = std::dynamic_pointer_cast<Platform::TextAsset>(asset.LoadedObj());
    if (!text) throw std::runtime_error(asset.StringID() + " is no text");
    try {
        return JsonNode::Parse(text->Text);
    } catch (const std::exception& fault) {
        throw std::runtime_error(asset.StringID() + ": " + fault.what());
    }
}

std::shared_ptr<Engine::TaskChain> ContentJson::LoadTask(const Engine::AssetID& id, std::function<void(const JsonNode&)> parse) {
    const auto loaded = std::make_shared<Engine::AssetPointer>();
    const auto load = std::make_shared<Engine::LoadAssetTask>(id, false);
    load->OnResult += [loaded](const Engine::AssetPointer& asset) { *loaded = asset; };
    auto chain = std::make_shared<Engine::TaskChain>();
    chain->TaskName = id.StringID;
    chain->Add(load);
    chain->AddFunctionCallTask([loaded, parse, id] {
        const JsonNode content = Parse(**loaded);
        try {
            parse(content);
        } catch (const std::exception& fault) {
            throw std::runtime_error(id.StringID + ": " + fault.what());
        }
    });
    return chain;
}

bool ContentJson::Flag(const JsonNode& node) {
    std::string text = node.Text();
    std::transform(text.begin(), text.end(), text.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return !text.empty() && text != "false";
}

std::vector<std::string> ContentJson::Texts(const JsonNode& array) {
    std::vector<std::string> texts;
    for (const JsonNode& item : array.Items()) texts.push_back(item.Text());
    return texts;
}

}  // namespace Game
