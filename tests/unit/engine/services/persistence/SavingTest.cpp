/*
 * Breaks off a Diary that is being saved over and over, and checks at each new start that the file
 * still loads and holds one whole save.
 */
#include <gtest/gtest.h>

#include "engine/services/persistence/PersistedRecord.h"
#include "engine/services/persistence/RootPersistable.h"
#include "support/SuddenEnd.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

// Every entry says how often the record has been saved.
class Diary : public RootPersistable {
public:
    using RootPersistable::RootPersistable;

    int Saves = 0;
    std::vector<int> Pages = std::vector<int>(20000);

    PERSISTED(Diary, RootPersistable, Saves, Pages)
};
PERSISTED_RECORD(Diary)

[[noreturn]] void SaveForEver(Diary& diary) {
    while (true) {
        // Filling all the pages with the number of the save makes a mixture of two saves show up
        // as unequal pages.
        std::fill(diary.Pages.begin(), diary.Pages.end(), ++diary.Saves);
        diary.Save();
    }
}

}  // namespace

class SavingTest : public TinyWorld {};

TEST_F(SavingTest, NoKillLosesTheRecord) {
    constexpr int KILLS = 300;
    const auto file = folder / "data/diary.json";
    Diary(file).Save();
    int saves = 0;
    SuddenEnd end;
    for (int i = 0; i < KILLS; ++i) {
        Diary diary(file);
        ASSERT_TRUE(diary.Load());
        // A count below the one loaded last time would mean that a finished save was lost.
        ASSERT_GE(diary.Saves, saves);
        ASSERT_EQ(diary.Pages, std::vector<int>(20000, diary.Saves));
        if (i > 0) end.WorkWasDone(diary.Saves > saves);
        saves = diary.Saves;

        end.Of([&] { SaveForEver(diary); });
    }
    EXPECT_GT(saves, KILLS / 10) << "hardly any save was finished: the kills came too early";
}
