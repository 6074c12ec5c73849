#include "game/hall/authoring/TimelineAudioTimesRecorder.h"

#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/StoryPagingData.h"

namespace Game {

void TimelineAudioTimesRecorder::Record(int page, float time, const std::string& storyID) {
    const Engine::Language language = Engine::Localisation::Get().ActiveLanguage;
    BibleStoryData::StoryPagingData data = BibleStoryData::GetPagingData(language);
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
    BibleStoryData::SaveStoryPagingData(language, data);
}

}  // namespace Game
