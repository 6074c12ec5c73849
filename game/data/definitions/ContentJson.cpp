#include "game/data/definitions/ContentJson.h"

#include <algorithm>
#include <set>

#include "engine/services/assets/LoadAssetsTask.h"
#include "platform/core/Log.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"

using Platform::JsonNode;

namespace Game {

bool ContentJson::IsText(const Engine::Asset& asset) {
    return std::dynamic_pointer_cast<Platform::TextAsset>(asset.LoadedObj()) != nullptr;
}

JsonNode ContentJson::Parse(const Engine::Asset& asset) {
    const auto text = std::dynamic_pointer_cast<Platform::TextAsset>(asset.LoadedObj());
    if (!text) throw std::runtime_error(asset.StringID() + " is no text");
    JsonNode content;
    At(asset.StringID(), [&] { content = JsonNode::Parse(text->Text); });
    return content;
}

std::string ContentJson::LoadText(const std::string& path) {
    const auto text = Platform::Resources::Get().Load<Platform::TextAsset>(path);
    if (!text) throw std::runtime_error("there is no such text");
    return text->Text;
}

std::shared_ptr<Engine::TaskChain> ContentJson::LoadTask(const Engine::AssetID& id, std::function<void(const JsonNode&)> parse) {
    const auto loaded = std::make_shared<Engine::AssetPointer>();
    const auto load = std::make_shared<Engine::LoadAssetTask>(id, false);
    load->OnResult += [loaded](const Engine::AssetPointer& asset) { *loaded = asset; };
    auto chain = std::make_shared<Engine::TaskChain>(nullptr);
    chain->TaskName = id.StringID;
    chain->Add(load);
    chain->AddFunctionCallTask([loaded, parse, id] {
        const JsonNode content = Parse(**loaded);
        At(id.StringID, [&] { parse(content); });
    });
    return chain;
}

void ContentJson::Reader::Complain(const std::string& fault, bool isError) {
    static std::set<std::string> told;  // a file may lack the same key a thousand times
    if (isError) throw std::runtime_error(fault);
    if (told.insert(fault).second) Platform::Log::Warning("In a content file: " + fault);
}

void ContentJson::Reader::Fill(std::string& out, const JsonNode& node) {
    if (node.IsArray() || node.IsObject()) Complain("expected a text", IsStrict);
    out = node.Text();
}

void ContentJson::Reader::Fill(bool& out, const JsonNode& node) {
    std::string text;
    Fill(text, node);
    std::transform(text.begin(), text.end(), text.begin(), [](unsigned char letter) { return std::tolower(letter); });
    out = !text.empty() && text != "false";
}

void ContentJson::Reader::Fill(Platform::Curve& out, const JsonNode& node) {
    std::vector<std::array<float, 2>> pairs;
    Fill(pairs, node);
    std::vector<Platform::Curve::Key> keys;
    for (const auto& [time, value] : pairs) keys.push_back({time, value});
    out = Platform::Curve(std::move(keys));
}

}  // namespace Game
