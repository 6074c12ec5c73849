#include "engine/services/users/User.h"

#include <utility>

#include "engine/services/localisation/Localisation.h"
#include "engine/services/persistence/JoinLists.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/users/PlayerFiles.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/StableHash.h"

namespace Engine {
namespace {

struct DefaultItem {
    const char* BodyPart;
    const char* Item;
    Platform::Color Colour;
};
constexpr DefaultItem DEFAULT_CLOTHES[] = {{"body", "Body_Caucasian", {1, 1, 1, 1}},
                                           {"clothes", "ClothesA", {0.52f, 1, 0, 1}},
                                           {"head", "Head_Caucasian", {1, 1, 1, 1}},
                                           {"hair", "HairA", {0.94f, 0.4f, 0.06f, 1}}};

// Of everything else in a player's file: one wrong letter in a key would hide all that it names.
constexpr const char* SUM = "Sum";

std::string SumOf(Platform::JsonNode record) {
    record.Set(SUM, "");
    return std::to_string(Platform::StableHash(record.ToText()));
}

}  // namespace

PERSISTED_RECORD(RecruitRewards)
PERSISTED_RECORD(User)

void RecruitRewards::UpdateRewards(const std::string& title) {
    if (std::find(UnlockedOutfits.begin(), UnlockedOutfits.end(), title) == UnlockedOutfits.end()) UnlockedOutfits.push_back(title);
}

User::User(std::shared_ptr<BasePersistable> profile, std::shared_ptr<UserDescriptor> descriptor)
    : RootPersistable(descriptor->SaveFilepath()), Descriptor(std::move(descriptor)), Profile(std::move(profile)) {
    Platform::Guard("the player's folder", [this] { std::filesystem::create_directories(Descriptor->CacheDirectory()); });
}

std::string User::DisplayName() const {
    if (IsOnlineUser()) return Descriptor->DisplayName;
    const std::string guest = Localisation::Get().GetTranslation("interface.GUEST_USER_NAME");
    return ID() < -1 ? guest + " " + std::to_string(-ID()) : guest;  // "Player", "Player 2", "Player 3"
}

// Always later than before, whatever the clock does: the service's copy would look newer, and take the place of what was won since.
void User::UpdateTimestamp() {
    const auto before = Platform::DateTime::Parse(TimestampString.value_or(""));
    const auto now = Platform::DateTime::Now();
    TimestampString = (before ? std::max(now, *before + 1) : now).ToText();
}

// While the game is open, somebody may move its folder away, and a sister begin anew in its place, or a parent put a backup there: that
// isn't this player's to write over. A memory stick that was pulled out comes back with what was saved before, and an empty folder takes
// all.
void User::CheckFolder() const {
    const auto file = Descriptor->SaveFilepath();
    if (!Platform::Files::Get().IsFolderReplaced() || !std::filesystem::exists(file)) return;
    if (!fileTimes.contains(PlayerFiles::Read(file)["TimestampString"].Text()))
        throw std::runtime_error("The players' folder is another one than at the start");
}

void User::Save() {
    CheckFolder();
    UpdateTimestamp();
    Filepath = Descriptor->SaveFilepath();  // the id may have changed
    PlayerFiles::KeepEarlier(Filepath);
    Platform::JsonNode record = ToJson();
    record.Set(SUM, SumOf(record));
    Platform::Files::WriteText(Filepath, record.ToText());
    fileTimes.insert(*TimestampString);
}

// Nothing that makes no sense keeps anybody from playing. A file that isn't there isn't made: it may still come, from another device or a
// backup, and an empty one would look newer.
bool User::Load() {
    if (Filepath.empty()) return false;
    IsDamaged = !PlayerFiles::Mend(Filepath);
    const Platform::JsonNode record = PlayerFiles::Read(Filepath);
    fileTimes.insert(record["TimestampString"].Text());
    const Lenience lenience;
    const auto sent = std::exchange(Descriptor->CopyTime, {});
    FromJson(record);
    const auto saved = Platform::DateTime::Parse(TimestampString.value_or(""));
    const bool isOlderFile = !record["Descriptor"]["CopyTime"];  // then what was saved here counts as newer
    if (IsDamaged || lenience.HasLeftOut || HasLost(record))
        Recover(record);
    else if (saved && (isOlderFile || saved == sent))
        Descriptor->CopyTime = *saved;
    if (Clothes.BaseAvatar.empty()) Clothes.SetBaseAvatar(Gender() == "f" ? "Avatar_Female" : "Avatar_Male");
    for (const DefaultItem& item : DEFAULT_CLOTHES)
        if (!Clothes.Clothes.Contains(item.BodyPart)) Clothes.ChangeClothes(item.BodyPart, {item.Item, item.Colour});
    return true;
}

bool User::HasLost(const Platform::JsonNode& record) const {
    return record[SUM] && record[SUM].Text() != SumOf(record);  // older games write none
}

// The next saves go over the file and the one before.
void User::Recover(const Platform::JsonNode& record) {
    Platform::Log::Error("Not everything can be read in " + Filepath.filename().string());
    PlayerFiles::KeepDamaged(Filepath);
    Wallet.Tally = {};  // the newer sum would keep out the earlier firebugs
    FromJson(PlayerFiles::ReadEarlier(Filepath));
    FromJson(record);
    Descriptor->CopyTime = {};  // the web service may have what is missing here
}

// A copied file, or a backup under another name, would else be saved over somebody else's.
void User::FromJson(const Platform::JsonNode& node) {
    const std::vector<std::string> outfits = RecruitFriendRewards.UnlockedOutfits;
    Platform::JsonNode record = node;
    if (Platform::JsonNode* descriptor = record.Find("Descriptor"); descriptor && descriptor->IsObject()) descriptor->Set("id", ID());
    RootPersistable::FromJson(record);
    JoinLists(RecruitFriendRewards.UnlockedOutfits, outfits);  // won is won, on any device
}

// The player keeps the old id until file and pictures of the new one are there, and those of the old id stay until the user list names the
// new one: whatever happens meanwhile, on a full disk too, the player is still there.
void User::Become(const UserDescriptor& converted) {
    if (converted.UserID != ID()) {
        CheckFolder();
        PlayerFiles::MarkMoved(ID(), converted.UserID);
        try {
            std::filesystem::copy(Descriptor->CacheDirectory(), converted.CacheDirectory(), std::filesystem::copy_options::recursive);
            Platform::JsonNode record = ToJson();
            record.Set("Descriptor", converted.ToJson());
            Platform::Files::WriteText(converted.SaveFilepath(), record.ToText());
        } catch (const std::exception&) {
            PlayerFiles::FinishLeaving(ID());
            throw;
        }
        replacedID = ID();
    }
    *Descriptor = converted;
    Platform::Guard("saving the player's new account", [this] { Save(); });  // else with the game's next save
}

void User::ForgetReplacedID() {
    if (!replacedID) return;
    PlayerFiles::RemoveMoved(*replacedID, ID());
    replacedID.reset();
}

void User::ConvertToGuestUser(const Platform::JsonNode& data) {
    UserDescriptor guest = *Descriptor;
    guest.ConvertToGuestUser(data);
    Become(guest);
}

void User::ConvertToRegisteredUser(const Platform::JsonNode& data, const std::string& password) {
    UserDescriptor registered = *Descriptor;
    registered.State = UserState::Registered;
    registered.FromJson(data);
    Become(registered);
    // Last: when the game ends before, the registration that was sent is still known. On a full disk the player types it once more.
    Platform::Guard("keeping a password", [&] { Descriptor->SetPassword(password); });
}

}  // namespace Engine
