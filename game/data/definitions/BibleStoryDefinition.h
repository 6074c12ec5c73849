#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/ContentItemDefinition.h"
#include "game/data/definitions/StoryPagingData.h"

namespace Game {

// A story of the Bible, to read and to hear on the timeline.
class BibleStoryDefinition : public AbstractContentItemDefinition {
public:
    BibleStoryDefinition(std::string id, const std::string& path)
        : AbstractContentItemDefinition(std::move(id), path), AudioFilename(LocalisedContentFilePath(), "AudioFileName") {}

    std::shared_ptr<const BibleStoryData::StoryData> StoryData;  // its pages in the language of the start; none when there are none
    Engine::LocalisedString AudioFilename;                       // of the narration
    std::vector<std::string> PromptContentList;                  // ids of the prompts about it

    std::string ContentType() const override { return ContentDefines::ContentType::BIBLE_STORY; }
    Engine::TaskPointer GetLoadConfigTask() override { return GetLoadAndParseConfigTask(); }
};

}  // namespace Game
