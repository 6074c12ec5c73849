/*
 * Reads and writes sound files in memory through libsndfile, whose file calls are led to a Memory
 * by the table IO. Decode draws blocks from a Reader until one comes back empty, while Length
 * opens the file without decoding it all. EncodeWav goes the other way and lets the library write
 * into a growing string.
 */
#include "platform/sound/SoundFile.h"

#include <sndfile.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <memory>
#include <stdexcept>

namespace Platform::SoundFile {
namespace {

// A file in memory, as the library wants to see one.
struct Memory {
    std::string_view Read;
    std::string Written;
    sf_count_t At = 0;

    // A Memory is either read or written, so one of the two is empty and the larger is the size.
    sf_count_t Size() const { return static_cast<sf_count_t>(std::max(Read.size(), Written.size())); }
};

SF_VIRTUAL_IO IO = {
    [](void* file) { return static_cast<Memory*>(file)->Size(); },
    [](sf_count_t offset, int whence, void* file) {
        Memory& memory = *static_cast<Memory*>(file);
        const sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? memory.At : memory.Size();
        // Clamped, so that the place stays within the bytes and the counts in the calls below
        // can't become negative.
        return memory.At = std::clamp<sf_count_t>(from + offset, 0, memory.Size());
    },
    [](void* to, sf_count_t count, void* file) {
        Memory& memory = *static_cast<Memory*>(file);
        count = std::min(count, memory.Size() - memory.At);
        std::memcpy(to, memory.Read.data() + memory.At, count);
        memory.At += count;
        return count;
    },
    [](const void* from, sf_count_t count, void* file) {
        Memory& memory = *static_cast<Memory*>(file);
        // The library goes back to complete the head, so a write may lie inside what is there: 4
        // bytes at place 4 of 44 leave the size at 44.
        memory.Written.resize(std::max<std::size_t>(memory.Written.size(), memory.At + count));
        std::memcpy(memory.Written.data() + memory.At, from, count);
        memory.At += count;
        return count;
    },
    [](void* file) { return static_cast<Memory*>(file)->At; },
};

using File = std::unique_ptr<SNDFILE, int (*)(SNDFILE*)>;

File Open(Memory& memory, int mode, SF_INFO& info) {
    File file(sf_open_virtual(&IO, mode, &info, &memory), sf_close);
    if (!file) throw std::runtime_error(std::string("no sound: ") + sf_strerror(nullptr));
    return file;
}

File OpenToRead(Memory& memory, SF_INFO& info) {
    File file = Open(memory, SFM_READ, info);
    if (info.channels > 2) throw std::runtime_error("has " + std::to_string(info.channels) + " channels; 2 are the most");
    return file;
}

std::int16_t To16Bit(float value) {
    // Full scale is 32768, one more than fits: 1.0 becomes 32767, -1.0 becomes -32768 and 0.5
    // becomes 16384.
    return static_cast<std::int16_t>(std::clamp(std::lrint(value * 32768), -32768l, 32767l));
}

}  // namespace

struct Reader::Opened {
    explicit Opened(std::string_view bytes) : Bytes{bytes}, File(OpenToRead(Bytes, Info)) {}

    // The order of these members matters: opening the file needs Bytes and Info, and closing it
    // comes before they go. The library keeps the address of Bytes, so an Opened must not move;
    // the Reader holds it by pointer.
    Memory Bytes;
    SF_INFO Info{};
    SoundFile::File File;
    long At = 0;
};

Reader::Reader(std::string_view bytes) : opened(std::make_unique<Opened>(bytes)) {}
Reader::~Reader() = default;

int Reader::Channels() const {
    return opened->Info.channels;
}
int Reader::Rate() const {
    return opened->Info.samplerate;
}
long Reader::At() const {
    return opened->At;
}

void Reader::Seek(long moment) {
    if (moment != opened->At) opened->At = std::max<long>(sf_seek(opened->File.get(), moment, SEEK_SET), 0);
}

Samples Reader::Read(int moments) {
    std::vector<float> block(static_cast<std::size_t>(moments) * Channels());
    // Counts moments, not values: if 1000 of 2048 stereo moments are left, 2000 of the 4096 floats
    // are filled and kept. Floats also hold peaks beyond full scale, which To16Bit then clamps.
    const sf_count_t count = sf_readf_float(opened->File.get(), block.data(), moments);
    opened->At += count;
    Samples samples{std::vector<std::int16_t>(count * Channels()), Channels(), Rate()};
    std::transform(block.begin(), block.begin() + static_cast<std::ptrdiff_t>(samples.Values.size()), samples.Values.begin(), To16Bit);
    return samples;
}

Samples Decode(std::string_view bytes) {
    Reader reader(bytes);
    Samples samples{{}, reader.Channels(), reader.Rate()};
    // Block by block: the length that a file claims can't be trusted.
    for (Samples block = reader.Read(16384); !block.Values.empty(); block = reader.Read(16384))
        samples.Values.insert(samples.Values.end(), block.Values.begin(), block.Values.end());
    return samples;
}

float Length(std::string_view bytes) {
    Memory memory{bytes};
    SF_INFO info{};
    const File file = OpenToRead(memory, info);
    return static_cast<float>(info.frames) / info.samplerate;
}

std::string EncodeWav(const Samples& samples) {
    Memory memory;
    SF_INFO info{};
    info.samplerate = samples.Rate;
    info.channels = samples.Channels;
    info.format = SF_FORMAT_WAV | SF_FORMAT_PCM_16;
    File file = Open(memory, SFM_WRITE, info);
    // This call counts single values, so both channels are included.
    sf_write_short(file.get(), samples.Values.data(), static_cast<sf_count_t>(samples.Values.size()));
    // Must come before the result is taken, since closing still writes to the memory.
    file.reset();  // completes the head
    return std::move(memory.Written);
}

}  // namespace Platform::SoundFile
