#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "game/ui/VUVItemScaling.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"

// What the story selector's pages are made of.
namespace Game {

// Three stars: the mission, all orbs, all objectives.
class IStarsView {
public:
    virtual ~IStarsView() = default;
    virtual void SetStars(bool starLeftOn, bool starTopOn, bool starRightOn) = 0;
};

// One chapter's stars on a story's card.
class VuvModuleStars : public Platform::Component, public IStarsView {
public:
    Platform::Ref<Platform::Image> starLeft, starTop, starRight;
    std::shared_ptr<Platform::Sprite> starOn, starOff;
    Platform::Ref<Platform::Image> banner;
    std::shared_ptr<Platform::Material> completedMaterial;  // of the banner, once the mission is complete

    void SetStars(bool starLeftOn, bool starTopOn, bool starRightOn) override;
    COMPONENT(VuvModuleStars, Platform::Component, starLeft, starTop, starRight, starOn, starOff, banner, completedMaterial)
};

// A story's card.
class VuvModuleItemElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> playButton;
    Platform::Ref<Platform::HorizontalGroup> starsContainer;
    Platform::Ref<Platform::Image> thumbnail;
    Platform::Ref<VUVItemScaling> itemScaling;
    Platform::Ref<Engine::LocalisedText> difficulty;
    COMPONENT(VuvModuleItemElements, Platform::Component, playButton, starsContainer, thumbnail, itemScaling, difficulty)
};

// Something to earn or to find in a chapter.
class VuvChapterItemIconElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> icon, iconBackground;
    Platform::Ref<Platform::Text> caption;
    std::shared_ptr<Platform::Sprite> missionSprite, orbSprite;
    COMPONENT(VuvChapterItemIconElements, Platform::Component, icon, iconBackground, caption, missionSprite, orbSprite)
};

// A chapter's card.
class VuvChapterItemElements : public Platform::Component, public IStarsView {
public:
    Platform::Ref<Platform::Image> starLeft, starMiddle, starRight, background, thumbnail;
    std::shared_ptr<Platform::Sprite> starOn, starOff;
    std::shared_ptr<Platform::Material> backgroundTint, buttonTint;  // of chapters that can be played
    Platform::Ref<Engine::LocalisedText> headline;
    Platform::Ref<Platform::HorizontalGroup> iconsContainer;
    Platform::Ref<Platform::Button> playButton;
    Platform::Ref<Platform::Object> lock;  // over a chapter that can't be played yet
    std::shared_ptr<Platform::Template> iconTemplate;

    void SetStars(bool starLeftOn, bool starMiddleOn, bool starRightOn) override;
    COMPONENT(VuvChapterItemElements, Platform::Component, starLeft, starMiddle, starRight, background, thumbnail, starOn, starOff,
              backgroundTint, buttonTint, headline, iconsContainer, playButton, lock, iconTemplate)
};

}  // namespace Game
