#include "game/theatre/PullVideoListTask.h"

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationUtils.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/FormatText.h"

namespace Game::Theatre {

PERSISTED_RECORD(VideoDescriptor)
PERSISTED_RECORD(VideoResponse)

// The language follows a question mark of its own: the service knows it so.
std::string PullVideoListTask::GetUrl(int fromIndex) {
    using Fields = Engine::Properties::Fields;
    return Engine::LocalisationUtils::FormatVideoURL(Engine::Properties::Get().Endpoints.Videos + "?" +
                                                     Platform::FormatText(Fields::PaginationFromIndex, {fromIndex}) +
                                                     Platform::FormatText(Fields::PaginationPerPage, {VIDEO_AMOUNT_PER_PAGE}));
}

void PullVideoListTask::HandleResult(const Engine::HttpAnswer& response) {
    const auto videos = std::make_shared<VideoResponse>();
    const Engine::BasePersistable::Lenience lenience;  // a film that makes no sense doesn't cost the others
    const Platform::JsonNode answer = Engine::JsonOrNone(response);
    if (answer.IsObject()) videos->FromJson(answer);
    NotifyResult(call.Url, videos);
}

}  // namespace Game::Theatre
