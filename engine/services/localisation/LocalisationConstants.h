#pragma once

namespace Engine::LocalisationConstants {

// Marks an id that stands inside a scene's text, as "locId_NarrativeText_0007,group".
constexpr const char* LOCALISATION_ID_PREFIX = "locId_";
constexpr int MAX_CATEGORY_ID_NUM = 10000;  // of the numbers of such ids, which have four digits

constexpr const char* MAIN_GROUP_ID = "Main";
constexpr const char* SELECTION_ITEM_LOCALISATON_GROUP = "WorldDefinition/HUB/Stickers/menu_label";  // the post editor's menus

constexpr const char* NO_TRANSLATION_FOUND = "no localisation group found.";  // what a group that was never added gives
constexpr const char* NO_TRANSLATION_IN_THIS_LANGUAGE = "NO_TRANSLATION";  // a stored text that sends the lookup to the fallback language

constexpr const char* NARRATIVE_AUDIO_PATH = "Audio/Narrative";
constexpr const char* LOCALISATION_LOG_PATH = "localisation_log.txt";

}  // namespace Engine::LocalisationConstants
