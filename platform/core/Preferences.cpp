/*
 * Holds the numbers in memory and mirrors them in a JSON file: the constructor reads it once, Get
 * answers from the map alone, and Set rewrites the whole file on each call.
 */
#include "platform/core/Preferences.h"

#include <filesystem>

#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/JsonNode.h"

namespace Platform {
namespace {

std::filesystem::path File() {
    return Files::Get().DataFolder / "Preferences.json";
}

}  // namespace

Preferences::Preferences() {
    if (!std::filesystem::exists(File())) return;
    Guard("the preferences", [this] {  // a damaged file costs no more than its numbers
        for (const auto& [name, value] : JsonNode::Parse(Files::ReadText(File())).Members()) values[name] = value.Int();
    });
}

int Preferences::Get(const std::string& name, int otherwise) const {
    const auto found = values.find(name);
    return found == values.end() ? otherwise : found->second;
}

// The map changes before the file is written, so Get gives the new number even if the write
// throws.
void Preferences::Set(const std::string& name, int value) {
    values[name] = value;
    JsonNode all = JsonNode::Object();
    for (const auto& [key, number] : values) all.Set(key, number);
    Files::WriteText(File(), all.ToText());
}

}  // namespace Platform
