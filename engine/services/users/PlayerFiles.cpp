#include "engine/services/users/PlayerFiles.h"

#include <charconv>
#include <optional>

#include "engine/services/users/UserDescriptor.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/Numbers.h"
#include "platform/devices/Credentials.h"

using Platform::JsonNode;

namespace Engine::PlayerFiles {
namespace {

std::filesystem::path Beside(const std::filesystem::path& file, const char* ending) {
    return file.string() + ending;
}
std::filesystem::path Earlier(const std::filesystem::path& file) {
    return Beside(file, ".earlier");
}

// Empty: on a full disk there is still room for it. Or with the new id.
std::filesystem::path DeletedMark(const std::filesystem::path& file) {
    return Beside(file, ".deleted");
}
std::filesystem::path MovedMark(const std::filesystem::path& file) {
    return Beside(file, ".moved");
}

std::string TextOf(const std::filesystem::path& file) try {
    return Platform::Files::ReadText(file);
} catch (const std::system_error& fault) {
    for (const std::errc noFile : {std::errc::no_such_file_or_directory, std::errc::not_a_directory, std::errc::is_a_directory})
        if (fault.code() == noFile) return {};
    throw;
}

bool HoldsRecord(const std::filesystem::path& file) {
    const std::string text = TextOf(file);
    try {
        return !JsonNode::Parse(text).Members().empty();
    } catch (const std::exception&) {
        return false;
    }
}

// What can be read of a record counts first, then what somebody could still mend.
std::pair<std::size_t, std::size_t> Worth(const std::filesystem::path& file) {
    const std::string text = TextOf(file);
    const JsonNode record = JsonNode::ParseStart(text);
    return {record.Members().empty() ? 0 : record.ToText().size(), text.size()};
}

}  // namespace

JsonNode Read(const std::filesystem::path& file) {
    return JsonNode::ParseStart(TextOf(file));
}

JsonNode ReadEarlier(const std::filesystem::path& file) {
    return HoldsRecord(Earlier(file)) ? Read(Earlier(file)) : JsonNode();
}

// A second name for the same file needs no room on a full disk. Where there are none, as on most memory sticks, the file gets the other
// name, and is gone until the new one is written: see Mend.
void KeepEarlier(const std::filesystem::path& file) {
    std::error_code none;
    for (const auto& mark : {DeletedMark(file), MovedMark(file)}) std::filesystem::remove(mark, none);
    if (!std::filesystem::exists(file, none)) return;
    std::filesystem::remove(Earlier(file), none);
    std::filesystem::create_hard_link(file, Earlier(file), none);
    if (none) std::filesystem::rename(file, Earlier(file), none);
}

void KeepDamaged(const std::filesystem::path& file) {
    const auto kept = Beside(file, ".damaged");
    std::error_code none;  // the disk may be read-only
    if (!std::filesystem::exists(file, none) || (std::filesystem::exists(kept, none) && Worth(kept) >= Worth(file))) return;
    std::filesystem::remove(kept, none);
    std::filesystem::create_hard_link(file, kept, none);
    if (none) std::filesystem::copy_file(file, kept, none);
}

bool Mend(const std::filesystem::path& file) {
    if (HoldsRecord(file)) return true;
    const bool isWhole = HoldsRecord(Earlier(file));
    if (isWhole || Worth(Earlier(file)) > Worth(file)) {
        Platform::Log::Error(file.filename().string() + " can't be read: the player goes on from the save before.");
        KeepDamaged(file);
        std::error_code none;  // the disk may be read-only
        std::filesystem::rename(Earlier(file), file, none);
    }
    return isWhole || !std::filesystem::exists(file) || TextOf(file) == "{}";  // made, and never saved
}

void Remove(int userID) {
    const auto file = UserDescriptor::SaveFilepath(userID);
    std::filesystem::remove_all(UserDescriptor::CacheDirectory(userID));
    for (const auto& each : {Earlier(file), Beside(file, ".damaged"), Beside(file, ".new"), file, DeletedMark(file), MovedMark(file)})
        std::filesystem::remove(each);
}

void RemoveMoved(int userID, int newID) {
    std::error_code none;  // there is seldom one
    const auto damaged = [](int id) { return Beside(UserDescriptor::SaveFilepath(id), ".damaged"); };
    std::filesystem::rename(damaged(userID), damaged(newID), none);
    Remove(userID);
}

std::set<int, std::greater<>> Owners() {
    std::set<int, std::greater<>> owners;
    std::error_code none;  // the folder can't be made on every device
    for (const auto& entry : std::filesystem::directory_iterator(Platform::Files::Get().DataFolder, none)) {
        const std::string name = entry.path().filename().string();
        const char* const end = name.data() + name.size();
        int id = 0;
        const auto [rest, fault] = std::from_chars(name.data(), end, id);
        if (fault == std::errc() && (rest == end || *rest == '.')) owners.insert(id);
    }
    return owners;
}

void MarkDeleted(int userID) {
    Platform::Files::Write(DeletedMark(UserDescriptor::SaveFilepath(userID)), "");
}
void MarkMoved(int userID, int newID) {
    Platform::Files::Write(MovedMark(UserDescriptor::SaveFilepath(userID)), std::to_string(newID));
}

bool FinishLeaving(int userID) {
    const auto file = UserDescriptor::SaveFilepath(userID);
    std::optional<int> newID;
    if (!std::filesystem::exists(DeletedMark(file))) {
        if (std::filesystem::exists(MovedMark(file))) newID = Platform::ParseNumber<int>(Platform::Files::Read(MovedMark(file)));
        if (!newID) return false;
    }
    const auto moved = UserDescriptor::SaveFilepath(newID.value_or(userID));
    const bool left = !newID || HoldsRecord(moved) || HoldsRecord(Earlier(moved));
    const int gone = left ? userID : *newID;
    Platform::Guard("what is left of a player", [&] {
        if (left && newID)
            RemoveMoved(gone, *newID);
        else
            Remove(gone);
        std::filesystem::remove(MovedMark(file));
        Platform::Credentials::Get().Delete(gone);
    });
    return left;
}

}  // namespace Engine::PlayerFiles
