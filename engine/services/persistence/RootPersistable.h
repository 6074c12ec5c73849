#pragma once

#include <filesystem>

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

// A record with a file of its own, which is always written and read whole.
class RootPersistable : public BasePersistable {
public:
    explicit RootPersistable(std::filesystem::path filepath = {}) : Filepath(std::move(filepath)) {}

    std::filesystem::path Filepath;

    bool WasPreviouslySaved() const { return std::filesystem::exists(Filepath); }

    // A crash in the middle leaves the earlier file. An empty path does nothing.
    virtual void Save() { Save(Filepath); }
    virtual void Save(const std::filesystem::path& filepath);

    // A missing file is created empty. False for an empty path. Throws for what is no JSON, and as FromJson does.
    virtual bool Load() { return Load(Filepath); }
    virtual bool Load(const std::filesystem::path& filepath);

    // For files that a start depends on. A damaged one is kept beside with the ending ".damaged"; what can still be read of it is kept.
    // Throws std::system_error when the disk can't be read just now.
    bool LoadOrRecover();

    static void CreateEmptyRootPersistableFile(const std::filesystem::path& filepath);
};

}  // namespace Engine
