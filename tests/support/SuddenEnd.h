#pragma once

#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <functional>
#include <random>

#include "support/FullDisk.h"

// Breaks into the work of a copy of this program at a random moment. Told whether the work was done by then, it finds out how long that
// takes on this machine.
class SuddenEnd {
public:
    enum class Kind {
        Kill,
        FullDisk  // from that moment on; the work goes on as well as it can
    };
    explicit SuddenEnd(Kind kind = Kind::Kill) : kind(kind) {}

    void Of(const std::function<void()>& work) {
        const useconds_t moment = 1 + chance() % static_cast<unsigned>(patience);
        const pid_t copy = fork();
        if (copy == 0) {
            if (kind == Kind::FullDisk) {
                signal(SIGALRM, [](int) { ::FullDisk::Fill(); });
                ualarm(moment, 0);
            }
            work();
            _exit(0);
        }
        if (kind == Kind::Kill) {
            usleep(moment);
            kill(copy, SIGKILL);
        }
        waitpid(copy, nullptr, 0);
    }
    void WorkWasDone(bool done) { patience = std::clamp(patience * (done ? 0.8 : 1.6), 100.0, 500000.0); }

private:
    Kind kind;
    std::mt19937 chance{1};
    double patience = 4000;  // microseconds
};
