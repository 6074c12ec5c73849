/*
 * Closes the card of running speakers from outside, on SDL's dummy driver, and checks that further
 * calls of Work lead to a card that fetches sound again.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <thread>

#include "platform/sound/Speakers.h"

using namespace Platform;

TEST(Speakers, TakeTheNextCardWhenTheirsIsPulledOut) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    std::atomic<int> fetched = 0;
    Speakers speakers(44100, [&](float*, int moments) { fetched += moments; });
    const auto fetches = [&] {
        const int before = fetched;
        for (int i = 0; i < 300 && fetched == before; ++i) {
            speakers.Work();
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
        return fetched > before;
    };
    ASSERT_TRUE(fetches());
    // SDL numbers cards opened this way from 2 up, so this closes the speakers' card without
    // knowing its number.
    for (SDL_AudioDeviceID card = 2; card < 16; ++card) SDL_CloseAudioDevice(card);
    EXPECT_FALSE(speakers.Work()) << "until then the frames take the sound";
    EXPECT_TRUE(fetches());
    EXPECT_TRUE(speakers.Work());
    SDL_setenv("SDL_AUDIODRIVER", "", 1);
}
