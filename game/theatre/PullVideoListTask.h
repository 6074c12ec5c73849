/*
 * Fetches the list of films from the web service and turns the JSON answer into descriptors. The
 * start index and the page size go into the address when the task is made; the answer is read by
 * way of the key tables and handed on through NotifyResult.
 */
#pragma once

#include "engine/services/persistence/BasePersistable.h"
#include "engine/services/web/WebServiceTask.h"

namespace Game::Theatre {

// A film as the web service describes it. The addresses are paths there.
class VideoDescriptor : public Engine::BasePersistable {
public:
    std::string Id, Title, Description, CoverImageUrl, VideoUrl;
    int ViewCount = 0;
    std::vector<std::string> Tags;

    // MARKS ties each member to its JSON key, and the two may differ: CoverImageUrl is read from
    // coverImage. A new field needs an entry in both lists.
    PERSISTED(VideoDescriptor, BasePersistable, Id, Title, Description, CoverImageUrl, VideoUrl, ViewCount, Tags)
    static constexpr Engine::Persisted MARKS[] = {{"Id", "id"},
                                                  {"Title", "title"},
                                                  {"Description", "description"},
                                                  {"CoverImageUrl", "coverImage"},
                                                  {"VideoUrl", "videoUrl"},
                                                  {"ViewCount", "viewCount"},
                                                  {"Tags", "tags"}};
};
using VideoPointer = std::shared_ptr<VideoDescriptor>;

class VideoResponse : public Engine::BasePersistable {
public:
    std::vector<std::string> SearchTerms;
    std::vector<VideoPointer> Videos;

    PERSISTED(VideoResponse, BasePersistable, SearchTerms, Videos)
    static constexpr Engine::Persisted MARKS[] = {{"SearchTerms", "searchTerms"}, {"Videos", "videos"}};
};

// Asks for all films. What is no list of films reads as an empty one.
class PullVideoListTask : public Engine::WebServiceTask<std::shared_ptr<VideoResponse>> {
public:
    // Films asked for at once, counted from fromIndex.
    static constexpr int VIDEO_AMOUNT_PER_PAGE = 512;

    // The address is fixed here, so another start index needs another task.
    explicit PullVideoListTask(int fromIndex) : WebServiceTask(GetUrl(fromIndex)) {}
    static std::string GetUrl(int fromIndex);

protected:
    // Listeners get a response object even if the answer was no JSON object; its lists are then
    // empty.
    void HandleResult(const Engine::HttpAnswer& response) override;
};

}  // namespace Game::Theatre
