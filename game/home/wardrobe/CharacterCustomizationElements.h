#pragma once

#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Image.h"

namespace Game {

// Where outfits, hairstyles and their colours are chosen.
class CharacterCustomizationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Canvas> canvas;
    // The rows of buttons, and what these are made from.
    Platform::Ref<Platform::Object> OutfitBodyPartScrollContent, OutfitColourScrollContent, HairBodyPartScrollContent,
        HairColourScrollContent;
    std::shared_ptr<Platform::Template> LoadedBodyPartElement, LoadedColourElement;
    // Tell how to win what is only tried on: a colour of hair, a colour of clothes, an outfit.
    Platform::Ref<Platform::Object> LockedHairSelected, lockedClothingSelected, lockedOutfitSelected;

    COMPONENT(CharacterCustomizationCanvasElements, Platform::Component, canvas, OutfitBodyPartScrollContent, OutfitColourScrollContent,
              HairBodyPartScrollContent, HairColourScrollContent, LoadedBodyPartElement, LoadedColourElement, LockedHairSelected,
              lockedClothingSelected, lockedOutfitSelected)
};

// A colour to choose.
class ColourButtonElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Image> Paper, LockImage;
    Platform::Ref<Platform::Object> Chosen;

    void Highlight(bool chosen);

    COMPONENT(ColourButtonElements, Platform::Component, button, Paper, LockImage, Chosen)
};

}  // namespace Game
