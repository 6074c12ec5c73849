/*
 * Answers calls for films, readings and assets from the files that come with the game. Answer
 * compares the path with the configured addresses one after another and builds a film list, reads
 * a file or returns an empty object. The addresses that ListFilms writes for covers lead back into
 * Answer.
 */
#include "engine/services/web/ShippedMedia.h"

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/localisation/LocalisationUtils.h"
#include "platform/core/JsonNode.h"
#include "platform/resources/Resources.h"

using Platform::JsonNode;
using Platform::Resources;

namespace Engine::ShippedMedia {
namespace {

constexpr const char* FILMS = "Films/";
constexpr const char* ASSETS = "/assets/";  // before the path of any file that the game ships

const JsonNode& In(const std::string& language, const JsonNode& texts) {
    // A language that lacks the text falls back to English.
    return texts[language] ? texts[language] : texts["en"];
}

}  // namespace

std::optional<std::string> Answer(const std::string& url) {
    const std::string path = url.substr(0, url.find('?'));
    // Gives what follows the folder, or an empty string when the path lies elsewhere.
    const auto after = [&path](const std::string& folder) { return path.starts_with(folder) ? path.substr(folder.size()) : ""; };
    std::string videos = LocalisationUtils::FormatVideoURL(Properties::Get().Endpoints.Videos);
    videos.erase(videos.find('?'));
    // The address itself asks for the list; what lies below it, tested next, reports a single
    // film.
    if (path == videos)
        return ListFilms(LocalisationHelpers::GetServerLanguageCode(), Resources::Get().FindFile("Films/films.json").parent_path() / "");
    if (!after(videos + "/").empty()) return "{}";  // a film that begins is only counted
    if (const std::string name = after(Properties::Get().WebServiceAudioLocation()); !name.empty())
        return Reading(name.substr(0, name.find('.')));
    return Resources::Get().ReadBytes(after(ASSETS));
}

std::string ListFilms(const std::string& language, const std::string& folder) {
    // Without the file the list is empty but still valid JSON.
    const JsonNode all = JsonNode::Parse(Resources::Get().ReadBytes("Films/films.json").value_or("{}"));
    JsonNode videos = JsonNode::Array();
    for (const JsonNode& film : all["films"].Items()) {
        JsonNode tags = JsonNode::Array();
        // A film names its tags by key; their texts stand once, in the table they share.
        for (const JsonNode& tag : film["tags"].Items()) tags.Add(In(language, all["tags"][tag.Text()]));
        const std::string& id = film["id"].Text();
        // For the id "a" the cover is "/assets/Films/a.jpg", which Answer reads as "Films/a.jpg".
        videos.Add(JsonNode::Object({{"id", id},
                                     {"title", In(language, film["title"])},
                                     {"description", In(language, film["description"])},
                                     {"coverImage", std::string(ASSETS) + FILMS + id + ".jpg"},
                                     {"videoUrl", folder + id + ".mkv"},
                                     {"tags", tags}}));
    }
    return JsonNode::Object({{"searchTerms", In(language, all["searchTerms"])}, {"videos", videos}}).ToText();
}

std::optional<std::string> Reading(const std::string& name) {
    return Resources::Get().ReadBytes("Audio/Readings/" + name + ".ogg");
}

}  // namespace Engine::ShippedMedia
