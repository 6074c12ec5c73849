#pragma once

#include <optional>
#include <string>

// The films and the stories read aloud that the game brings along. Where no web service is set up, the calls for them are answered from
// here.
namespace Engine::ShippedMedia {

// To a call below an empty web service's address; none: only a service can answer it.
std::optional<std::string> Answer(const std::string& url);

// All films as the service lists them. `language` is "en", "cy" …, and `folder` the address below which their files are found.
std::string ListFilms(const std::string& language, const std::string& folder);
std::optional<std::string> Reading(const std::string& name);  // such as "English/jesus_is_alive_main_text"

}  // namespace Engine::ShippedMedia
