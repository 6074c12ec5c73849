#pragma once

#include <string>

#include "engine/services/localisation/Language.h"
#include "platform/scene/Routine.h"

namespace Game::TimelineAudioTimesRecorder {

// Writes into the pages of the active language that this page of the story, counted from 0, is read until `time`, in seconds, and that the
// next one begins there. The log then says whether the file holds it.
void Record(int page, float time, const std::string& storyID);

// Half a second later. The texts are those of the file before the change, and of what was to be saved.
Platform::Routine CheckSavedData(Engine::Language language, std::string previous, std::string current);

}  // namespace Game::TimelineAudioTimesRecorder
