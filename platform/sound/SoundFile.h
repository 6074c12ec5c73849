#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Platform {

// Plain sound: 16-bit values, the channels of one moment side by side.
struct Samples {
    std::vector<std::int16_t> Values;
    int Channels = 1;  // 1 or 2
    int Rate = 44100;  // moments a second

    std::size_t Count() const { return Values.size() / Channels; }
    float Length() const { return static_cast<float>(Count()) / Rate; }
};

// Sound files in memory: WAV, Ogg Vorbis and MP3. All throw std::runtime_error for bytes that are none of these.
namespace SoundFile {

Samples Decode(std::string_view bytes);
float Length(std::string_view bytes);  // seconds, from the file's head
std::string EncodeWav(const Samples& samples);

// A file read piece by piece. The bytes must outlive it.
class Reader {
public:
    explicit Reader(std::string_view bytes);
    ~Reader();

    int Channels() const;
    int Rate() const;
    long At() const;            // the next moment
    void Seek(long moment);     // exact at the start; elsewhere an Ogg file goes on up to 0.05 seconds beside it
    Samples Read(int moments);  // fewer at the end, then none

private:
    struct Opened;
    std::unique_ptr<Opened> opened;
};

}  // namespace SoundFile

}  // namespace Platform
