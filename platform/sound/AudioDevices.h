#pragma once

namespace Platform {

// Makes the machine's sound devices reachable while it lives. Without any, nothing is written to the log.
class AudioDevices {
public:
    AudioDevices();
    ~AudioDevices();
    AudioDevices(const AudioDevices&) = delete;
    AudioDevices& operator=(const AudioDevices&) = delete;

    bool Exist() const { return exist; }

private:
    bool exist;
};

}  // namespace Platform
