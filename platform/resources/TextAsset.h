#pragma once

#include <string>

#include "platform/resources/Resources.h"

namespace Platform {

// A shipped file that the game reads itself: definitions, texts.
class TextAsset : public Resource {
public:
    explicit TextAsset(std::string text) : Text(std::move(text)) {}
    const std::string Text;

    static ResourceKind Kind() {
        return {{".json", ".txt"}, [](const ResourceFile& file) { return std::make_shared<TextAsset>(file.Bytes); }, {}};
    }
};

}  // namespace Platform
