#pragma once

#include <filesystem>
#include <map>
#include <mutex>
#include <string>

// Reads the Bible stories aloud for the service that stands in, until people have recorded them: by the speech program espeak-ng where it
// is installed, else as a quiet melody. Each page takes the time that the story's pages say.
class ReadingService {
public:
    explicit ReadingService(std::filesystem::path assets) : assets(std::move(assets)) {}

    // The recording of this name, such as "jesus_is_alive_en", as MP3; empty when no story has one.
    std::string Read(const std::string& name);

private:
    std::string Record(const std::string& name) const;

    std::filesystem::path assets;
    std::mutex mutex;
    std::map<std::string, std::string> recordings;  // that were asked for
};
