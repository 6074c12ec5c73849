#pragma once

#include "game/data/definitions/StoryPagingData.h"
#include "platform/scene/Routine.h"

// The files that hold the stories' pages, one for each language.
namespace Game::TimelineUtils {

inline const std::string BIBLE_STORY_PAGING_DATA_BASE_PATH = "WorldDefinition/BibleStoryPagingData/";
inline const std::string BIBLE_STORY_PAGING_FILENAME = "BibleStoryPagingData_";
inline const std::string BIBLE_STORY_PAGING_DATA_FILE_EXTENTION = ".json";

std::string GetPagingDataPath(Engine::Language language);
BibleStoryData::StoryPagingData GetPagingData(Engine::Language language);

// --- For the authors' tools ---

std::string TextOf(const BibleStoryData::StoryPagingData& data);  // as it stands in its file
// Writes the shipped file anew, and gives its text.
std::string SaveStoryPagingData(Engine::Language language, const BibleStoryData::StoryPagingData& data);
// Half a second later the log says whether the file holds what was to be saved. The texts are those of the file before and after the
// change.
Platform::Routine CheckSavedData(Engine::Language language, std::string previous, std::string current);

}  // namespace Game::TimelineUtils
