/*
 * Puts players' records through creation, conversion, deletion and loss, on real files in the
 * fixture's folder. A UserList names the players, each User reads and writes one record by its
 * descriptor's id, and a fresh list or user stands for the next start of the game. Between the
 * two, the tests damage, move or withhold files, or let the disk fail at a chosen moment. What
 * counts is then what a new reader finds on the disk, not what the old objects remember. The
 * switches for the failing disk are global, so whoever sets one has to set it back.
 */
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <fstream>
#include <map>
#include <random>

#include "engine/services/localisation/Localisation.h"
#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/users/LoadLocalUserTask.h"
#include "engine/services/users/UserList.h"
#include "platform/core/Files.h"
#include "platform/devices/Credentials.h"
#include "support/SuddenEnd.h"
#include "support/TinyGame.h"

using namespace Engine;
using Platform::JsonNode;

// In place of the system's own: the disk may fail to synchronise the first, second … folder from here on. 0: it never does.
static int badFolder = 0;
// Counts down on folders only; files go straight to the system. With badFolder at 2 the first
// folder is synchronised and leaves 1, the second brings it to 0 and fails with EIO, and from then
// on 0 means that nothing fails any more.
extern "C" int fsync(int file) {
    struct stat what {};
    const bool isFolder = fstat(file, &what) == 0 && S_ISDIR(what.st_mode);
    // The order matters: the countdown is the last operand, so it runs neither for files nor while
    // the switch is off. The system call is made directly, because fsync here would call itself.
    if (!isFolder || badFolder == 0 || --badFolder > 0) return static_cast<int>(syscall(SYS_fsync, file));
    errno = EIO;
    return -1;
}
// The same for a second name of a file, which most memory sticks don't know.
static bool hasSecondNames = true;
extern "C" int link(const char* file, const char* name) noexcept {
    if (hasSecondNames) return static_cast<int>(syscall(SYS_link, file, name));
    errno = EPERM;
    return -1;
}

namespace {

class Progress : public BasePersistable {
public:
    int Stars = 0;
    // Stars ends up in the record as a quoted number, "Stars":"3", and tests below search the
    // saved text for just that.
    PERSISTED(Progress, BasePersistable, Stars)
};
PERSISTED_RECORD(Progress)

class Users : public TinyGame {
protected:
    Users() {
        Localisation::Get().Clear();
        // New players are named by this text, so a test can expect "Ffrind" without the game's own
        // language files.
        Localisation::Get().AddLocalisedData(Language::Welsh, "interface.GUEST_USER_NAME", "Ffrind", "Main");
    }
    ~Users() override { Localisation::Get().Clear(); }

    // The user shares the descriptor instead of copying it, so a new id given to the one is seen
    // through the other. The progress is blank until Load is called.
    static std::shared_ptr<User> MakeUser(const std::shared_ptr<UserDescriptor>& descriptor) {
        return std::make_shared<User>(std::make_shared<Progress>(), descriptor);
    }
    // A new player with some progress, saved.
    std::shared_ptr<User> Join(UserList& list, int stars) {
        const auto descriptor = list.CreateNewUserDescriptor();
        list.AddUser(descriptor);
        const auto user = MakeUser(descriptor);
        // Loading comes before the stars are set, so that what is read can't replace them. The
        // record is saved before the list that names it.
        user->Load();
        dynamic_cast<Progress&>(*user->Profile).Stars = stars;
        user->Save();
        list.Save();
        return user;
    }
    // Reads the record anew, so the answer is what was saved and not what some user object holds.
    // This is a real load: it can report faults, put a damaged file aside or throw.
    static int StarsOf(const std::shared_ptr<UserDescriptor>& descriptor) {
        const auto user = MakeUser(descriptor);
        user->Load();
        return dynamic_cast<Progress&>(*user->Profile).Stars;
    }
    std::string Saved(const std::string& name) { return Platform::Files::ReadText(folder / "data" / name); }
};

}  // namespace

TEST_F(Users, OfflineIdsGoDownFromMinusOne) {
    UserList list;
    list.Load();
    EXPECT_EQ(list.AppUseCount, 1);
    for (const int expected : {-1, -2, -3}) {
        const auto descriptor = list.CreateNewUserDescriptor();
        EXPECT_EQ(descriptor->UserID, expected);
        EXPECT_EQ(descriptor->DisplayName, "Ffrind");
        list.AddUser(descriptor);
    }
    list.RemoveKnownUserData(-3);
    // The next id is one below the lowest still known: with -1 and -2 left it is -3 again, so the
    // id of a removed player is given out anew.
    EXPECT_EQ(list.GetNextLocalUserID(), -3);
    // Adding an id that is already known replaces its entry and puts the new one at the end; the
    // number of players stays 2.
    list.AddUser(std::make_shared<UserDescriptor>(-1, "again"));
    EXPECT_EQ(list.KnownUsers.size(), 2u);
    EXPECT_EQ(list.KnownUsers.back()->DisplayName, "again");
}

TEST_F(Users, TwoPlayersKeepTheirOwn) {
    UserList list;
    list.Load();
    Join(list, 3);
    Join(list, 7)->Wallet.AddCurrency(5);
    UserList next;
    next.Load();
    // Each start counts once: the first Load made it 1, Join saved that, and this Load makes it 2.
    EXPECT_EQ(next.AppUseCount, 2);
    EXPECT_FALSE(next.NewInstall);
    ASSERT_EQ(next.KnownUsers.size(), 2u);
    EXPECT_EQ(StarsOf(next.KnownUsers[0]), 3);
    EXPECT_EQ(StarsOf(next.KnownUsers[1]), 7);
    // Both the record and the folder of pictures have to go. The second player then moves up to
    // index 0.
    next.RemoveKnownUserData(-1);
    EXPECT_FALSE(std::filesystem::exists(folder / "data/-1.json"));
    EXPECT_FALSE(std::filesystem::exists(folder / "data/-1"));
    EXPECT_EQ(StarsOf(next.KnownUsers[0]), 7);
}

TEST_F(Users, AFileWithoutClothesGetsADressedAvatar) {
    // The record uses the older key "Gender", holds a password and has no clothes. Loading must
    // accept all three, and the next save must write "gender" and leave the password out of the
    // file.
    std::ofstream(folder / "data/5.json") << R"({"Descriptor": {"id": "5", "Gender": "f", "password": "secret"}})";
    const auto user = MakeUser(std::make_shared<UserDescriptor>(5));
    user->Load();
    EXPECT_EQ(user->Gender(), "f") << "by its former key";
    EXPECT_EQ(user->Clothes.BaseAvatar, "Avatar_Female");
    EXPECT_EQ(user->Clothes.Clothes.Size(), 4u);
    EXPECT_EQ(user->Descriptor->Password(), "secret");
    user->Save();
    EXPECT_EQ(Saved("5.json").find("secret"), std::string::npos);
    EXPECT_NE(Saved("5.json").find("\"gender\""), std::string::npos);
}

TEST_F(Users, FilePicturesAndCredentialFollowTheServicesId) {
    UserList list;
    list.Load();
    const auto user = Join(list, 4);
    // A picture and a damaged copy are laid beside the record, since a change of id has to take
    // along everything that bears the old one.
    std::ofstream(user->Descriptor->CacheDirectory() / "selfie.jpg") << "picture";
    std::ofstream(folder / "data/-1.json.damaged") << "somebody may still mend it";
    // The last active player is remembered by id, so the conversion must turn this -1 into 77 as
    // well, or the next start would look for somebody who is gone.
    list.LastActiveUserID = user->ID();
    list.ConvertToGuestUser(*user, JsonNode::Parse(R"({"id": 77, "username": "guest77", "password": "key"})"));
    EXPECT_TRUE(user->IsGuestUser());
    EXPECT_EQ(list.LastActiveUserID, 77);
    EXPECT_TRUE(std::filesystem::exists(folder / "data/77/selfie.jpg"));
    EXPECT_TRUE(std::filesystem::exists(folder / "data/77.json.damaged"));
    EXPECT_FALSE(std::filesystem::exists(folder / "data/-1.json"));
    EXPECT_EQ(Platform::Credentials::Get().Read(77), "key");
    UserList next;
    next.Load();
    EXPECT_EQ(StarsOf(next.LastActiveUser()), 4);
    // The id stays 77 this time, so the record must survive being converted onto its own name. The
    // credential comes from the last argument, not from the account's data.
    list.ConvertToRegisteredUser(*user, JsonNode::Parse(R"({"id": 77, "displayName": "Mair"})"), "new key");
    EXPECT_TRUE(user->IsRegisteredUser());
    EXPECT_EQ(user->Descriptor->Password(), "new key");
    EXPECT_EQ(StarsOf(user->Descriptor), 4);
}

// The list can be missing, empty, damaged, or an older one that came back from a backup, and the disk full at that.
TEST_F(Users, WhomTheListDoesNotNameComesBack) {
    UserList list;
    list.Load();
    Join(list, 1);
    Join(list, 2);
    // Both have a number for a name, just as players' files do. They must be neither taken for
    // players nor removed.
    const auto photo = folder / "data/2024/beach.jpg", diary = folder / "data/2025.json";  // the folder holds other things, too
    std::filesystem::create_directories(photo.parent_path());
    std::ofstream(photo) << "picture";
    std::ofstream(diary) << R"({"May": "rain"})";
    for (const char* content :
         {"", "{}", "{\"KnownUsers\": [", "{\"KnownUsers\": [5]}", "{\"KnownUsers\": []}",
          R"({"KnownUsers": [{"id": "-1"}, {"id": "-9"}]})", R"({"KnownUsers": [{"id": "-1"}, {"id": "-2"}, {"id": "-1"}]})"})
        for (const bool full : {true, false}) {
            std::filesystem::remove(folder / "data/Users.json");
            // The empty content serves twice: on a full disk as an empty file, otherwise as no
            // file at all.
            if (*content || full) std::ofstream(folder / "data/Users.json") << content;
            std::optional<FullDisk> disk;
            // The disk fills up only after the list is written, and is free again at the end of
            // the round, so the next round can lay out its own list.
            if (full) disk.emplace();
            UserList next;
            next.Load();
            // In every round the answer is the same two players. In the last but one, -9 is named
            // but has no record and drops out, while -2 has a record and is added; in the last,
            // the doubled -1 counts once.
            ASSERT_EQ(next.KnownUsers.size(), 2u) << content << full;
            EXPECT_EQ(next.KnownUsers.front()->UserID, -1);
            EXPECT_EQ(StarsOf(next.GetUserFromId(-2)), 2);
        }
    EXPECT_TRUE(std::filesystem::exists(photo));
    EXPECT_TRUE(std::filesystem::exists(diary));
    EXPECT_TRUE(std::filesystem::exists(folder / "data/Users.json.damaged"));
    EXPECT_FALSE(TakeFaults().empty());
}

// Players come, change their accounts and go, and again and again a list of some earlier day comes back.
TEST_F(Users, NoOldListLosesOrMixesAnybody) {
    // The seed is fixed, so a step that fails will fail again in the next run.
    std::mt19937 chance(5);
    auto list = std::make_unique<UserList>();
    list->Load();
    // The stars are the number of the step in which a player joined. They are unique and never
    // change, so they tell who somebody is when the id has changed.
    std::map<int, int> players;  // by their stars: ids
    std::vector<std::string> lists;
    constexpr int STEPS = 600;
    for (int step = 1; step <= STEPS; ++step) {
        // With nobody there the remainder would be a division by zero, hence the end iterator. It
        // is not used then, because the next condition lets somebody join first.
        const auto one = players.empty() ? players.end() : std::next(players.begin(), chance() % players.size());
        const auto action = chance() % 5;
        // At six players a 0 no longer adds anybody and falls through to the last branch, where an
        // old list comes back.
        if (players.empty() || (action == 0 && players.size() < 6)) {
            players[step] = Join(*list, step)->ID();
        } else if (action == 1) {
            const auto user = MakeUser(list->GetUserFromId(one->second));
            user->Load();
            // Taken from the step, the new id can't meet an earlier one. Somebody converted before
            // may be drawn again and simply moves from one such id to the next.
            one->second = 1000 + step;
            list->ConvertToGuestUser(*user, JsonNode::Object({{"id", one->second}, {"password", "key"}}));
        } else if (action == 2) {
            list->RemoveKnownUserData(one->second);
            players.erase(one);
        } else {
            // The current list is stored before one is drawn, so there is at least one to choose
            // from. A new UserList has to read it, as the old one still knows everybody.
            lists.push_back(Saved("Users.json"));
            std::ofstream(folder / "data/Users.json") << lists[chance() % lists.size()];
            list = std::make_unique<UserList>();
            list->Load();
        }
        ASSERT_EQ(list->KnownUsers.size(), players.size()) << step;
        for (const auto& [stars, id] : players) {
            ASSERT_TRUE(list->ContainsUser(id)) << step;
            ASSERT_EQ(StarsOf(list->GetUserFromId(id)), stars) << step;
        }
    }
}

TEST_F(Users, ACopiedFileIsAPlayerOfItsOwn) {
    UserList list;
    list.Load();
    Join(list, 3);
    // The copy still has the contents of -1, but its name says -4. It must load as a player of its
    // own, and saving it must leave the original alone.
    std::filesystem::copy(folder / "data/-1.json", folder / "data/-4.json");
    UserList next;
    next.Load();
    ASSERT_EQ(next.KnownUsers.size(), 2u);
    const auto copy = MakeUser(next.GetUserFromId(-4));
    copy->Load();
    dynamic_cast<Progress&>(*copy->Profile).Stars = 9;
    copy->Save();
    EXPECT_EQ(StarsOf(next.GetUserFromId(-1)), 3);
    EXPECT_EQ(StarsOf(next.GetUserFromId(-4)), 9);
}

TEST_F(Users, ALostRecordGoesOnFromTheSaveBefore) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    const auto file = folder / "data/-1.json";
    // Goes through both ways of keeping the save before, without second names and with them. True
    // comes last, which also leaves the switch as other tests expect it.
    for (const bool onDisk : {false, true})
        for (const char* content : {"missing", "", "{}", "{ half a"}) {
            hasSecondNames = onDisk;
            // Two saves with different stars tell the files apart: the newer has 4, the one before
            // it 3. When the newer is ruined, 3 must come back, with one fault for each loss.
            dynamic_cast<Progress&>(*user->Profile).Stars = 3;
            user->Save();
            dynamic_cast<Progress&>(*user->Profile).Stars = 4;
            user->Save();
            std::filesystem::remove(file);
            if (content != std::string("missing")) std::ofstream(file) << content;
            EXPECT_EQ(StarsOf(user->Descriptor), 3) << content;
            EXPECT_EQ(TakeFaults().size(), 1u);
        }
    EXPECT_EQ(Saved("-1.json.damaged"), "{ half a") << "somebody may still mend it";
}

TEST_F(Users, AValueThatMakesNoSenseComesFromTheSaveBefore) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    user->Wallet.AddCurrency(40);
    const auto file = folder / "data/-1.json";
    // Each pair swaps a piece of the saved text for one that still parses as JSON but has a wrong
    // type, a wrong key or an impossible value. One such value must make the whole record come
    // from the save before.
    for (const auto& [sense, nonsense] :
         {std::pair(R"("Wallet":{)", R"("Wallet":null,"Purse":{)"), std::pair(R"("Wallet":{)", R"("Vallet":{)"),
          std::pair(R"("Taken":"0")", R"("Taken":"90")"), std::pair(R"("Devices":[{"key")", R"("Devices":[{"kex")"),
          std::pair(R"("Currency":"40")", R"("Currency":"many")"), std::pair(R"("Currency":"40")", R"("Currency":"-3")"),
          std::pair(R"("Stars":"3")", R"("Stars":[3])"), std::pair(R"("Stars":"3")", R"("Svars":"3")")}) {
        // Saved twice, so that the save before holds the same 40 and 3 as the file that is about
        // to be altered.
        user->Save();
        user->Save();
        std::string text = Saved("-1.json");
        // If the record's format changes, the test stops here with the text it missed, instead of
        // failing inside replace.
        ASSERT_NE(text.find(sense), text.npos) << sense;
        text.replace(text.find(sense), std::string(sense).size(), nonsense);
        std::filesystem::remove(file);
        std::ofstream(file) << text;
        const auto loaded = MakeUser(user->Descriptor);
        loaded->Load();
        EXPECT_EQ(loaded->Wallet.Currency(), 40) << nonsense;
        EXPECT_EQ(dynamic_cast<Progress&>(*loaded->Profile).Stars, 3) << nonsense;
        EXPECT_EQ(Saved("-1.json.damaged"), text) << "somebody may still mend it";
        // Removed so that the next round proves its own copy was put aside, and not the one from
        // this round.
        std::filesystem::remove(folder / "data/-1.json.damaged");
        TakeFaults();
    }
}

// What comes before the cut is still there, and the file, too.
TEST_F(Users, WhenBothSavesAreCutShortTheLongerOneCounts) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    user->Descriptor->DisplayName = "Mair";
    user->Save();
    user->Save();
    // The longer piece ends before the inventory and still has the name and the stars; the shorter
    // stops after 30 characters.
    const std::string text = Saved("-1.json"), most = text.substr(0, text.find("\"Inventory")), least = text.substr(0, 30);
    for (const bool isNewerLonger : {true, false}) {
        const auto file = folder / "data/-1.json", earlier = folder / "data/-1.json.earlier";
        for (const char* ending : {"", ".earlier", ".damaged"}) std::filesystem::remove(file.string() + ending);
        std::ofstream(file) << (isNewerLonger ? most : least);
        std::ofstream(earlier) << (isNewerLonger ? least : most);
        // Without the list the player must be found through the records alone, so the name "Mair"
        // can only come from the longer piece.
        std::filesystem::remove(folder / "data/Users.json");
        UserList next;
        next.Load();
        ASSERT_EQ(next.KnownUsers.size(), 1u);
        EXPECT_EQ(next.KnownUsers.front()->DisplayName, "Mair");
        const auto loaded = MakeUser(next.KnownUsers.front());
        loaded->Load();
        EXPECT_TRUE(loaded->IsDamaged);
        EXPECT_EQ(dynamic_cast<Progress&>(*loaded->Profile).Stars, 3);
        // Three saves are more than the file and the save before can hold. After them only the
        // copy put aside still has the cut text.
        for (int save = 0; save < 3; ++save) loaded->Save();
        EXPECT_EQ(Saved("-1.json.damaged"), most);
        TakeFaults();
    }
}

TEST_F(Users, AFileThatHasNotArrivedYetFindsItsPlaceFree) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    const auto file = folder / "data/-1.json", aside = folder / "aside";
    std::filesystem::rename(file, aside);
    // The save before is taken away as well, or the load would find it and answer 3 instead of 0.
    std::filesystem::remove(folder / "data/-1.json.earlier");
    EXPECT_EQ(StarsOf(user->Descriptor), 0);
    EXPECT_FALSE(std::filesystem::exists(file)) << "an empty one would look newer";
    std::filesystem::rename(aside, file);
    EXPECT_EQ(StarsOf(user->Descriptor), 3);
}

// A disk that can't be read just now says nothing about the files on it.
TEST_F(Users, ADiskThatFailsForAMomentCostsNothing) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    dynamic_cast<Progress&>(*user->Profile).Stars = 4;
    user->Save();
    for (const char* name : {"-1.json", "Users.json"}) {
        const auto file = folder / "data" / name, aside = folder / "aside";
        std::filesystem::rename(file, aside);
        std::filesystem::create_symlink("/proc/self/mem", file);  // opens, and can't be read
        // An error in reading must come out as an exception. Taken for a damaged file, it would
        // bring back the save before, with 3 stars instead of 4.
        if (name[0] == '-')
            EXPECT_THROW(StarsOf(user->Descriptor), std::system_error);
        else
            EXPECT_THROW(UserList().Load(), std::system_error);
        // Renaming replaces the link with the real file, and the next load must find everything as
        // it was.
        std::filesystem::rename(aside, file);
        UserList next;
        next.Load();
        ASSERT_EQ(next.KnownUsers.size(), 1u);
        EXPECT_EQ(StarsOf(next.KnownUsers.front()), 4);
    }
}

// While the game is open, its folder is moved away, and something else put in its place.
TEST_F(Users, NothingIsWrittenOverWhatTookTheFoldersPlace) {
    manager->UserList = std::make_shared<UserList>();
    manager->UserList->Load();
    manager->User = Join(*manager->UserList, 3);
    const auto data = folder / "data", away = folder / "away", backup = folder / "backup", empty = folder / "empty";
    // The backup is made at 3 stars, before the game goes on to 4. The copy called away is made
    // later and matches what the user below has loaded.
    std::filesystem::copy(data, backup, std::filesystem::copy_options::recursive);
    std::filesystem::create_directory(empty);
    const auto play = [&](int stars) {
        dynamic_cast<Progress&>(*manager->User->Profile).Stars = stars;
        manager->SaveLocally();
    };
    play(4);
    manager->User = MakeUser(manager->User->Descriptor);  // the next start
    manager->User->Load();
    std::filesystem::copy(data, away, std::filesystem::copy_options::recursive);
    for (const auto& what : {backup, empty, away}) {  // the last as a memory stick that is back, after its empty place
        std::filesystem::rename(data, folder / "old");
        std::filesystem::rename(what, data);
        // An empty folder and the returning copy may be written to; the backup holds an older
        // state of the same player and must be refused.
        if (what != backup) {
            play(5);
            {
                // The full disk lasts only for this block. The save after it shows that one failed
                // attempt doesn't keep the next from succeeding.
                const FullDisk disk;
                EXPECT_THROW(play(6), std::system_error);
            }
            play(6);
            EXPECT_EQ(StarsOf(manager->User->Descriptor), 6) << what;
        } else {
            // Saving and converting must both refuse, and the record must stay the same to the
            // letter.
            const std::string before = Saved("-1.json");
            EXPECT_THROW(play(5), std::runtime_error) << "the player is told";
            EXPECT_THROW(manager->UserList->ConvertToGuestUser(*manager->User, JsonNode::Object({{"id", 7}})), std::runtime_error);
            EXPECT_EQ(Saved("-1.json"), before);
        }
        // Puts the original folder back after each round, so the next one starts from it and the
        // last save below goes there.
        std::filesystem::rename(data, what);
        std::filesystem::rename(folder / "old", data);
    }
    play(7);
    EXPECT_EQ(StarsOf(manager->User->Descriptor), 7);
}

// Whenever the game breaks off meanwhile, a player who is deleted is there, or gone for good.
TEST_F(Users, ADeletedPlayerStaysAway) {
    SuddenEnd end;
    int deleted = 0;
    constexpr int ENDS = 100;
    for (int i = 1; i <= ENDS; ++i) {
        UserList list;
        list.Load();
        // The first is made before the second, and both have the same stars, so only the id tells
        // who was to go.
        const int stays = Join(list, i)->ID(), goes = Join(list, i)->ID();
        end.Of([&] { list.RemoveKnownUserData(goes); });
        UserList next;
        next.Load();
        // Either outcome is right, depending on when the end came. It is read from the disk by a
        // new list, as the game would at its next start.
        const bool isGone = !next.ContainsUser(goes);
        deleted += isGone;
        end.WorkWasDone(isGone);
        // Rebuilding from the records must give the same answer as the list did. A player counted
        // as gone whose record was left behind would come back here.
        std::filesystem::remove(folder / "data/Users.json");
        UserList rebuilt;
        rebuilt.Load();
        ASSERT_EQ(rebuilt.ContainsUser(goes), !isGone);
        ASSERT_EQ(StarsOf(rebuilt.GetUserFromId(stays)), i);
        for (const int id : {stays, goes}) rebuilt.RemoveKnownUserData(id);
    }
    // Of 100 ends, more than 5 and fewer than 100 must let the deletion through; otherwise the
    // ends didn't fall into the middle of the work.
    EXPECT_GT(deleted, ENDS / 20) << "the ends came too early";
    EXPECT_LT(deleted, ENDS) << "the ends came too late";
    TakeFaults();
}

// Whoever deletes a player to make room on a full disk gets the room. Where even that is not enough, the next start goes on with it.
TEST_F(Users, APlayerCanBeDeletedWhateverTheDiskSays) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    std::ofstream(user->Descriptor->CacheDirectory() / "selfie.jpg") << "picture";
    // A folder with something in it occupies the name under which the new list is written, so the
    // list can't be saved until it is cleared away.
    const auto inTheWay = folder / "data/Users.json.new/full";
    std::filesystem::create_directories(inTheWay);
    list.RemoveKnownUserData(user->ID());
    EXPECT_TRUE(list.KnownUsers.empty());
    // The pictures must be gone at once, though the list could not be saved. That the record is
    // gone, too, is checked only after the next start.
    EXPECT_FALSE(std::filesystem::exists(user->Descriptor->CacheDirectory()));
    std::filesystem::remove_all(inTheWay.parent_path());
    UserList next;
    next.Load();
    EXPECT_TRUE(next.KnownUsers.empty());
    EXPECT_FALSE(std::filesystem::exists(user->Filepath));
    EXPECT_EQ(TakeFaults().size(), 1u);
}

// Whenever the program ends or the disk is full while a player becomes a guest, the player is there, with progress and pictures, under the
// old id or the new one.
TEST_F(Users, NothingLosesWhoBecomesAGuest) {
    constexpr int ENDS = 200;
    for (const auto kind : {SuddenEnd::Kind::Kill, SuddenEnd::Kind::FullDisk}) {
        SuddenEnd end(kind);
        int converted = 0;
        for (int i = 1; i <= ENDS; ++i) {
            manager->UserList = std::make_shared<UserList>();
            manager->UserList->Load();
            manager->User = Join(*manager->UserList, i);
            // Noted before the conversion, which can change the id that the user reports.
            const int id = manager->User->ID();
            std::ofstream(manager->User->Descriptor->CacheDirectory() / "selfie.jpg") << "picture";
            end.Of([&] {
                const auto account = JsonNode::Parse(R"({"id": )" + std::to_string(1000 + i) + R"(, "password": "key"})");
                // The two steps are guarded separately, so the save is still tried after a
                // conversion that failed, as it would be in a running game.
                Platform::Guard("the conversion", [&] { manager->UserList->ConvertToGuestUser(*manager->User, account); });
                Platform::Guard("the game's next save", [&] { manager->SaveLocally(); });
            });

            UserList after;
            after.Load();
            ASSERT_EQ(after.KnownUsers.size(), 1u);
            const auto player = after.KnownUsers.front();
            // Ids given out offline are negative and the account's is 1000 plus the round, so the
            // sign alone tells below whether the conversion went through.
            ASSERT_TRUE(player->UserID == id || player->UserID == 1000 + i);
            converted += player->UserID > 0;
            end.WorkWasDone(player->UserID > 0);
            ASSERT_EQ(StarsOf(player), i) << player->UserID;
            ASSERT_TRUE(std::filesystem::exists(player->CacheDirectory() / "selfie.jpg")) << player->UserID;
            // Clears the folder for the next round, which again expects to find exactly one
            // player.
            after.RemoveKnownUserData(player->UserID);
        }
        EXPECT_GT(converted, ENDS / 20) << "the ends came too early";
        EXPECT_LT(converted, ENDS) << "the ends came too late";
    }
    TakeFaults();
}

// A memory stick is full when the list is to name the new id, has room again, and is full once more at the last save.
TEST_F(Users, AGuestOnAMemoryStickKeepsWhatWasWonSince) {
    UserList list;
    list.Load();
    const auto user = Join(list, 3);
    // Called on the user and not on the list, so the record changes its id without the list's part
    // in a conversion.
    user->ConvertToGuestUser(JsonNode::Object({{"id", 1001}, {"password", "key"}}));
    dynamic_cast<Progress&>(*user->Profile).Stars = 4;
    user->Save();
    list.Save();
    hasSecondNames = false;
    // The name for the new record is occupied, so this save must fail. The 4 stars saved before it
    // have to remain readable under 1001.
    const auto inTheWay = folder / "data/1001.json.new/full";
    std::filesystem::create_directories(inTheWay);
    EXPECT_THROW(user->Save(), std::system_error);
    hasSecondNames = true;
    std::filesystem::remove_all(inTheWay.parent_path());

    UserList next;
    next.Load();
    ASSERT_EQ(next.KnownUsers.size(), 1u);
    EXPECT_EQ(next.KnownUsers.front()->UserID, 1001);
    EXPECT_EQ(StarsOf(next.KnownUsers.front()), 4);
    EXPECT_EQ(TakeFaults().size(), 1u);
}

TEST_F(Users, OneErrorOfTheDiskSplitsNobodyWhoBecomesAGuest) {
    // Each round lets a later folder fail, from the first to the fifth that is synchronised during
    // the conversion.
    for (int fault = 1; fault <= 5; ++fault) {
        manager->UserList = std::make_shared<UserList>();
        manager->UserList->Load();
        manager->User = Join(*manager->UserList, 1);
        std::ofstream(manager->User->Descriptor->CacheDirectory() / "selfie.jpg") << "picture";
        badFolder = fault;
        Platform::Guard("the conversion", [&] {
            manager->UserList->ConvertToGuestUser(*manager->User, JsonNode::Object({{"id", 1000 + fault}, {"password", "key"}}));
        });
        // A conversion that synchronises fewer folders than that would leave the count running,
        // and the save below would get the error.
        badFolder = 0;
        // The save after the error goes to 2 stars. If the player had been split, there would be
        // two entries now, or one that still has 1.
        dynamic_cast<Progress&>(*manager->User->Profile).Stars = 2;
        manager->SaveLocally();

        UserList after;
        after.Load();
        ASSERT_EQ(after.KnownUsers.size(), 1u) << fault;
        const auto player = after.KnownUsers.front();
        EXPECT_EQ(StarsOf(player), 2) << fault;
        EXPECT_TRUE(std::filesystem::exists(player->CacheDirectory() / "selfie.jpg")) << fault;
        after.RemoveKnownUserData(player->UserID);
    }
    // Four of the five rounds at least must have met the error; the conversion may be over before
    // it gets to a fifth folder.
    EXPECT_GE(TakeFaults().size(), 4u) << "the disk was never asked";
}
