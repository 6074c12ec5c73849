#include "game/hall/authoring/TimelineAudioTimesRecorder.h"

#include "engine/framework/tasks/RoutineTask.h"
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/TimelineUtils.h"

using Engine::Localisation;

namespace Game {

BibleStoryData::StoryPagingData TimelineAudioTimesRecorder::GetStoryPagingData(int page, float time, const std::string& storyID) {
    BibleStoryData::StoryPagingData data = TimelineUtils::GetPagingData(Localisation::Get().ActiveLanguage);
    for (BibleStoryData::LanguageData& one : data.languageDatas)
        for (const auto& story : one.Stories) {
            if (story->StoryName != storyID) continue;
            int index = 0;
            for (BibleStoryData::SectionData& section : story->Sections)
                for (BibleStoryData::PageData& part : section.Pages) {
                    if (index == page) part.AudioEndTime = time;
                    if (index == page + 1) part.AudioStartTime = time;
                    ++index;
                }
        }
    return data;
}

void TimelineAudioTimesRecorder::Record(int page, float time, const std::string& storyID) {
    const Engine::Language language = Localisation::Get().ActiveLanguage;
    const std::string previous = TimelineUtils::TextOf(TimelineUtils::GetPagingData(language));
    const std::string current = TimelineUtils::SaveStoryPagingData(language, GetStoryPagingData(page, time, storyID));
    std::make_shared<Engine::RoutineTask<>>([=] { return TimelineUtils::CheckSavedData(language, previous, current); })->Execute();
}

}  // namespace Game
