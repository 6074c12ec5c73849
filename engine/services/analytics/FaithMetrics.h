#pragma once

#include <string>

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Codes of what children engage with.
namespace FaithMetricDefines {
inline const std::string FACTUAL_QUIZ_STARTED = "FACTQUIZ";
inline const std::string FACTUAL_QUIZ_QUESTION_X_ANSWERED = "FACTQUIZ_Q";  // and the question's number
inline const std::string FACTUAL_QUIZ_COMPLETE = "FACTQUIZCOMPLETE";
inline const std::string FACTUAL_QUIZ_QUIT = "FACTQUIZQUIT";
inline const std::string PROFILE_QUIZ_STARTED = "PROFILE";
inline const std::string PROFILE_QUIZ_QUESTION_X_ANSWERED = "PROFILE_Q";  // and the question's number
inline const std::string PROFILE_QUIZ_COMPLETE = "PROFILECOMPLETE";
inline const std::string PROFILE_QUIZ_QUIT = "PROFILEQUIT";
inline const std::string SPIRE_ENTER = "SPIRE";
inline const std::string MUSEUM_ENTER = "MUS";
inline const std::string HARBOUR_ENTER = "HAR";
inline const std::string GUILD_ENTER = "GUILD";
inline const std::string QUEST_ACCEPTED = "NPC";
inline const std::string VUV_STARTED = "VUV";
inline const std::string VUV_COMPLETE = "BPMCOMPLETE";
inline const std::string VUV_QUIT = "BPMQUIT";
inline const std::string DAILY_QUESTION_DISPLAYED = "DAILY";
inline const std::string DAILY_QUESTION_X = "DAILY_Q";
inline const std::string TIMELINE_PASSAGE_SELECTED = "TL";
inline const std::string TIMELINE_AUDIO_SELECTED = "TLA";
inline const std::string TIMELINE_PROMPT_SELECTED = "TLP";
inline const std::string DONATED_TO_POST = "HUBDONATE";
inline const std::string VIDEO_PLAYBACK_STARTED = "VIDEO";

// Of entering a district; empty for one that has none.
std::string DistrictEvent(const std::string& districtId);
}  // namespace FaithMetricDefines

// Tells the web service, and forgets about it: nothing waits for an answer.
class RezodAvorivoService {
public:
    static constexpr const char* ACTION_STARTED = "START";
    static constexpr const char* ACTION_ENDED = "END";
    void TrackEvent(const std::string& eventId, const std::string& eventParameter = {}) const;
};

class LogFaithMetricEventTask : public AbstractTask<Data> {
public:
    explicit LogFaithMetricEventTask(std::string eventID, std::string eventParameter = {})
        : eventID(std::move(eventID)), eventParameter(std::move(eventParameter)) {}

protected:
    void RunTask() override;

private:
    std::string eventID, eventParameter;
};

// Puts a finished activity on the parents' page, with the player's next calls to the service.
class SendParentDashboardEventTask : public AbstractTask<Data> {
public:
    SendParentDashboardEventTask(std::string activityType, std::string activityTitle);

protected:
    void RunTask() override;

private:
    std::string activityType, activityTitle;
};

}  // namespace Engine
