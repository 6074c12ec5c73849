#include "engine/services/persistence/RootPersistable.h"

#include "engine/framework/utils/FileUtils.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"

using Platform::Files;
using Platform::JsonNode;

namespace Engine {

void RootPersistable::Save(const std::filesystem::path& filepath) {
    if (!filepath.empty()) Files::WriteText(filepath, ToJson().ToText());
}

bool RootPersistable::Load(const std::filesystem::path& filepath) {
    if (filepath.empty()) return false;
    if (!std::filesystem::exists(filepath)) {
        try {
            CreateEmptyRootPersistableFile(filepath);
        } catch (const std::system_error& fault) {
            // A full disk: the record is new all the same, and the player hears of it when it is saved.
            Platform::Log::Error(std::string("No new file: ") + fault.what());
            FromJson(JsonNode::Object({}));
            return true;
        }
    }
    const JsonNode root = JsonNode::Parse(Files::ReadText(filepath));
    if (root.IsObject()) FromJson(root);
    return true;
}

bool RootPersistable::LoadOrRecover() {
    try {
        return Load(Filepath);
    } catch (const std::exception& fault) {
        const auto* disk = dynamic_cast<const std::system_error*>(&fault);
        if (disk && disk->code() != std::errc::is_a_directory) throw;  // it says nothing about what is in the file
        Platform::Log::Error(Filepath.filename().string() + " is damaged: " + fault.what());
    }
    Platform::Guard(Filepath.filename().string(), [&] {
        const Lenience lenience;
        FromJson(JsonNode::Parse(Files::ReadText(Filepath)));
    });
    // On a full disk the damaged file stays, and is read in the same way next time.
    Platform::Guard("saving what was recovered", [&] {
        const std::filesystem::path recovered = Filepath.string() + ".recovered";
        RootPersistable::Save(recovered);
        std::filesystem::rename(Filepath, Filepath.string() + ".damaged");
        std::filesystem::rename(recovered, Filepath);
    });
    FromJson(ToJson());
    return true;
}

void RootPersistable::CreateEmptyRootPersistableFile(const std::filesystem::path& filepath) {
    FileUtils::CreateDirectories(filepath);
    Files::WriteText(filepath, "{}");
}

}  // namespace Engine
