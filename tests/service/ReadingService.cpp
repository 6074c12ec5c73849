/*
 * Turns a recording's name into MP3 bytes. Record splits the name into story and language, takes
 * the pages with their times from that language's paging file and lays each page's speech, or a
 * melody where there is none, into one buffer at the page's start. Sound is one channel of floats
 * at RATE throughout, so seconds times RATE is a position in it. Read stands before this, keeps
 * each result and lets one caller in at a time.
 */
#include "service/ReadingService.h"

#include <sndfile.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <map>
#include <nlohmann/json.hpp>
#include <numbers>
#include <vector>

namespace {

// Nothing here resamples: samples from the speech file are copied as they are, so another rate
// would change pitch and length.
constexpr int RATE = 22050;    // that of the speech program
// Taken off the time a page has, so that its sound ends before the next page starts.
constexpr float PAUSE = 0.4f;  // seconds after each page
using Sound = std::vector<float>;

struct Tongue {
    const char* Language;  // in the names of the paging files
    const char* Voice;
};
const std::map<std::string, Tongue> TONGUES = {{"en", {"English", "en-gb+f2"}},
                                               {"cy", {"Welsh", "cy+f2"}},
                                               {"sr", {"Serbian", "sr+f2"}},
                                               {"sq", {"Albanian", "sq+f2"}},
                                               {"pt", {"BrazilianPortuguese", "pt-br+f2"}}};

struct Page {
    std::string Text;
    float Start, End;  // seconds
};

// The pages of all sections in the order of the file, empty for an unknown story. The story
// "jesus_is_alive" is found under the name "jesus_is_alive_main_text". Record takes the end of the
// last page as the end of the whole, so the order matters.
std::vector<Page> PagesOf(const std::filesystem::path& assets, const std::string& story, const std::string& language) {
    std::ifstream file(assets / "WorldDefinition/BibleStoryPagingData" / ("BibleStoryPagingData_" + language + ".json"));
    std::vector<Page> pages;
    const auto data = nlohmann::json::parse(file);
    for (const auto& one : data["languageDatas"][0]["Stories"]) {
        if (one["StoryName"].get<std::string>() != story + "_main_text") continue;
        for (const auto& section : one["Sections"])
            for (const auto& page : section["Pages"]) pages.push_back({page["PageText"], page["AudioStartTime"], page["AudioEndTime"]});
    }
    return pages;
}

// Without tags and verse numbers; a heading is followed by a rest.
std::string Spoken(const std::string& text) {
    std::string words;
    for (std::size_t at = 0; at < text.size(); ++at) {
        static const std::string NUMBERS[] = {"\u2070", "\u00B9", "\u00B2", "\u00B3", "\u2074", "\u2075",
                                              "\u2076", "\u2077", "\u2078", "\u2079", "\u2013"};
        // These signs take two or three bytes in UTF-8, so they are compared as strings, not as
        // single chars. After a match `at` moves on by the size less one, as the loop adds the
        // last step itself.
        const auto number = std::find_if(std::begin(NUMBERS), std::end(NUMBERS),
                                         [&](const std::string& one) { return text.compare(at, one.size(), one) == 0; });
        if (number != std::end(NUMBERS))
            at += number->size() - 1;
        else if (text[at] == '<')
            words += text.compare(at, 4, "</b>") == 0 ? "." : "", at = text.find('>', at);
        else
            words += text[at];
    }
    return words;
}

// Empty when there is no such program on this machine.
Sound Speak(const std::string& words, const char* voice, int speed) {
    char file[] = "/tmp/reading-XXXXXX";
    // mkstemp writes the final name into `file` and creates it; only the name is needed, so the
    // descriptor is closed at once.
    close(mkstemp(file));
    const std::string rate = std::to_string(speed);
    // No shell takes part, so the words need no quoting. The "--" ends the options, so a text that
    // begins with a dash is still read as text.
    const char* arguments[] = {"espeak-ng", "-v", voice, "-s", rate.c_str(), "-w", file, "--", words.c_str(), nullptr};
    Sound sound;
    pid_t process = 0;
    // Not zero from the start, so a program that can't be started counts as failed and the sound
    // stays empty.
    int status = 1;
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, const_cast<char**>(arguments), environ) == 0) waitpid(process, &status, 0);
    SF_INFO info{};
    if (SNDFILE* speech = status == 0 ? sf_open(file, SFM_READ, &info) : nullptr) {
        sound.resize(info.frames);
        sf_readf_float(speech, sound.data(), info.frames);
        sf_close(speech);
    }
    std::remove(file);
    return sound;
}

// So fast that it fills the page's time.
Sound SpeakWithin(float seconds, const std::string& words, const char* voice) {
    constexpr int CALM = 130;  // words a minute
    // The first pass only measures. If the calm reading takes 12 seconds and the page has 10, the
    // second runs at 130 * 12 / 10 * 1.03, that is 160 words a minute; the 1.03 leaves a little to
    // spare. Below 100 it doesn't go, so short texts end early. Without a speech program both
    // passes are empty, and so is the result.
    const float needed = static_cast<float>(Speak(words, voice, CALM).size()) / RATE;
    return Speak(words, voice, std::max(static_cast<int>(CALM * needed / seconds * 1.03f), 100));
}

// Plucked strings that climb and come home, once a page.
Sound Play(float seconds) {
    constexpr int STEPS[] = {0, 2, 4, 7, 4, 9, 7, 4, 2, 4, 7, 12, 9, 7, 4, 2};  // half tones above the first string
    constexpr float BEAT = 0.6f;
    Sound sound(static_cast<std::size_t>(seconds * RATE));
    // The last two beats stay free for the fading: 6.5 seconds hold 10 beats, hence 8 notes, the
    // last of them at 4.2 seconds. Even the shortest page gets one note.
    const int notes = std::max(static_cast<int>(seconds / BEAT) - 2, 1);
    for (int note = 0; note < notes; ++note) {
        // Twelve half tones double the pitch, so step 7 gives about 330 Hz. The last note is step
        // 0 wherever the pattern stands, which brings the melody home to 220 Hz.
        const float pitch = 220 * std::pow(2.0f, static_cast<float>(note + 1 == notes ? 0 : STEPS[note % 16]) / 12);
        const auto begin = static_cast<std::size_t>(note * BEAT * RATE);
        for (std::size_t i = begin; i < sound.size(); ++i) {
            const float time = static_cast<float>(i - begin) / RATE, turn = 2 * std::numbers::pi_v<float> * pitch * time;
            // Each note rises within 5 milliseconds, so that it doesn't click, and then dies away.
            // Notes ring on into later ones and add up, but a note has faded to about a sixth
            // after one beat, so the sum stays below 0.25.
            sound[i] += 0.16f * std::exp(-3 * time) * std::min(time * 200, 1.0f) * (std::sin(turn) + 0.3f * std::sin(2 * turn));
        }
    }
    return sound;
}

// The encoder writes to a named file, so the bytes go through a temporary one that is removed
// after reading.
std::string AsMp3(const Sound& sound) {
    char file[] = "/tmp/reading-XXXXXX";
    close(mkstemp(file));
    SF_INFO info{.samplerate = RATE, .channels = 1, .format = SF_FORMAT_MPEG | SF_FORMAT_MPEG_LAYER_III};
    if (SNDFILE* out = sf_open(file, SFM_WRITE, &info)) {
        sf_writef_float(out, sound.data(), static_cast<sf_count_t>(sound.size()));
        sf_close(out);
    }
    std::ifstream in(file, std::ios::binary);
    std::string bytes{std::istreambuf_iterator<char>(in), {}};
    std::remove(file);
    return bytes;
}

}  // namespace

std::string ReadingService::Read(const std::string& name) {
    const std::lock_guard lock(mutex);
    // The entry is made before the recording, so a name without a story is remembered as empty and
    // not looked up again. The lock is held while recording, so other callers wait, for other
    // names too.
    const auto [recording, isNew] = recordings.try_emplace(name);
    if (isNew) recording->second = Record(name);
    return recording->second;
}

std::string ReadingService::Record(const std::string& name) const {
    // "jesus_is_alive_en" is cut at its last underscore into the story "jesus_is_alive" and the
    // language "en". Without an underscore the whole name is taken as the language.
    const auto tongue = TONGUES.find(name.substr(name.find_last_of('_') + 1));
    if (tongue == TONGUES.end()) return {};
    const std::vector<Page> pages = PagesOf(assets, name.substr(0, name.find_last_of('_')), tongue->second.Language);
    if (pages.empty()) return {};
    // Filled with zeros, so what no page covers is silence.
    Sound recording(static_cast<std::size_t>(pages.back().End * RATE));
    for (const Page& page : pages) {
        const float room = page.End - page.Start - PAUSE;
        Sound sound = SpeakWithin(room, Spoken(page.Text), tongue->second.Voice);
        if (sound.empty()) sound = Play(room);
        const auto start = static_cast<std::size_t>(page.Start * RATE);
        // Copied, not mixed: where a sound runs into the next page, that page replaces the rest,
        // and at the end of the recording it is cut. The subtraction needs each page to start no
        // later than the last one ends.
        std::copy_n(sound.begin(), std::min(sound.size(), recording.size() - start), recording.begin() + static_cast<long>(start));
    }
    return AsMp3(recording);
}
