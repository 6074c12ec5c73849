#pragma once

// Included only by source files.

#include <nlohmann/json.hpp>
#include <stdexcept>
#include <string>

#include "platform/core/Json.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

// What the designers tune, with its pictures and other resources: a record filled from a file, where an unknown or misspelled field is an
// error. Content is read by ContentJson.
template <class Record>
Record ReadAsset(const std::string& path) {
    const auto text = Platform::Resources::Get().Load<Platform::TextAsset>(path);
    if (!text) throw std::runtime_error("There is no " + path);
    Record record;
    try {
        Platform::ReadFields(record, Platform::ParseJson(text->Text, path));
    } catch (const std::exception& fault) {
        throw std::runtime_error(path + ": " + fault.what());
    }
    return record;
}

}  // namespace Game
