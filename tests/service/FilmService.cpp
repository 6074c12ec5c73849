#include "service/FilmService.h"

#include <fstream>

void FilmService::AddTo(httplib::Server& server, std::function<bool()> torn) const {
    server.Get("/films/([\\w-]+\\.webm)", [this, torn](const httplib::Request& request, httplib::Response& response) {
        std::ifstream file(folder / request.matches[1].str(), std::ios::binary);
        const std::string film(std::istreambuf_iterator<char>(file), {});
        if (film.empty()) response.status = 404;
        if (!torn()) return response.set_content(film, "video/webm");
        response.set_content_provider(film.size(), "video/webm", [film](std::size_t at, std::size_t, httplib::DataSink& sink) {
            return at == 0 && sink.write(film.data(), film.size() / 2);
        });
    });
}

nlohmann::ordered_json FilmService::List(const std::string& wanted) const {
    const auto all = nlohmann::ordered_json::parse(std::ifstream(folder / "films.json"));
    const std::string language = all["searchTerms"].contains(wanted) ? wanted : "en";
    nlohmann::ordered_json videos = nlohmann::ordered_json::array();
    for (const auto& film : all["films"]) {
        auto tags = nlohmann::ordered_json::array();
        for (const std::string tag : film["tags"]) tags.push_back(all["tags"][tag][language]);
        videos.push_back({{"id", film["file"]},
                          {"title", film["title"][language]},
                          {"description", film["description"][language]},
                          {"coverImage", "/assets/Textures/" + film["cover"].get<std::string>() + ".png"},
                          {"videoUrl", "/films/" + film["file"].get<std::string>() + ".webm"},
                          {"viewCount", film["views"]},
                          {"tags", tags}});
    }
    return {{"searchTerms", all["searchTerms"][language]}, {"videos", videos}};
}
