#pragma once

#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <functional>
#include <random>

// Kills a copy of this program at a random moment of its work. Told whether the work was done by then, it finds out how long that takes
// on this machine.
class SuddenEnd {
public:
    void Of(const std::function<void()>& work) {
        const pid_t copy = fork();
        if (copy == 0) {
            work();
            _exit(0);
        }
        usleep(chance() % static_cast<unsigned>(patience));
        kill(copy, SIGKILL);
        waitpid(copy, nullptr, 0);
    }
    void WorkWasDone(bool done) { patience = std::clamp(patience * (done ? 0.9 : 1.2), 100.0, 500000.0); }

private:
    std::mt19937 chance{1};
    double patience = 4000;  // microseconds
};
