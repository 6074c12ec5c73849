#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentItemDefinition.h"

namespace Game {

// Stands for a film. Nobody owns films: they are there for everyone, and the web service knows which.
class VideoDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;
    std::string ContentType() const override { return ContentDefines::ContentType::VIDEO; }
};

}  // namespace Game
