#include "game/hall/authoring/TimelineAudioTimesRecorder.h"

#include "engine/framework/tasks/RoutineTask.h"
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/StoryPagingData.h"
#include "game/data/definitions/StoryPagingText.h"
#include "platform/core/Log.h"

namespace Game {

void TimelineAudioTimesRecorder::Record(int page, float time, const std::string& storyID) {
    const Engine::Language language = Engine::Localisation::Get().ActiveLanguage;
    BibleStoryData::StoryPagingData data = BibleStoryData::GetPagingData(language);
    const std::string previous = BibleStoryData::TextOf(data);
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
    const std::string current = BibleStoryData::TextOf(data);
    std::make_shared<Engine::RoutineTask<>>([=] { return CheckSavedData(language, previous, current); })->Execute();
}

Platform::Routine TimelineAudioTimesRecorder::CheckSavedData(Engine::Language language, std::string previous, std::string current) {
    co_await Platform::Seconds(0.5);
    const std::string saved = BibleStoryData::TextOf(BibleStoryData::GetPagingData(language));
    const bool kept = current == saved, changed = previous != saved;
    const auto log = [](const std::string& what) { Platform::Log::Information(what); };
    const auto compare = [&](const char* what, bool same) { log(what + std::string(same ? " : True" : " : False")); };
    log(changed ? kept ? "Saved Story Data" : "Saved incorrectly" : kept ? "No change in saved data" : "Saving Failed");
    compare("currentDataString == previousSavedDataString", current == previous);
    compare("currentDataString == newlySavedDataString", kept);
    compare("previousSavedDataString == newlySavedDataString", !changed);
}

}  // namespace Game
