#pragma once

#include "game/data/definitions/VUVDefinition.h"
#include "game/ui/ContentSelectorItem.h"

namespace Game {

// A playable story on a card: how hard it is, which stars it brought, or the day on which it comes out.
class VuvContentSelectorItem : public ContentSelectorItem {
public:
    std::shared_ptr<Platform::Material> easyMaterial, normalMaterial, hardMaterial;  // of the background
    std::shared_ptr<Platform::Sprite> starOn, starOff;
    Platform::Ref<Platform::Object> starContainer, unreleasedContainer;
    std::vector<Platform::Ref<Platform::Image>> stars;
    Platform::Ref<Engine::LocalisedText> dateReleased;  // {0}: the day

    void SetAvailable(const std::string& titleText, bool newContent);
    void SetDifficulty(VuvDifficulty difficulty);
    void SetStars(const std::vector<bool>& starsAchieved);  // not before the story is out
    void SetUnreleased(Platform::DateTime releaseDate);

    COMPONENT(VuvContentSelectorItem, ContentSelectorItem, easyMaterial, normalMaterial, hardMaterial, starOn, starOff, starContainer,
              unreleasedContainer, stars, dateReleased)

private:
    bool showStars = true;
};

}  // namespace Game
