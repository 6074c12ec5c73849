#include "engine/services/analytics/FaithMetrics.h"

#include <algorithm>
#include <array>
#include <map>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebServiceTask.h"

using Platform::JsonNode;

namespace Engine {
namespace {

struct EventAction {
    const char* Code;
    const char* Action;
};
constexpr const char* START = RezodAvorivoService::ACTION_STARTED;
constexpr const char* END = RezodAvorivoService::ACTION_ENDED;
constexpr std::array EVENT_ACTIONS = {EventAction{"VUV", START},        EventAction{"FACTQUIZ", START},
                                      EventAction{"TL", START},         EventAction{"SPIRE", START},
                                      EventAction{"GUILD", START},      EventAction{"MUS", START},
                                      EventAction{"HAR", START},        EventAction{"NPC", START},
                                      EventAction{"PROFILE", START},    EventAction{"VIDEO", START},
                                      EventAction{"HUBDONATE", START},  EventAction{"BPMCOMPLETE", END},
                                      EventAction{"BPMQUIT", END},      EventAction{"FACTQUIZCOMPLETE", END},
                                      EventAction{"FACTQUIZQUIT", END}, EventAction{"PROFILECOMPLETE", END},
                                      EventAction{"PROFILEQUIT", END}};

}  // namespace

std::string FaithMetricDefines::DistrictEvent(const std::string& districtId) {
    static const std::map<std::string, std::string> EVENTS = {
        {"TheSpire", SPIRE_ENTER}, {"TheGuild", GUILD_ENTER}, {"TheHarbour", HARBOUR_ENTER}, {"TheMuseum", MUSEUM_ENTER}};
    const auto found = EVENTS.find(districtId);
    return found == EVENTS.end() ? "" : found->second;
}

void RezodAvorivoService::TrackEvent(const std::string& eventId, const std::string& eventParameter) const {
    if (eventId.empty()) return;  // a district without a code was entered
    JsonNode body = JsonNode::Object({{"code", eventId}, {"parameter", eventParameter}});
    for (const EventAction& event : EVENT_ACTIONS)
        if (eventId == event.Code) body.Set("event_action", event.Action);
    std::make_shared<WebServiceTask<Data>>(Properties::Get().Endpoints.RezodAvorivo, HttpVerb::Post, true, std::move(body))->Execute();
}

void LogFaithMetricEventTask::RunTask() {
    GameManager().RezodAvorivo.TrackEvent(eventID, eventParameter);
    NotifyResult();
}

SendParentDashboardEventTask::SendParentDashboardEventTask(std::string type, std::string activityTitle)
    : activityType(std::move(type)), activityTitle(std::move(activityTitle)) {
    std::transform(activityType.begin(), activityType.end(), activityType.begin(),
                   [](unsigned char letter) { return std::tolower(letter); });
}

void SendParentDashboardEventTask::RunTask() {
    const auto transaction = std::make_shared<WebServiceTransaction>(Properties::Get().Endpoints.ParentDashBoardEvents);
    transaction->JsonData = JsonNode::Object({{"activity", JsonNode::Object({{"title", activityTitle}, {"type", activityType}})}});
    GameManager().WebServiceTransactionProcessor->ProcessTransaction(transaction);
    NotifyResult();
}

}  // namespace Engine
