#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "platform/core/Ref.h"

namespace Platform {

// Something loaded by path and shared: a texture, a sound, a template, a material. Held by std::shared_ptr.
class Resource : public Referable {
public:
    std::string Path;  // as it was asked for; empty when made by code
    // The last part of the path.
    std::string_view Name() const { return std::string_view(Path).substr(Path.find_last_of('/') + 1); }
    // What "path:name" stands for: a sprite of a picture. None unless a kind has parts.
    virtual std::shared_ptr<Resource> Part(std::string_view) { return nullptr; }
};

}  // namespace Platform
