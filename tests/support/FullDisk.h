#pragma once

#include <signal.h>
#include <sys/resource.h>

// While one lives, nothing more can be written into files, as on a full disk.
class FullDisk {
public:
    FullDisk() { Fill(); }
    ~FullDisk() { Allow(RLIM_INFINITY); }
    FullDisk(const FullDisk&) = delete;

    // Safe in a signal handler.
    static void Fill() {
        signal(SIGXFSZ, SIG_IGN);
        Allow(0);
    }

private:
    static void Allow(rlim_t bytes) {
        rlimit limit{};
        getrlimit(RLIMIT_FSIZE, &limit);
        limit.rlim_cur = bytes < limit.rlim_max ? bytes : limit.rlim_max;
        setrlimit(RLIMIT_FSIZE, &limit);
    }
};
