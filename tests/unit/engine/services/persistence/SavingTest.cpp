#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

#include "services/persistence/PersistedRecord.h"
#include "services/persistence/RootPersistable.h"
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
        std::fill(diary.Pages.begin(), diary.Pages.end(), ++diary.Saves);
        diary.Save();
    }
}

}  // namespace

class SavingTest : public TinyWorld {};

TEST_F(SavingTest, NoKillLosesTheRecord) {
    constexpr int KILLS = 300;
    std::mt19937 chance(1);
    const auto file = folder / "data/diary.json";
    Diary(file).Save();
    int saves = 0;
    double patience = 4000;  // microseconds; it finds out how long a save takes on this machine
    for (int i = 0; i < KILLS; ++i) {
        Diary diary(file);
        ASSERT_TRUE(diary.Load());
        ASSERT_GE(diary.Saves, saves);
        ASSERT_EQ(diary.Pages, std::vector<int>(20000, diary.Saves));
        patience = std::max(patience * (diary.Saves > saves ? 0.9 : 1.2), 100.0);
        saves = diary.Saves;

        const pid_t saver = fork();
        if (saver == 0) SaveForEver(diary);
        usleep(chance() % static_cast<unsigned>(patience));
        kill(saver, SIGKILL);
        waitpid(saver, nullptr, 0);
    }
    EXPECT_GT(saves, KILLS / 10) << "hardly any save was finished: the kills came too early";
}
