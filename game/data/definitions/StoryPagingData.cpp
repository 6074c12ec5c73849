#include "game/data/definitions/StoryPagingData.h"

#include <boost/describe/enum_to_string.hpp>

namespace Game::BibleStoryData {
namespace {

std::string NameOf(Engine::Language language) {
    return boost::describe::enum_to_string(language, "");
}

}  // namespace

std::string GetPagingDataPath(Engine::Language language) {
    return "WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_" + NameOf(language);
}

std::shared_ptr<const StoryData> StoryPagingData::GetStoryData(Engine::Language language, const std::string& storyName) const {
    for (const LanguageData& data : languageDatas)
        if (data.Language == NameOf(language))
            for (const auto& story : data.Stories)
                if (story->StoryName == storyName) return story;
    return nullptr;
}

}  // namespace Game::BibleStoryData
