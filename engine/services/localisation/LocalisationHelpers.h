#pragma once

#include <functional>
#include <memory>
#include <string>

namespace Platform {
class SoundClip;
}

namespace Engine::LocalisationHelpers {

// Reads all texts from the shipped "WorldDefinition.s3db", or from its copy in the data folder where there is no such file; then calls
// onLoadComplete.
void LocaliseContentItemsFromSQLite(const std::function<void()>& onLoadComplete = {});

std::string LanguageName();           // "Welsh", as in the names of files
std::string GetServerLanguageCode();  // "en", "cy", "sr", "sq", "pt"

std::string GetIdString(int idNum, const std::string& behaviourName);
bool CheckTextIsLocalisationId(const std::string& text);
// The translation of a stored id; any other text as it is.
std::string GetTranslationFromStoredText(const std::string& localisationData);
// The spoken line in the active language, or `clip` where there is none. Without a clip it goes by the id's name.
std::shared_ptr<Platform::SoundClip> GetTranslatedAudioClip(const std::string& storedText, std::shared_ptr<Platform::SoundClip> clip);
std::string GetLocalisedAudioPath(std::string folderPath, const std::string& filename);

// Lines for whoever looks after the texts, each once; saved into the folder in which the game was started.
void WriteToLocalisationLogFile(const std::string& message);
void SaveLocalisationLog();

}  // namespace Engine::LocalisationHelpers
