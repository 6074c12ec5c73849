#pragma once

#include <string>

namespace Game::BibleStoryData {

struct StoryPagingData;
std::string TextOf(const StoryPagingData& data);  // as it stands in its file

}  // namespace Game::BibleStoryData
