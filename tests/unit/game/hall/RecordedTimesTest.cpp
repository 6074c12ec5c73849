/*
 * Records a new audio time in a story's paging data and reads it back from there. The test writes
 * a small data file, starts the game on it and records the same time twice, telling the two
 * outcomes apart by the log. The file has to be written before the start, and the language set
 * before the recorder is called.
 */
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/TimelineUtils.h"
#include "game/hall/authoring/TimelineAudioTimesRecorder.h"
#include "support/TinyGame.h"

using namespace Game;

namespace {

struct EmptyState : Engine::AbstractGameState {
    using AbstractGameState::AbstractGameState;
};

}  // namespace

TEST_F(TinyGame, ARecordedTimeEndsAPageAndBeginsTheNext) {
    // Two sections with one page each, which meet at second 5: the end of the first is the
    // beginning of the second.
    Write("WorldDefinition/BibleStoryPagingData/BibleStoryPagingData_Welsh.json",
          R"({"languageDatas": [{"Language": "Welsh", "Stories": [{"StoryName": "lake", "Sections": [
              {"SectionName": "lake_section_0", "Pages": [{"PageText": "One", "AudioStartTime": 0, "AudioEndTime": 5}]},
              {"SectionName": "lake_section_1", "Pages": [{"PageText": "Two", "AudioStartTime": 5, "AudioEndTime": 9}]}]}]}]})");
    Start<EmptyState>();
    Engine::Localisation::Get().SetLanguage(Engine::Language::Welsh);
    std::vector<std::string> log;
    const Platform::Log::Capture capture([&](Platform::Log::Level, std::string_view line) { log.emplace_back(line); });
    for (const char* told : {"Saved Story Data", "No change in saved data"}) {
        // Without this the lines of the first round would still be there in the second. That one
        // finds 6.2 already stored and has nothing to save.
        log.clear();
        TimelineAudioTimesRecorder::Record(0, 6.2f, "lake");
        Frames(40);
        EXPECT_NE(std::ranges::find(log, told), log.end()) << told;
    }
    const auto story = TimelineUtils::GetPagingData(Engine::Language::Welsh).GetStoryData(Engine::Language::Welsh, "lake");
    // One recorded time moves both sides of the border from 5 to 6.2, even across two sections.
    // The end at 9 stays.
    EXPECT_EQ(story->Sections[0].Pages[0].AudioEndTime, 6.2f);
    EXPECT_EQ(story->Sections[1].Pages[0].AudioStartTime, 6.2f);
    EXPECT_EQ(story->Sections[1].Pages[0].AudioEndTime, 9);
}
