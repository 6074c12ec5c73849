#pragma once

#include <string>
#include <vector>

#include "engine/services/localisation/Language.h"
#include "platform/screen/Image.h"

// What else of a screen depends on the language, besides its words: see LocalisedText. Both look once, when the screen is made or shown.
namespace Engine {

// Shows the picture imageBasePath/imageName_English, or that of another language. Where there is none, the image keeps its own.
class ImageLocaliser : public Platform::Component {
public:
    Platform::Ref<Platform::Image> imageToLocalise;
    std::string imageName, imageBasePath;

    void OnCreated() override;
    COMPONENT(ImageLocaliser, Platform::Component, imageToLocalise, imageName, imageBasePath)
};

// Lets the text beside it fit its room in languages that need more words.
class LocalisedBestFit : public Platform::Component {
public:
    std::vector<Language> bestFitLanguages;

    void OnStart() override;
    COMPONENT(LocalisedBestFit, Platform::Component, bestFitLanguages)
};

}  // namespace Engine
