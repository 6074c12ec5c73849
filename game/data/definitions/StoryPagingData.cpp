/*
 * Stores stories under the name of their language and finds them again by language and story name.
 * Languages are compared as text, because that is how the records hold them.
 */
#include "game/data/definitions/StoryPagingData.h"

#include <boost/describe/enum_to_string.hpp>

namespace Game::BibleStoryData {

static std::string NameOf(Engine::Language language) {
    return boost::describe::enum_to_string(language, "");
}

void StoryPagingData::AddStoryData(Engine::Language language, std::shared_ptr<StoryData> story) {
    // Searched from the back, so if a language has two entries the last one takes the story.
    auto entry = std::find_if(languageDatas.rbegin(), languageDatas.rend(),
                              [&](const LanguageData& data) { return data.Language == NameOf(language); });
    LanguageData& data = entry == languageDatas.rend() ? languageDatas.emplace_back(LanguageData{NameOf(language), {}}) : *entry;
    data.Stories.push_back(std::move(story));
}

std::shared_ptr<const StoryData> StoryPagingData::GetStoryData(Engine::Language language, const std::string& storyName) const {
    // Goes on through later entries of the same language; of two stories with one name, the first
    // is given.
    for (const LanguageData& data : languageDatas)
        if (data.Language == NameOf(language))
            for (const auto& story : data.Stories)
                if (story->StoryName == storyName) return story;
    return nullptr;
}

}  // namespace Game::BibleStoryData
