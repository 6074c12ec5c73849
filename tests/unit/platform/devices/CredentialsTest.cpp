/*
 * Exercises credentials kept in a JSON file under an account's number. Values are mostly written
 * through one Credentials object and read through another on the same file, so what counts is what
 * reached the disk. Read tells a missing entry, an empty string, from a file that can't be read,
 * nullopt; in that second case Store throws instead of writing.
 */
#include <fstream>

#include "platform/core/Ref.h"
#include "platform/devices/Credentials.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

class CredentialsTest : public TinyWorld {
protected:
    const std::filesystem::path file = folder / "private/credentials.json";
};

}  // namespace

TEST_F(CredentialsTest, LastUntilDeletedAndFollowTheirAccount) {
    {
        Credentials credentials({.File = file});
        EXPECT_EQ(credentials.Read(7), "");
        credentials.Store(7, "dove \"olive\" ž");
        credentials.Store(8, "raven");
        credentials.Store(9, "ark");
        credentials.Delete(9);
        credentials.Move(7, 70);
        // Moving an entry onto itself must not delete it.
        credentials.Move(8, 8);
        // Account 9 was deleted above, so there is nothing to move and "raven" has to survive.
        credentials.Move(9, 8);
    }
    const Credentials credentials({.File = file});
    EXPECT_EQ(credentials.Read(70), "dove \"olive\" ž");
    EXPECT_EQ(credentials.Read(7), "");
    EXPECT_EQ(credentials.Read(8), "raven") << "nothing moved onto it";
    EXPECT_EQ(credentials.Read(9), "");
}

TEST_F(CredentialsTest, OnlyTheirOwnerReadsTheFile) {
    using std::filesystem::perms;
    Credentials credentials({.File = file});
    credentials.Store(1, "a");
    // Opens the file to everyone, so the next Store has to narrow the rights again and not just
    // keep what it finds.
    std::filesystem::permissions(file, perms::all);
    credentials.Store(2, "b");
    EXPECT_EQ(std::filesystem::status(file).permissions(), perms::owner_read | perms::owner_write);
}

TEST_F(CredentialsTest, ADamagedFileIsSetAsideAndNeverQuoted) {
    std::filesystem::create_directories(file.parent_path());
    // The JSON breaks off inside its second key. The fault expected below names the path alone and
    // none of this text.
    std::ofstream(file) << R"({"1": "secret, "2)";
    Credentials credentials({.File = file});
    EXPECT_EQ(credentials.Read(1), "");
    credentials.Store(2, "new");
    EXPECT_EQ(Credentials({.File = file}).Read(2), "new");
    EXPECT_TRUE(std::filesystem::exists(file.string() + ".damaged"));
    EXPECT_EQ(TakeFaults(), std::vector<std::string>{"The credentials in " + file.string() + " are damaged"});
}

TEST_F(CredentialsTest, AFileThatCantBeReadJustNowIsNotReplaced) {
    const auto aside = folder / "aside";
    Credentials({.File = file}).Store(1, "a");
    std::filesystem::rename(file, aside);
    std::filesystem::create_symlink("/proc/self/mem", file);  // opens, and can't be read
    Credentials credentials({.File = file});
    EXPECT_EQ(credentials.Read(1), std::nullopt);
    EXPECT_THROW(credentials.Store(2, "b"), std::system_error);
    // The rename replaces the link itself. The same object then reads "a", so it must not have
    // remembered the failure.
    std::filesystem::rename(aside, file);
    EXPECT_EQ(credentials.Read(1), "a");
    // Both the Read and the Store failed, yet one fault is logged.
    EXPECT_EQ(TakeFaults().size(), 1u);
}
