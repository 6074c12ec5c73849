// Divides the Bible stories into the pages of the scroll, in all languages. After art/texts/build.py: ninja -C build pages && build/pages
#include <cstdio>

#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/data/definitions/TimelineUtils.h"
#include "game/hall/authoring/StoryTextPaging.h"
#include "platform/app/Runtime.h"

int main() {
    const std::filesystem::path data = std::filesystem::temp_directory_path() / "story-pages";
    std::filesystem::create_directories(data);
    Platform::Runtime runtime({{GAME_ASSETS}, data});
    Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    Game::StoryTextPaging paging;
    for (const Engine::Language language : {Engine::Language::English, Engine::Language::Welsh, Engine::Language::Serbian,
                                            Engine::Language::Albanian, Engine::Language::BrazilianPortuguese})
        Game::TimelineUtils::SaveStoryPagingData(language, paging.Create(language, Game::TimelineUtils::GetPagingData(language)));
    for (const std::string& fault : paging.Faults) std::fprintf(stderr, "%s\n", fault.c_str());
    return paging.Faults.empty() ? 0 : 1;
}
