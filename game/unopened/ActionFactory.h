#pragma once

#include <vector>

#include "engine/framework/utils/Randomizer.h"
#include "game/data/definitions/ContentItemDefinition.h"

namespace Game {

// Proposes things to do: more often what matters more, and each kind once before any comes again.
class ActionFactory {
public:
    using Items = std::vector<ContentPointer>;

    void AddContent(const Items& items);  // kinds that are never proposed are left out
    void RemoveContent(const Items& items);
    // So many, if there are as many: what matters most comes first.
    Items Build(int amount) const;

private:
    static int PriorityOf(const ContentPointer& item);  // 0: never proposed
    static Engine::Randomizer<ContentPointer> BuildRandomizer(const Items& items, const Items& excludedItems);

    Items contentItems;
};

}  // namespace Game
