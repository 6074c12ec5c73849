#pragma once

#include <filesystem>
#include <string>
#include <string_view>

#include "platform/core/Single.h"

namespace Platform {

// The persistent data folder, and files that are read and replaced whole. For the rest there is std::filesystem.
class Files : public Single<Files> {
public:
    explicit Files(std::filesystem::path dataFolder);
    ~Files();

    const std::filesystem::path DataFolder;  // no file leads out of it
    // Whether another folder lies in its place than at first.
    bool IsFolderReplaced() const;

    // `name` below `base`. Throws for names that would lead elsewhere: they may come from servers and from other players.
    static std::filesystem::path Inside(const std::filesystem::path& base, std::string_view name);

    // Throws std::system_error, also when there is no such file.
    static std::string Read(const std::filesystem::path& file);
    // Only this user may read it. Whatever happens meanwhile, the file holds its old content or the new one. Its folder must exist.
    static void Write(const std::filesystem::path& file, std::string_view content);

    // The same in UTF-8 with a byte-order mark, which reading doesn't ask for.
    static std::string ReadText(const std::filesystem::path& file);
    static void WriteText(const std::filesystem::path& file, std::string_view text);

private:
    int folder;  // open, so that no other can pass for it; below 0 where there was none
};

}  // namespace Platform
