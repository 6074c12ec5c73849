/*
 * Tries out what the game keeps on disk, in a data folder inside the test world's own. Text goes
 * through Files, which replaces a file as a whole and refuses names that lead out of a folder. A
 * lock keeps a second user out of the folder until the first is done. Device and Preferences are
 * built without a path and keep their values in the folder that a living Files object was given.
 */
#include <gtest/gtest.h>

#include "platform/core/Device.h"
#include "platform/core/Files.h"
#include "platform/core/FolderLock.h"
#include "platform/core/Preferences.h"
#include "platform/core/Ref.h"
#include "support/TinyWorld.h"

using namespace Platform;

class FilesTest : public TinyWorld {
protected:
    std::filesystem::path data = folder / "data";
};

TEST_F(FilesTest, TextIsReplacedWhole) {
    const auto file = data / "a.txt";
    EXPECT_THROW(Files::ReadText(file), std::system_error);
    Files::WriteText(file, "a long first text");
    // Shorter than the first text, so any remains of that one would show.
    Files::WriteText(file, "Tŷ");
    EXPECT_EQ(Files::ReadText(file), "Tŷ");
    // The file starts with a byte order mark, which Read shows and ReadText leaves out.
    EXPECT_EQ(Files::Read(file), "\xEF\xBB\xBFTŷ");
    // One entry: writing leaves no helper file beside the text.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(data), {}), 1);
    EXPECT_THROW(Files::WriteText(data / "none/a.txt", "a"), std::system_error);
}

TEST_F(FilesTest, NamesStayInTheirFolder) {
    // Two dots at the start of a longer name are harmless; only ".." as a whole part leads
    // upwards.
    EXPECT_EQ(Files::Inside(data, "pictures/..a.png"), data / "pictures/..a.png");
    for (const std::string name : {"", ".", "..", "a/../../b", "/etc/passwd", "a\\b", "a/", "./a"})
        EXPECT_THROW(Files::Inside(data, name), std::invalid_argument) << name;
    // The length is given because a plain literal would end at the zero byte.
    EXPECT_THROW(Files::Inside(data, std::string_view("a\0b", 3)), std::invalid_argument);
}

TEST_F(FilesTest, OneProgramAtATimeUsesAFolder) {
    auto first = std::make_unique<FolderLock>(data);
    EXPECT_THROW(FolderLock(data, std::chrono::milliseconds(30)), std::runtime_error);
    // Lets go after 50 ms, while the lock below, with its default patience, is already waiting.
    std::thread closing([&first] {
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
        first.reset();
    });
    EXPECT_NO_THROW(FolderLock{data}) << "the first one was closing";
    closing.join();
}

TEST_F(FilesTest, AnInstallationRemembers) {
    const Files files(data);
    const std::string id = Device().UniqueId();
    EXPECT_EQ(id.size(), 32u);
    EXPECT_EQ(Device().UniqueId(), id);

    Preferences().Set("notificationCount", 3);
    // Each call makes a new object, so the 3 must come from what was stored.
    EXPECT_EQ(Preferences().Get("notificationCount"), 3);
    EXPECT_EQ(Preferences().Get("other", 5), 5);

    // A file cut off in the middle counts as empty: the value falls back to 0 and one fault is
    // told.
    Files::WriteText(data / "Preferences.json", "{\"notif");
    EXPECT_EQ(Preferences().Get("notificationCount"), 0);
    EXPECT_EQ(TakeFaults().size(), 1u);
}
