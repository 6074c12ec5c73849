#pragma once

#include <string>

#include "game/data/definitions/StoryPagingData.h"

// This page of the story, counted from 0, is read until `time`, in seconds, and there the next one begins.
namespace Game::TimelineAudioTimesRecorder {

// The pages of the active language with that change.
BibleStoryData::StoryPagingData GetStoryPagingData(int page, float time, const std::string& storyID);
// Writes it into their file, and the log says whether it is there.
void Record(int page, float time, const std::string& storyID);

}  // namespace Game::TimelineAudioTimesRecorder
