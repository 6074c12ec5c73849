// The game: ./play starts it.
#include <boost/algorithm/string/join.hpp>
#include <boost/describe/enum_from_string.hpp>
#include <cstdlib>
#include <set>

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/Localisation.h"
#include "game/developer/LevelTrial.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/app/Application.h"

namespace {

// Where this system's users keep what programs remember.
std::filesystem::path PlayersData() {
    // An unset variable gives an empty path, because a path must not be built from the null that
    // getenv returns.
    const auto folder = [](const char* variable) { return std::filesystem::path(std::getenv(variable) ? std::getenv(variable) : ""); };
    const std::filesystem::path data = folder("XDG_DATA_HOME");
    // An empty or relative XDG_DATA_HOME is passed over. With HOME=/home/ada and no XDG_DATA_HOME,
    // the result is /home/ada/.local/share/stories-by-lamplight.
    return (data.is_absolute() ? data : folder("HOME") / ".local/share") / "stories-by-lamplight";
}

#ifndef SHIPPED
// Throws when there is none of that name, and names those that are there.
std::string FindLevel(const std::string& name) {
    // Put in by hand because its name has none of the prefixes that the loop looks for. The set
    // also sorts the names for the message and drops duplicates.
    std::set<std::string> levels = {"TheSpire"};
    for (const std::filesystem::path assets : {GAME_ASSETS, PRACTICE_ASSETS})
        for (const auto& scene : std::filesystem::directory_iterator(assets / "Scenes")) {
            // The stem is the name without its last extension: vuv_a.json would be offered as
            // vuv_a.
            const std::string level = scene.path().stem();
            if (level.starts_with("vuv_") || level.starts_with("dezod_") || level.starts_with("practise_")) levels.insert(level);
        }
    if (!levels.contains(name))
        throw std::runtime_error("there is no level " + name + "; these are there: " + boost::algorithm::join(levels, " "));
    return name;
}
#endif

}  // namespace

int main(int argumentCount, char** arguments) {
    Platform::ApplicationSettings settings{"Stories by Lamplight", {GAME_ASSETS}, PlayersData(), "Textures/UI/firebug.png"};
#ifndef SHIPPED
    settings.Assets.emplace_back(PRACTICE_ASSETS);  // for --level
    settings.Options["--environment"] = [](const std::string& name) { Engine::Properties::Get().CurrentEnvironment = name; };
    // An unknown name throws inside FindLevel, so Chapter is left as it was.
    settings.Options["--level"] = [](const std::string& chapter) { Game::LevelTrial::Chapter = FindLevel(chapter); };
    // Must stay a direct call: the handlers here are only stored, so --language still replaces
    // this when it runs.
    Engine::Localisation::Get().SetLanguage(Engine::Language::English);  // of --level, which doesn't ask for one
    settings.Options["--language"] = [](const std::string& name) {
        Engine::Language language;
        // The word must be the enumerator's name to the letter: "english" is refused. Only after a
        // success does `language` hold a value.
        if (!boost::describe::enum_from_string(name.c_str(), language))
            throw std::runtime_error("there is no language " + name + ": choose English, Welsh, Serbian, Albanian or BrazilianPortuguese");
        Engine::Localisation::Get().SetLanguage(language);
    };
    // Here every word but "off" switches on, whereas --developer below needs exactly "on".
    settings.Options["--tutorial"] = [](const std::string& word) { Game::TutorialManager::Wanted = word != "off"; };
    settings.Options["--developer"] = [](const std::string& word) { Game::GameManager::ForDevelopers = word == "on"; };
#endif
    return Platform::RunApplication(argumentCount, arguments, std::move(settings));
}
