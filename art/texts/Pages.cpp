// Divides the Bible stories into the pages of the scroll, in all languages: ninja -C build pages && build/pages
#include <cstdio>

#include "game/hall/authoring/StoryTextPaging.h"
#include "platform/app/Runtime.h"

int main() {
    const std::filesystem::path data = std::filesystem::temp_directory_path() / "story-pages";
    std::filesystem::create_directories(data);
    Platform::Runtime runtime({{GAME_ASSETS}, data});
    Game::StoryTextPaging paging;
    using enum Engine::Language;
    if (paging.SetUpBibleStoryPaging({English, Welsh, Serbian, Albanian, BrazilianPortuguese})) return 0;
    for (const std::string& fault : paging.Faults) std::fprintf(stderr, "%s\n", fault.c_str());
    return 1;
}
