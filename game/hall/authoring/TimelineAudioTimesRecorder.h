#pragma once

#include <string>

namespace Game::TimelineAudioTimesRecorder {

// Writes into the pages of the active language that this page of the story, counted from 0, is read until `time`, in seconds, and that the
// next one begins there.
void Record(int page, float time, const std::string& storyID);

}  // namespace Game::TimelineAudioTimesRecorder
