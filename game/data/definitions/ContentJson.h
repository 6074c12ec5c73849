#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/framework/tasks/TaskChain.h"
#include "engine/services/assets/Asset.h"
#include "platform/core/JsonNode.h"

// Reads content files. They may leave out what they don't need: a missing text is empty, a missing number 0, a missing flag false.
namespace Game::ContentJson {

// The content of a loaded text resource. Faults name its path.
Platform::JsonNode Parse(const Engine::Asset& asset);

// Loads a resource, then hands its content over.
std::shared_ptr<Engine::TaskChain> LoadTask(const Engine::AssetID& id, std::function<void(const Platform::JsonNode&)> parse);

// Any text but "false" is true.
bool Flag(const Platform::JsonNode& node);
std::vector<std::string> Texts(const Platform::JsonNode& array);

}  // namespace Game::ContentJson
