#include "game/data/definitions/SmallDefinitions.h"

#include "platform/core/Random.h"

namespace Game {

void LoadingFactoids::Parse(const Platform::JsonNode& list) {
    prefix = list["prefix"].Text();
    group = list["localisationFilePath"].Text();
    count = list["count"].Int();
    IsLoaded = true;
}

LoadingHintDefinition LoadingFactoids::GetRandomHintDefinition() const {
    return {prefix + std::to_string(Platform::Random::Get().Index(count) + 1), group};
}

}  // namespace Game
