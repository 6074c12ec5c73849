/*
 * Draws content at random, with the priority of an item's type, from 1 to 3, as its weight in the
 * draw and later as its rank in the result. AddContent lets in only items above 0, so Build meets
 * neither null items nor unlisted types. Build works on its own Randomizer and leaves contentItems
 * unchanged.
 */
#include "game/unopened/ActionFactory.h"

#include <algorithm>
#include <map>

namespace Game {

int ActionFactory::PriorityOf(const ContentPointer& item) {
    static const std::map<std::string, int> contentTypePriorities = {{"Vuv", 3},    {"BibleStory", 2}, {"Quiz", 2},        {"Video", 2},
                                                                     {"Prompt", 1}, {"Sticker", 1},    {"PrayerPhrase", 1}};
    const auto found = item ? contentTypePriorities.find(item->ContentType()) : contentTypePriorities.end();
    return found == contentTypePriorities.end() ? 0 : found->second;
}

void ActionFactory::AddContent(const Items& items) {
    std::ranges::copy_if(items, std::back_inserter(contentItems), [](const ContentPointer& item) { return PriorityOf(item) > 0; });
}

void ActionFactory::RemoveContent(const Items& items) {
    std::erase_if(contentItems, [&](const ContentPointer& item) { return std::ranges::count(items, item) > 0; });
}

Engine::Randomizer<ContentPointer> ActionFactory::BuildRandomizer(const Items& items, const Items& excludedItems) {
    Engine::Randomizer<ContentPointer> randomizer;
    for (const ContentPointer& item : items)
        if (std::ranges::count(excludedItems, item) == 0) randomizer.Add(item, PriorityOf(item));
    return randomizer;
}

ActionFactory::Items ActionFactory::Build(int amount) const {
    auto randomizer = BuildRandomizer(contentItems, {});
    amount = std::min(amount, randomizer.Count());
    Items picked;
    while (static_cast<int>(picked.size()) < amount) {
        // A drawn type leaves the pool at once, so an empty pool means that each type has had its
        // turn; the next round starts with the items not yet picked.
        if (randomizer.Count() == 0) randomizer = BuildRandomizer(contentItems, picked);
        const ContentPointer item = randomizer.Randomize();
        randomizer.Remove([&](const ContentPointer& other) { return other->ContentType() == item->ContentType(); });
        picked.push_back(item);
    }
    // Picks of Quiz (2), Prompt (1) and Video (2) sort to Prompt, Quiz, Video and are then
    // reversed to Video, Quiz, Prompt.
    std::ranges::stable_sort(picked, {}, PriorityOf);
    std::ranges::reverse(picked);
    return picked;
}

}  // namespace Game
