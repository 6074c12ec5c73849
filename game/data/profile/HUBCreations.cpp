/*
 * Holds the player's posts and merges those read from storage with those already here. Own posts
 * come first in the merge, read ones join unless they are the same, and the result is sorted by
 * time.
 */
#include "game/data/profile/HUBCreations.h"

#include <algorithm>
#include <tuple>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(HUBCreations)

static bool IsSame(const PrayerDef& a, const PrayerDef& b) {
    const auto& here = a.Image.LocalURL;
    const auto& there = b.Image.LocalURL;
    // A picture path missing on one side does not make two posts different, as FromJson may have
    // cleared it.
    return a.CreatedAt.ToJson() == b.CreatedAt.ToJson() && a.Text == b.Text && a.Image.StickerJsonData == b.Image.StickerJsonData &&
           (here == there || !here || !there);
}

bool HUBCreations::Names(const std::string& file) const {
    return std::ranges::any_of(Creations, [&](const auto& post) { return post->Image.LocalURL == file || post->Audio.LocalURL == file; });
}

// A file that a post of another device names as well belongs to the one that was made here.
void HUBCreations::FromJson(const Platform::JsonNode& node) {
    HUBCreations here;
    here.Creations = Creations;
    BasePersistable::FromJson(node);
    if (here.Creations.empty()) return;
    // The exchange puts the own posts back and walks over those just read.
    for (const auto& post : std::exchange(Creations, here.Creations)) {
        // Only the posts held before reading are compared, not the ones added by this loop.
        if (std::ranges::any_of(here.Creations, [&](const auto& own) { return IsSame(*own, *post); })) continue;
        for (auto* file : {&post->Image.LocalURL, &post->Audio.LocalURL})
            if (*file && here.Names(**file)) file->reset();
        Creations.push_back(post);
    }
    const auto when = [](const auto& post) {
        const CreatedAtData& at = post->CreatedAt;
        return std::tuple(at.Year, at.Month, at.Day, at.Hour, at.Minute);
    };
    // The sort is stable, so within the same minute own posts stay ahead of those that joined.
    std::ranges::stable_sort(Creations, std::ranges::greater(), when);
}

}  // namespace Game
